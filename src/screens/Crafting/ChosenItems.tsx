import { StyleSheet, View } from 'react-native';
import { CollectionCard } from '@/components/cards/CollectionCard';
import { useAppSelector } from '@/core/store';
import { type OwnedTemplate, useCraftingMaterials } from '@/data/queryHooks';
import type { CraftingPlan } from '@/data/records';
import { space } from '@/theme/scale';
import { PictureBadge } from './ThemePicture';

export interface ChosenTemplate {
  requirementId: number;
  template: OwnedTemplate;
  /** How many copies of it. */
  count: number;
}

/** All that is chosen for a plan. */
export function useChosenItems(plan: CraftingPlan): ChosenTemplate[] {
  const selected = useAppSelector(({ screens }) => screens.crafting.CraftPlanStart.selected);
  const { data: materials = [] } = useCraftingMaterials(plan);
  return materials.flatMap(({ requirement, templates }) =>
    templates.flatMap((template) => {
      const count = selected[requirement.id]?.[template.id]?.length ?? 0;
      return count > 0 ? [{ requirementId: requirement.id, template, count }] : [];
    }),
  );
}

interface Props {
  items: readonly ChosenTemplate[];
  /** Of one. */
  width: number;
}

export const ChosenItems = ({ items, width }: Props) =>
  items.map(({ requirementId, template, count }) => (
    // A card's and a sticker's template may have the same id.
    <View key={`${requirementId}/${template.id}`} style={styles.item}>
      <CollectionCard
        card={'cardType' in template ? { cardTemplate: template } : { stickerTemplate: template }}
        width={width}
      />
      <PictureBadge text={`x${count}`} color="darkPink" />
    </View>
  ));

// The badge hangs over the lower edge.
const styles = StyleSheet.create({ item: { paddingBottom: space.s } });
