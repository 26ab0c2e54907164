import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PillButton } from '@/components/ui/PillButton';

interface Props {
  /** The next look is under way. */
  isLooking: boolean;
  onRetry: () => void;
}

/** In the place of an empty store; the next look may find some packs. */
export const NoPacks = ({ isLooking, onRetry }: Props) => (
  <View style={styles.screen}>
    <View>
      <EmptyMessage translate message="No packs available" messageTranslationKey="noPacksAvailable" />
    </View>
    <PillButton label="TRY AGAIN" translationKey="button_tryAgain" loading={isLooking} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
