import {
  openTradesRead,
  questsRead,
  readAhead,
  readCategoriesAhead,
  userLeaderboardRead,
  userPacksCountRead,
} from '@/data/queryHooks';
import type { Thunk } from '@/network/types';

/** What Home shows of the cached road, so that it stands complete when the splash screen leaves. */
export const readBlocksAhead = (): Thunk => (_, getState) => {
  const { app, auth } = getState();
  const categoryId = app.category;
  const userId = auth.user?.id;
  if (userId === undefined) return;
  void readCategoriesAhead();
  void readAhead(...openTradesRead);
  void readAhead(...userPacksCountRead(categoryId));
  void readAhead(...userLeaderboardRead(categoryId, userId));
  void readAhead(...questsRead({ categoryId, userId }));
};
