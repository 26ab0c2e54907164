import { LoadedContent } from '@/components/ui/LoadedContent';
import { Loader } from '@/components/ui/Loader';
import { useCraftingMaterials } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { useCurrentPlan } from '../useCurrentPlan';
import { PlanPage } from './PlanPage';

/** What one plan takes and gives, and whether the user has enough for it. */
export default function CraftingPlanInfo({
  componentId,
  plan: opened,
}: ShownScreenProps<'nuvra.crafting.screens.CraftingPlanInfo'>) {
  const plan = useCurrentPlan(opened);
  const counting = useCraftingMaterials(plan);
  const { data, error, isLoading, refetch } = counting;
  if (isLoading) return <Loader message={t('label_checkingMaterials', 'CHECKING MATERIALS')} />;
  return (
    <LoadedContent data={data} error={error} isLoading={false} onRetry={refetch}>
      {(materials) => (
        <PlanPage componentId={componentId} plan={plan} materials={materials} counting={counting} />
      )}
    </LoadedContent>
  );
}
