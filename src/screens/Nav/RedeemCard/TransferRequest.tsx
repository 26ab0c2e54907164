/*
 * Explains that another user owns the card and offers a button to ask for it. The request itself
 * is up to the caller: this calls onPress, and reads from the Redux store whether one is being
 * sent.
 */
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { useAppSelector } from '@/core/store';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

export function TransferRequest({ onPress }: { onPress: () => void }) {
  // redeemQRCode sets this before it sends, so the button is disabled while the request is on its
  // way.
  const isSending = useAppSelector(({ screens }) => screens.nav.RedeemCard.sending);
  return (
    <View style={styles.box}>
      <TranslatedText translationKey="label_alreadyOwnedNeedToSendRequest" multiline style={styles.hint}>
        This digital twin is currently owned by another user, you will need to send a transfer request.
      </TranslatedText>
      <PillButton
        look="success"
        label="SEND TRANSFER REQUEST"
        translationKey="label_sendTransferRequest"
        disabled={isSending}
        onPress={onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: space.l, marginTop: space.s, marginHorizontal: space.page },
  hint: { alignSelf: 'center', width: '80%', fontSize: 12, lineHeight: 18, textAlign: 'center' },
});
