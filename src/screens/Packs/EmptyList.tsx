/*
 * Fills the available space with a centred message and a button that hands the decision to look
 * again to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PillButton } from '@/components/ui/PillButton';

interface Props {
  message: string;
  translationKey: string;
  /**
   * Runs on each press; the button shows no progress of its own here.
   */
  onRetry: () => void;
}

/** In the place of a list without entries; the next look may find some. */
export function EmptyList({ message, translationKey, onRetry }: Props) {
  return (
    <View style={styles.screen}>
      <View>
        <EmptyMessage translate message={message} messageTranslationKey={translationKey} />
      </View>
      <PillButton label="TRY AGAIN" translationKey="button_tryAgain" onPress={onRetry} />
    </View>
  );
}

/**
 * `flex: 1` centres the content only if the parent leaves height to fill.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
