import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Footer } from '@/components/ui/Footer';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PillButton } from '@/components/ui/PillButton';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useCraftingMaterials } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { confirmCraftInstant } from '@/routes/crafting';
import { space } from '@/theme/scale';
import { CraftCost } from '../CraftCost';
import { useCurrentPlan } from '../useCurrentPlan';
import { useIsCrafting } from '../useIsCrafting';
import { BalanceBar } from './BalanceBar';
import { Selection } from './Selection';
import { resetSelected, selectedByRequirement } from './slice';

export default function CraftPlanStart({
  componentId,
  plan: initialPlan,
}: ShownScreenProps<'nuvra.crafting.screens.CraftPlanStart'>) {
  const dispatch = useAppDispatch();
  const plan = useCurrentPlan(initialPlan);
  const { data, error, isLoading, refetch } = useCraftingMaterials(plan);
  const { selected, loading } = useAppSelector(({ screens }) => screens.crafting.CraftPlanStart);
  const isCrafting = useIsCrafting();

  useEffect(() => {
    const reset = () => void dispatch(resetSelected());
    reset();
    // Reset when leaving too, so that a running autofill drops its result.
    return reset;
  }, [dispatch]);

  const entityIdsByRequirement = selectedByRequirement(plan, selected);
  const isComplete = plan.requirements.every(
    ({ id, count }) => (entityIdsByRequirement[id]?.length ?? 0) >= count,
  );

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <BalanceBar />
        <SectionTitle title="REQUIRED ITEMS" titleTranslationKey="label_requiredItems" />
        <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
          {(materials) => (
            <Selection
              plan={plan}
              materials={materials}
              recountMaterials={refetch}
              selectedByRequirement={entityIdsByRequirement}
              isComplete={isComplete}
            />
          )}
        </LoadedContent>
      </ScrollView>
      <Footer>
        <PillButton
          look="success"
          size="large"
          label="BEGIN CRAFT"
          translationKey="button_beginCraft"
          disabled={!isComplete || loading > 0}
          loading={isCrafting}
          onPress={() => confirmCraftInstant({ plan, entityIdsByRequirement, rootComponentId: componentId })}
        >
          <CraftCost plan={plan} />
        </PillButton>
      </Footer>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, gap: space.m, paddingHorizontal: space.page, paddingVertical: space.m },
});
