import { StyleSheet, View } from 'react-native';
import { refetchFailed } from '@/data/queryClient';
import { MAINTENANCE } from '@/network/ApiError';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { PillButton } from './PillButton';

interface Props {
  /** The error of the query or request. During maintenance, the message says so. */
  reason?: unknown;
  onRetry: () => void;
  /** Adds a GO BACK button that calls this. */
  onLeave?: () => void;
}

export function LoadFailure({ reason, onRetry, onLeave }: Props) {
  const tryAgain = () => {
    onRetry();
    // Other queries may have failed too. Some have no TRY AGAIN of their own, such as one for a number in a label.
    refetchFailed();
  };
  return (
    <View style={styles.box}>
      {reason === MAINTENANCE ? (
        <TranslatedText translationKey="label_undergoingMaintenance" multiline style={styles.message}>
          Undergoing maintenance
        </TranslatedText>
      ) : (
        <TranslatedText translationKey="label_couldNotLoad" multiline style={styles.message}>
          We couldn’t load this.
        </TranslatedText>
      )}
      <PillButton label="TRY AGAIN" translationKey="button_tryAgain" onPress={tryAgain} />
      {onLeave && <PillButton label="GO BACK" translationKey="button_GoBack" onPress={onLeave} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.page },
  message: { ...texts.body, textAlign: 'center' },
});
