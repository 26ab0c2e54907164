import { createContext, useContext } from 'react';
import { useAppSelector, useCategoryId } from '@/core/store';

/** Overrides the app's category for the screens inside, because a trade may be in another category. */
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
