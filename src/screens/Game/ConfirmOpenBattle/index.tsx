import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { TextField } from '@/components/ui/TextField';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissOverlay, popTo } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { createOpenBattle } from './createOpenBattle';

export default function ConfirmOpenBattle({
  componentId,
  rosterId,
  bannedMapIds,
  rootComponentId,
}: ShownScreenProps<'nuvra.screens.game.ConfirmOpenBattle'>) {
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(({ screens }) => screens.game.ConfirmOpenBattle.loading > 0);
  const [message, setMessage] = useState('');

  const close = () => dismissOverlay(componentId);
  const create = () => {
    const onSuccess = () => {
      if (close()) popTo(rootComponentId);
    };
    dispatch(createOpenBattle({ rosterId, bannedMapIds, message, onSuccess }));
  };
  return (
    <BottomActionSheet
      title="Create Open PVP Battle"
      titleTranslationKey="screenTitle_createOpenBattle"
      message="Add a message (optional):"
      messageTranslationKey="label_addMessageOptional"
      actions={[{ label: 'CONTINUE', primary: true, loading: isSending, handlePress: create }]}
      onCancel={close}
      isSending={isSending}
    >
      <TextField
        value={message}
        onChangeText={setMessage}
        placeholder={t('label_message', 'Message')}
        autoCapitalize="sentences"
        disabled={isSending}
        style={styles.field}
      />
    </BottomActionSheet>
  );
}

const styles = StyleSheet.create({ field: { marginTop: space.m } });
