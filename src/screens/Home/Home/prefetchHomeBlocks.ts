import {
  openTradesQuery,
  prefetchCategories,
  prefetchData,
  questsQuery,
  userLeaderboardQuery,
  userPacksCountQuery,
} from '@/data/queryHooks';
import type { Thunk } from '@/network/types';

/** Loads data for the Home tab early, so that less is missing when the splash screen closes. */
export const prefetchHomeBlocks = (): Thunk => (_, getState) => {
  const { app, auth } = getState();
  const categoryId = app.category;
  const userId = auth.user?.id;
  if (userId === undefined) return;
  void prefetchCategories();
  void prefetchData(...openTradesQuery);
  void prefetchData(...userPacksCountQuery(categoryId));
  void prefetchData(...userLeaderboardQuery(categoryId, userId));
  void prefetchData(...questsQuery({ categoryId, userId }));
};
