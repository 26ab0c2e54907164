import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CACHE_TIMES } from '@/data/cacheTimes';
import { usePackTemplate } from '@/data/queryHooks';
import type { CircuitStage } from '@/data/records';
import { space } from '@/theme/scale';
import { Coins, Packs } from './Rewards';

interface Props {
  stage: CircuitStage | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function StageRewards({ stage, style, children }: Props) {
  const packs = stage?.rewards.pack_templates ?? [];
  const { data: templates } = usePackTemplate(
    packs.map(({ id }) => id),
    CACHE_TIMES.catalogue,
  );
  if (!stage) return null;
  return (
    <View style={[styles.row, style]}>
      {children}
      <Coins {...stage.rewards} />
      <Packs packs={packs} templates={templates} height={24} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.s,
    rowGap: 2,
  },
});
