/*
 * Combines the current category id with the user's id, 0 without a user.
 */
import { useAppSelector, useCategoryId } from '@/core/store';

export function useRosterParams() {
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id) ?? 0;
  return { categoryId, userId };
}
