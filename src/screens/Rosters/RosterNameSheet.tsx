import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { TextField } from '@/components/ui/TextField';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { useAppDispatch } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import { maskProfanity } from '@/platform/profanity';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';

interface Props {
  title: string;
  titleTranslationKey: string;
  message: string;
  messageTranslationKey: string;
  initialName?: string;
  isSending: boolean;
  error?: string;
  onConfirm: (name: string) => void;
  onClose: () => void;
}

const MAX_NAME_LENGTH = 20;

const isValidName = (name: string) => name !== '' && !maskProfanity(name).includes('*');

export function RosterNameSheet({
  title,
  titleTranslationKey,
  message,
  messageTranslationKey,
  initialName = '',
  isSending,
  error,
  onConfirm,
  onClose,
}: Props) {
  const dispatch = useAppDispatch();
  const [name, setName] = useState(initialName);

  const confirm = () => {
    // In browsers, the return key also calls this while a request is running.
    if (isSending) return;
    if (isValidName(name)) return onConfirm(name);
    dispatch(
      addNotification({
        type: 'error',
        title: t('notification_invalidRosterName', 'Invalid roster name'),
        subtitle: t('notification_rosterNameContainsRudeWord', 'Hey, potty mouth, please keep it clean!'),
      }),
    );
  };

  return (
    <BottomActionSheet
      title={title}
      titleTranslationKey={titleTranslationKey}
      message={message}
      messageTranslationKey={messageTranslationKey}
      actions={[{ label: 'CONTINUE', primary: true, loading: isSending, handlePress: confirm }]}
      onCancel={onClose}
      isSending={isSending}
    >
      <TextField
        autoFocus
        placeholder={t('label_enterRosterName', 'Enter Roster Name')}
        maxLength={MAX_NAME_LENGTH}
        value={name}
        onChangeText={setName}
        onSubmitEditing={confirm}
        disabled={isSending}
        style={styles.field}
      />
      <ValidationMessage message={error} style={styles.error} />
    </BottomActionSheet>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: space.l },
  error: { marginTop: space.s },
});
