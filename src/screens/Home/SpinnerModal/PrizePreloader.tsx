import { StyleSheet, View } from 'react-native';
import type { SpinnerItem, SpinPrize } from '@/data/records';
import { PrizeContent } from '../SpinnerPrize/PrizeContent';

interface Props {
  prize: SpinPrize;
  items: readonly SpinnerItem[];
}

/** Renders the prize invisibly while the wheel is still spinning, so that its images have loaded when it opens. */
export function PrizePreloader(props: Props) {
  return (
    <View aria-hidden pointerEvents="none" style={styles.unseen}>
      <PrizeContent {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { ...StyleSheet.absoluteFill, overflow: 'hidden', opacity: 0 },
});
