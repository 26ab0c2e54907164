/*
 * Lays out a loaded plan as a grid of its possible reward cards, with PlanHeader on top and a
 * start button in the footer. One result of checkMaterials drives both the header's warning and
 * the button's text, look and behaviour. Starting leads to the plan's crafting screen, with a
 * confirmation in between if the user would have to give up last copies.
 */
import { StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import { Footer } from '@/components/ui/Footer';
import { PillButton } from '@/components/ui/PillButton';
import { queryList } from '@/components/ui/queryList';
import { useAppDispatch } from '@/core/store';
import type { Material, useCraftingMaterials } from '@/data/queryHooks';
import type { CraftingPlan } from '@/data/records';
import { confirmInsufficientDupes, openCraftPlan } from '@/routes/crafting';
import { TileGrid } from '../TileGrid';
import { track } from '../track';
import { checkMaterials } from './checkMaterials';
import { PlanHeader } from './PlanHeader';

interface Props {
  componentId: string;
  plan: CraftingPlan;
  materials: readonly Material[];
  materialsQuery: ReturnType<typeof useCraftingMaterials>;
}

/**
 * The keys are the values of Check, so the result of checkMaterials picks the button's props
 * directly. Only 'incomplete' disables the button, and handleStartCraft relies on that because it
 * doesn't test for this case itself.
 */
const START_BUTTONS = {
  incomplete: { label: 'REQUIREMENTS NOT MET', translationKey: 'button_requirementsNotMet', disabled: true },
  singles: {
    label: 'START W/O DUPLICATES',
    translationKey: 'button_startWithoutDuplicates',
    look: 'primary',
  },
  complete: { label: 'START', translationKey: 'button_start', look: 'success' },
} as const;

export function PlanPage({ componentId, plan, materials, materialsQuery }: Props) {
  const dispatch = useAppDispatch();
  // Joins the prizes' templates in prize order: [5, 6] and [7] become [5, 6, 7].
  const rewardIds = plan.prizes.flatMap(({ entityTemplateIds }) => entityTemplateIds);
  const check = checkMaterials(materials);

  const openPlan = () => {
    openCraftPlan(componentId, plan);
    dispatch(track('crafting_selectCraftingType', { rarity: plan.prizes[0]?.name }));
  };
  // With 'singles', openPlan is handed over as a callback, so neither the navigation nor the
  // tracking happens here before the user is asked.
  const handleStartCraft = () => (check === 'singles' ? confirmInsufficientDupes(openPlan) : openPlan());

  return (
    <View style={styles.page}>
      <TileGrid
        {...queryList(materialsQuery, rewardIds)}
        columns={4}
        keyOf={(id) => id}
        ListHeaderComponent={<PlanHeader plan={plan} materials={materials} check={check} />}
        // There may be hundreds of cards, so each one loads its template only when it is rendered.
        renderTile={(cardTemplateId, width) => <Card card={{ cardTemplateId }} width={width} />}
        // Show no message: some plans don't list their prizes.
        empty={<View />}
      />
      <Footer>
        <PillButton size="large" {...START_BUTTONS[check]} onPress={handleStartCraft} />
      </Footer>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
