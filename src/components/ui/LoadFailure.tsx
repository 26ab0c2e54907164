import { StyleSheet, View } from 'react-native';
import { refetchFailed } from '@/data/queryClient';
import { MAINTENANCE } from '@/network/ApiError';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { PillButton } from './PillButton';

interface Props {
  /** Why it failed: what a query or the service says. */
  reason?: unknown;
  onRetry: () => void;
  /** The way out of a screen that has no other. */
  onLeave?: () => void;
}

/** Stands where something could not be loaded. */
export function LoadFailure({ reason, onRetry, onLeave }: Props) {
  const tryAgain = () => {
    onRetry();
    // What failed beside it, such as the number on a button, has no other way to come back.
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
