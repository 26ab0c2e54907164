import { StyleSheet, View } from 'react-native';
import type { SpinnerItem, SpinPrize } from '@/data/records';
import { PrizeContent } from '../SpinnerPrize/PrizeContent';

interface Props {
  prize: SpinPrize;
  items: readonly SpinnerItem[];
}

/** Draws the prize out of sight while the wheel still turns, so that its pictures are there when it is shown. */
export function PrizeToCome(props: Props) {
  return (
    <View aria-hidden pointerEvents="none" style={styles.unseen}>
      <PrizeContent {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { ...StyleSheet.absoluteFill, overflow: 'hidden', opacity: 0 },
});
