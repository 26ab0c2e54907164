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
  /** The query that they come from. */
  counting: ReturnType<typeof useCraftingMaterials>;
}

/** The button that leads on. */
const START = {
  incomplete: { label: 'REQUIREMENTS NOT MET', translationKey: 'button_requirementsNotMet', disabled: true },
  singles: {
    label: 'START W/O DUPLICATES',
    translationKey: 'button_startWithoutDuplicates',
    look: 'primary',
  },
  complete: { label: 'START', translationKey: 'button_start', look: 'success' },
} as const;

export function PlanPage({ componentId, plan, materials, counting }: Props) {
  const dispatch = useAppDispatch();
  const rewardIds = plan.prizes.flatMap(({ entityTemplateIds }) => entityTemplateIds);
  const check = checkMaterials(materials);

  const goOn = () => {
    openCraftPlan(componentId, plan);
    dispatch(track('crafting_selectCraftingType', { rarity: plan.prizes[0]?.name }));
  };
  const handleStartCraft = () => (check === 'singles' ? confirmInsufficientDupes(goOn) : goOn());

  return (
    <View style={styles.page}>
      <TileGrid
        {...queryList(counting, rewardIds)}
        columns={4}
        keyOf={(id) => id}
        ListHeaderComponent={<PlanHeader plan={plan} materials={materials} check={check} />}
        // There may be hundreds: each asks for its template once it is in sight.
        renderTile={(cardTemplateId, width) => <Card card={{ cardTemplateId }} width={width} />}
        // A plan may name no prizes.
        empty={<View />}
      />
      <Footer>
        <PillButton size="large" {...START[check]} onPress={handleStartCraft} />
      </Footer>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
