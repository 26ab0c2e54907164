import { createContext, useContext } from 'react';
import { useAppSelector, useCategoryId } from '@/core/store';

/** Replaces the app's category while the user chooses items for a trade, which may be in another one. */
export const LibraryCategory = createContext<number | undefined>(undefined);

export function useLibraryParams(userId?: number) {
  const ownId = useAppSelector(({ auth }) => auth.user?.id);
  const appCategory = useCategoryId();
  const categoryId = useContext(LibraryCategory) ?? appCategory;
  const season = useAppSelector(({ app }) => app.season);
  return {
    // While no one is signed in, 0 disables the queries for the ids of the user's items.
    userId: userId ?? ownId ?? 0,
    categoryId,
    seasons: season ? [String(season)] : undefined,
  };
}
