import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import type { OrderingSlice } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import { dataOf } from '@/core/slices/ask';
import { addNotification } from '@/core/toasts/slice';
import { userItemsChanged } from '@/data/queryHooks';
import type { Achievement, UserAchievements } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { fetchAchievements } from './Home/slice';

interface Claim {
  slice: OrderingSlice;
  quest: Pick<Achievement, 'id' | 'progress'>;
  /** Title of the success toast. */
  title: string;
  onClaimed?: () => void;
}

export const claimQuest =
  ({ slice, quest: { id, progress }, title, onClaimed }: Claim): Thunk =>
  (dispatch, getState) => {
    const { app, auth } = getState();
    const { completedTier, min } = progress;
    dispatch(
      sendOrder({
        slice,
        kind: 'claim quest',
        // The name identifies the order. It includes the tier, because each tier has its own reward.
        name: `quest ${id}, tier ${completedTier}`,
        request: {
          method: 'POST',
          url: `achievements/${id}/claim`,
          body: JSON.stringify({ achievementId: id }),
        },
        // A refusal may mean that the user has already claimed the reward on another phone.
        reconcilesWhenRefused: true,
        reconcile: async (ask) => {
          const question = { url: `achievements/${auth.user?.id}/user`, query: { categoryId: app.category } };
          const quests = dataOf(await ask<UserAchievements>(question));
          const current = [quests?.achievements, quests?.daily, quests?.weekly]
            .flatMap((list) => recordsOf(list))
            .find((quest) => quest.id === id);
          if (!current) return UNKNOWN;
          const { progress: now, completed } = current;
          if (now.completedTier > completedTier) return done();
          if (now.claimAvailable) return NOT_DONE;
          // No reward is left, so it has been claimed, unless lower progress shows that the quest was reset.
          return completed || now.min >= min ? done() : NOT_DONE;
        },
        onDone: () => (dispatch) => {
          dispatch(
            addNotification({
              type: 'success',
              title,
              subtitle: t(
                'notification_congratulationsReceivedYourReward',
                'Congratulations, you have received your reward.',
              ),
            }),
          );
          onClaimed?.();
        },
        failedTitle: t('notification_rewardNotCollected', 'We couldn’t collect your reward'),
        // The rewards may include packs and cards, so refetch the user's items.
        refresh: () => {
          userItemsChanged();
          dispatch(fetchAchievements());
        },
      }),
    );
  };
