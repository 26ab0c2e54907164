/*
 * Asks the user to confirm declining a trade or transfer request, with an optional message. The
 * typed text lives in local state and is filtered twice: by cleanTypedWords on each edit, and by
 * maskProfanity when the user declines. Cancelling just closes the overlay and drops the text.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { cleanTypedWords, maskProfanity } from '@/platform/profanity';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TextInput } from '@/theme/TextInput';

/**
 * Also serves as the accessibility label, so the field keeps its name once typed text has replaced
 * the placeholder.
 */
const PLACEHOLDER = 'Add a message (optional)';

export default function ConfirmDeclineTrade({
  componentId,
  declineTrade,
  isTransferRequest = false,
}: ShownScreenProps<'nuvra.screens.market.ConfirmDeclineTrade'>) {
  // Edits use the updater form, because cleanTypedWords compares the new text with the one before
  // it.
  const [message, setMessage] = useState('');
  const close = () => dismissOverlay(componentId);
  // The callback's result is not awaited, so the sheet closes without waiting for an outcome. If
  // nothing was typed, the callback still receives a message, as an empty string.
  const decline = () => {
    declineTrade({ message: maskProfanity(message) });
    close();
  };
  return (
    <BottomActionSheet
      title={isTransferRequest ? 'Decline Transfer Request' : 'Decline Trade'}
      text={false}
      message={
        <Text style={styles.question}>
          Are you sure you want to <Text style={styles.decline}>decline</Text> this{' '}
          {isTransferRequest ? 'transfer request' : 'trade'}?
        </Text>
      }
      actions={[
        {
          label: isTransferRequest ? 'DECLINE REQUEST' : 'DECLINE TRADE',
          translationKey: isTransferRequest ? 'declineRequest' : 'declineTrade',
          primary: true,
          handlePress: decline,
        },
      ]}
      onCancel={close}
    >
      <TextInput
        multiline
        value={message}
        onChangeText={(text) => setMessage((before) => cleanTypedWords(text, before))}
        placeholder={PLACEHOLDER}
        accessibilityLabel={PLACEHOLDER}
        placeholderTextColor={colors.inactive70}
        selectionColor={colors.darkPink}
        style={styles.field}
      />
    </BottomActionSheet>
  );
}

const styles = StyleSheet.create({
  question: { ...texts.body, textAlign: 'center' },
  decline: { ...fontNumberBold(), color: colors.white },
  field: {
    ...texts.body,
    height: 72,
    marginTop: space.l,
    padding: space.m,
    borderRadius: corner.inner,
    backgroundColor: colors.darkestPurple,
    color: colors.white,
    textAlignVertical: 'top',
  },
});
