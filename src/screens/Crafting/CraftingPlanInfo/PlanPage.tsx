import { StyleSheet, View } from 'react-native';
import { CollectionCard } from '@/components/cards/CollectionCard';
import { Footer } from '@/components/ui/Footer';
import { PillButton } from '@/components/ui/PillButton';
import { queryList } from '@/components/ui/queryList';
import { useAppDispatch } from '@/core/store';
import { type Material, useCardTemplates } from '@/data/queryHooks';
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
  recount: () => void;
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

export function PlanPage({ componentId, plan, materials, recount }: Props) {
  const dispatch = useAppDispatch();
  const rewards = useCardTemplates(plan.prizes.flatMap(({ entityTemplateIds }) => entityTemplateIds));
  const check = checkMaterials(materials);

  const goOn = () => {
    openCraftPlan(componentId, plan);
    dispatch(track('crafting_selectCraftingType', { rarity: plan.prizes[0]?.name }));
  };
  const handleStartCraft = () => (check === 'singles' ? confirmInsufficientDupes(goOn) : goOn());
  const reload = () => {
    recount();
    void rewards.refetch();
  };

  return (
    <View style={styles.page}>
      <TileGrid
        {...queryList(rewards, rewards.data)}
        reload={reload}
        columns={4}
        keyOf={({ id }) => id}
        ListHeaderComponent={<PlanHeader plan={plan} materials={materials} check={check} />}
        renderTile={(cardTemplate, width) => <CollectionCard card={{ cardTemplate }} width={width} />}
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
