import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store';
import type { CraftingPlan, CraftingRequirement } from '@/data/records';
import { space } from '@/theme/scale';
import { MaterialCard } from './MaterialCard';
import { ImageBadge } from './ThemeImage';

export interface ChosenTemplate {
  requirement: CraftingRequirement;
  templateId: number;
  count: number;
}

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
  width: number;
}

export const ChosenItems = ({ items, width }: Props) =>
  items.map(({ requirement, templateId, count }) => (
    // The template's id isn't enough for the key: two requirements may use the same template.
    <View key={`${requirement.id}/${templateId}`} style={styles.item}>
      <MaterialCard requirement={requirement} templateId={templateId} width={width} />
      <ImageBadge text={`x${count}`} color="darkPink" />
    </View>
  ));

// Leaves space for the badge, which sticks out at the bottom.
const styles = StyleSheet.create({ item: { paddingBottom: space.s, marginBottom: space.s } });
