import { dataOf } from '@/core/slices/ask';
import type { OrderingSlice } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
import { addNotification } from '@/core/toasts/slice';
import { userItemsChanged } from '@/data/queryHooks';
import type { Achievement, UserAchievements } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { fetchAchievements } from './Home/slice';

interface Claim {
  /** Of the screen that shows the quest. */
  slice: OrderingSlice;
  quest: Pick<Achievement, 'id' | 'progress'>;
  /** Of the notice that tells of the reward. */
  title: string;
  onClaimed?: () => void;
}

/** Collects a quest's reward. */
export const claimQuest =
  ({ slice, quest: { id, progress }, title, onClaimed }: Claim): Thunk =>
  (dispatch, getState) => {
    const { app, auth } = getState();
    const { completedTier, min } = progress;
    dispatch(
      sendOrder<unknown>({
        slice,
        // Every tier pays once.
        name: `quest ${id}, tier ${completedTier}`,
        request: {
          method: 'POST',
          url: `achievements/${id}/claim`,
          body: JSON.stringify({ achievementId: id }),
        },
        // Another phone of the user's may have been faster.
        looksWhenRefused: true,
        findOut: async (ask) => {
          const question = { url: `achievements/${auth.user?.id}/user`, query: { categoryId: app.category } };
          const quests = dataOf(await ask<UserAchievements>(question));
          const present = [quests?.achievements, quests?.daily, quests?.weekly]
            .flatMap((list) => recordsOf(list))
            .find((quest) => quest.id === id);
          if (!present) return undefined;
          const { progress: now, completed } = present;
          // When its round has ended, nothing can be collected either, but the quest has begun anew.
          const isCollected = !now.claimAvailable && (Boolean(completed) || now.min >= min);
          return isCollected || now.completedTier > completedTier;
        },
        onDone: () => (then) => {
          then(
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
        failedTitle: t('notification_rewardNotCollected', 'The reward was not collected'),
        // Packs and cards come as rewards too.
        refresh: () => {
          userItemsChanged();
          dispatch(fetchAchievements());
        },
      }),
    );
  };
