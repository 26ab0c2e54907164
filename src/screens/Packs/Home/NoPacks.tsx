import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PillButton } from '@/components/ui/PillButton';

/** In the place of an empty store; the next look may find some packs. */
export const NoPacks = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.screen}>
    <View>
      <EmptyMessage translate message="No packs available" messageTranslationKey="noPacksAvailable" />
    </View>
    <PillButton label="TRY AGAIN" translationKey="button_tryAgain" onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
