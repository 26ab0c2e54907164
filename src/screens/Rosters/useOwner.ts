import { useAppSelector, useCategoryId } from '@/core/store';

/** Whose rosters, and of which category: what their queries ask for. */
export function useOwner() {
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id) ?? 0;
  return { categoryId, userId };
}
