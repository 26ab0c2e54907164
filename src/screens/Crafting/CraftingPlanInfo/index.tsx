/*
 * Loads the materials for a crafting plan and then hands over to PlanPage. The plan from the
 * screen's props is just the starting point: useCurrentPlan supplies the one that is used for the
 * query and the page.
 */
import { LoadedContent } from '@/components/ui/LoadedContent';
import { Loader } from '@/components/ui/Loader';
import { useCraftingMaterials } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { useCurrentPlan } from '../useCurrentPlan';
import { PlanPage } from './PlanPage';

export default function CraftingPlanInfo({
  componentId,
  plan: initialPlan,
}: ShownScreenProps<'nuvra.crafting.screens.CraftingPlanInfo'>) {
  const plan = useCurrentPlan(initialPlan);
  const materialsQuery = useCraftingMaterials(plan);
  const { data, error, isLoading, refetch } = materialsQuery;
  // Loading is handled here to show a message of its own, which is why LoadedContent below gets a
  // fixed isLoading of false and is left with the data and error cases.
  if (isLoading) return <Loader message={t('label_checkingMaterials', 'CHECKING MATERIALS')} />;
  return (
    <LoadedContent data={data} error={error} isLoading={false} onRetry={refetch}>
      {(materials) => (
        <PlanPage
          componentId={componentId}
          plan={plan}
          materials={materials}
          materialsQuery={materialsQuery}
        />
      )}
    </LoadedContent>
  );
}
