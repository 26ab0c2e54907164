/*
 * The crafting start screen: a list of the plans in the current category, headed by the crafts
 * that are waiting to be opened. Plans and slots are two separate queries, so either can fail or
 * arrive without the other. The plans control the list itself, while the slots affect only its
 * header. Pressing a plan opens its info screen and tracks the tap.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useAppDispatch, useCategoryId } from '@/core/store';
import { useCraftingPlans, useCraftingUserSlots } from '@/data/queryHooks';
import type { CraftingPlan } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { openCraftInfo } from '@/routes/crafting';
import { space } from '@/theme/scale';
import { track } from '../track';
import { PlanRow } from './PlanRow';
import { WaitingCrafts } from './WaitingCrafts';

export default function Home({ componentId }: ShownScreenProps<'nuvra.crafting.screens.Home'>) {
  const { top } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const plans = useCraftingPlans(categoryId);
  // Always refetch: a craft may have started although its response was lost.
  const slots = useCraftingUserSlots(categoryId, { refetchOnMount: 'always' });
  // Missing data counts as no crafts, whether it is still loading or has failed; haveSlotsFailed
  // tells these cases apart.
  const waiting = slots.data ?? [];
  // If the plans have failed to load too, show no second error: the list has one, and its button reloads both.
  const haveSlotsFailed = plans.data !== undefined && slots.error && !slots.isFetching;

  const viewCraftInfo = (plan: CraftingPlan) => {
    openCraftInfo(plan);
    dispatch(track('crafting_tapPlan', { plan: plan.name }));
  };

  // Serves the list as a whole and so repeats both queries, unlike the retry button in the header,
  // which repeats only the one for the slots.
  const reload = () => {
    void plans.refetch();
    void slots.refetch();
  };

  // The header checks for waiting crafts before it checks for a failure, so crafts that are
  // already known stay visible if a later refetch fails. They don't depend on the plans either:
  // without plan data, WaitingCrafts gets an empty list and falls back to what the slots contain.
  return (
    <Animated.View style={[styles.page, { paddingTop: top }, growIn(250, 250)]}>
      <PagedList
        {...queryList(plans, plans.data)}
        reload={reload}
        keyOf={({ id }) => id}
        ListHeaderComponent={
          waiting.length > 0 ? (
            <WaitingCrafts screenId={componentId} slots={waiting} plans={plans.data ?? []} />
          ) : haveSlotsFailed ? (
            <LoadFailure onRetry={slots.refetch} />
          ) : null
        }
        renderItem={({ item }) => <PlanRow plan={item} onPress={() => viewCraftInfo(item)} />}
        empty={
          <EmptyMessage
            translate
            message="No crafting recipes available."
            messageTranslationKey="label_noCraftingRecipiesAvailable"
          />
        }
        contentContainerStyle={styles.list}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: space.s, paddingHorizontal: space.page },
});
