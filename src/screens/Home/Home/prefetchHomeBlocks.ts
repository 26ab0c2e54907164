import {
  openTradesRead,
  questsRead,
  readAhead,
  readCategoriesAhead,
  userLeaderboardRead,
  userPacksCountRead,
} from '@/data/queryHooks';
import type { Thunk } from '@/network/types';

/** Loads the data of Home's blocks early, so that the tab is complete when the splash screen closes. */
export const prefetchHomeBlocks = (): Thunk => (_, getState) => {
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
