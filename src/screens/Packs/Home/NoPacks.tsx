/*
 * Tells the user that there are no packs and offers to load again, with the loading state and the
 * retry both supplied by the parent.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PillButton } from '@/components/ui/PillButton';

interface Props {
  /**
   * Shown as loading on the button, while the message stays in place.
   */
  isRetrying: boolean;
  onRetry: () => void;
}

export const NoPacks = ({ isRetrying, onRetry }: Props) => (
  <View style={styles.screen}>
    <View>
      <EmptyMessage translate message="No packs available" messageTranslationKey="noPacksAvailable" />
    </View>
    <PillButton label="TRY AGAIN" translationKey="button_tryAgain" loading={isRetrying} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
