import { useAppSelector, useCategoryId } from '@/core/store';

/** Whose collections the Library shows, and of which category and season: what its queries ask for. */
export function useLibrary(userId?: number) {
  const ownId = useAppSelector(({ auth }) => auth.user?.id);
  const categoryId = useCategoryId();
  const season = useAppSelector(({ app }) => app.season);
  return {
    // Without a session nothing is asked for.
    userId: userId ?? ownId ?? 0,
    categoryId,
    seasons: season ? [String(season)] : undefined,
  };
}
