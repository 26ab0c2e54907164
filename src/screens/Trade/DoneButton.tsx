import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PillButton } from '@/components/ui/PillButton';
import type { BackToTrade } from '@/routes/trade';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

/** From any picker straight back to the trade. */
export function DoneButton({ backToTrade }: { backToTrade: BackToTrade }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { paddingBottom: space.m + bottom }]}>
      <PillButton look="primary" label="DONE" translationKey="button_done" onPress={backToTrade} />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    paddingTop: space.m,
    paddingHorizontal: space.page,
    borderTopWidth: 2,
    borderTopColor: colors.midPurple,
  },
});
