import { createContext, useContext } from 'react';
import { useAppSelector, useCategoryId } from '@/core/store';

/** Set around screens that show another category's collections than the app's. */
export const LibraryCategory = createContext<number | undefined>(undefined);

/** Whose collections the Library shows, and of which category and season: what its queries ask for. */
export function useLibrary(userId?: number) {
  const ownId = useAppSelector(({ auth }) => auth.user?.id);
  const appCategory = useCategoryId();
  const categoryId = useContext(LibraryCategory) ?? appCategory;
  const season = useAppSelector(({ app }) => app.season);
  return {
    // Without a session nothing is asked for.
    userId: userId ?? ownId ?? 0,
    categoryId,
    seasons: season ? [String(season)] : undefined,
  };
}
