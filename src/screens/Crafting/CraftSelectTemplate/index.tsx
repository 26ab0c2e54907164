/*
 * Shows the user's templates that fit one crafting requirement as a grid, from which the user goes
 * on to pick single copies. The list comes from the plan's materials, reduced by the copies that
 * useSelection reports as taken. The same hook supplies the counts on the tiles and on the button
 * at the bottom. Pressing a tile opens the item selection for that template, so nothing is
 * selected on this screen itself.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { queryList } from '@/components/ui/queryList';
import { useCraftingMaterials } from '@/data/queryHooks';
import type { CraftingRequirement, TemplateUserCount } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { selectCraftItems } from '@/routes/crafting';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { DoneButton } from '../DoneButton';
import { MaterialCard } from '../MaterialCard';
import { TileGrid } from '../TileGrid';
import { useSelection } from '../useSelection';

export default function CraftSelectTemplate({
  componentId,
  plan,
  requirement,
}: ShownScreenProps<'nuvra.crafting.screens.CraftSelectTemplate'>) {
  const materials = useCraftingMaterials(plan);
  const { selectedOf, takenOf, selectedCount, isFull } = useSelection(plan, requirement);
  // Taken copies are subtracted first: a template with userCount 3 and 2 taken copies is shown
  // with 1, and with 3 taken it drops out. The result is undefined, not an empty list, while the
  // materials have no data or no entry with this requirement's id.
  const owned = materials.data
    ?.find((one) => one.requirement.id === requirement.id)
    ?.templates.map(({ id, userCount }) => ({ id, userCount: userCount - takenOf(id).length }))
    .filter(({ userCount }) => userCount > 0);
  // Once the requirement is fulfilled, items can only be deselected.
  const shown = isFull ? owned?.filter(({ id }) => selectedOf(id).length > 0) : owned;

  return (
    <View style={styles.page}>
      <TileGrid
        {...queryList(materials, shown)}
        columns={3}
        keyOf={({ id }) => id}
        renderTile={(template, width) => (
          <CraftTemplateTile
            requirement={requirement}
            template={template}
            width={width}
            selectedCount={selectedOf(template.id).length}
            onPress={() => selectCraftItems(componentId, { plan, requirement, templateId: template.id })}
          />
        )}
        empty={<EmptyMessage translate message="No items to show." messageTranslationKey="label_noItems" />}
      />
      <DoneButton componentId={componentId} requirement={requirement} selectedCount={selectedCount} />
    </View>
  );
}

interface TileProps {
  requirement: CraftingRequirement;
  template: TemplateUserCount;
  width: number;
  selectedCount: number;
  onPress: () => void;
}

/**
 * The comparison with 0 matters for the text below the card: without it, a count of 0 would itself
 * be rendered as "0".
 */
function CraftTemplateTile({ requirement, template, width, selectedCount, onPress }: TileProps) {
  return (
    <View style={styles.tile}>
      <MaterialCard
        requirement={requirement}
        templateId={template.id}
        width={width}
        count={template.userCount}
        selected={selectedCount > 0}
        handlePress={onPress}
      />
      <Text style={styles.selected}>
        {selectedCount > 0 && `${selectedCount} ${t('label_selected', 'SELECTED')}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tile: { alignItems: 'center' },
  selected: { ...texts.label, marginTop: space.xs, color: colors.darkTeal },
});
