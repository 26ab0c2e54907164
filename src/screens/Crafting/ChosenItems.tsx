import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store';
import type { CraftingPlan, CraftingRequirement } from '@/data/records';
import { space } from '@/theme/scale';
import { MaterialCard } from './MaterialCard';
import { PictureBadge } from './ThemeImage';

export interface ChosenTemplate {
  requirement: CraftingRequirement;
  templateId: number;
  /** How many copies of it. */
  count: number;
}

/** All that is chosen for a plan. */
export function useChosenItems({ requirements }: CraftingPlan): ChosenTemplate[] {
  const selected = useAppSelector(({ screens }) => screens.crafting.CraftPlanStart.selected);
  return requirements.flatMap((requirement) =>
    Object.entries(selected[requirement.id] ?? {}).flatMap(([templateId, { length: count }]) =>
      count > 0 ? [{ requirement, templateId: Number(templateId), count }] : [],
    ),
  );
}

interface Props {
  items: readonly ChosenTemplate[];
  /** Of one. */
  width: number;
}

export const ChosenItems = ({ items, width }: Props) =>
  items.map(({ requirement, templateId, count }) => (
    // A card's and a sticker's template may have the same id.
    <View key={`${requirement.id}/${templateId}`} style={styles.item}>
      <MaterialCard requirement={requirement} templateId={templateId} width={width} />
      <PictureBadge text={`x${count}`} color="darkPink" />
    </View>
  ));

// The badge hangs over the lower edge, below the card's name.
const styles = StyleSheet.create({ item: { paddingBottom: space.s, marginBottom: space.s } });
