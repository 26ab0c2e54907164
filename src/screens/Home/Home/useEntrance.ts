import { useEffect, useRef, useState } from 'react';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useNextAchievement, useUserLeaderboard, useUserPacksCount } from '@/data/queryHooks';
import { SECOND } from '@/platform/time';
import { useEvents } from './events/useEvents';

/** After the tabs have come. */
const EARLIEST = 250;
const LATEST = SECOND;

/** Whether what gives the blocks their places is there. Those that fail have none. */
function useHasArrived(): boolean {
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id ?? 0);
  const packs = useUserPacksCount(categoryId);
  const standing = useUserLeaderboard(categoryId, userId);
  const quest = useNextAchievement({ categoryId, userId });
  const events = useEvents();
  return !(packs.isPlaceholderData || standing.isLoading || quest.isLoading || events.isLoading);
}

/** Whether Home is complete, and has made its entrance: complete if possible, so that nothing moves afterwards. */
export function useEntrance(): { hasEntered: boolean; hasArrived: boolean } {
  const hasArrived = useHasArrived();
  // Home is drawn before it is shown; effects run once it is.
  const shownAt = useRef<number>(undefined);
  const [hasEntered, setHasEntered] = useState(false);
  useEffect(() => {
    shownAt.current ??= performance.now();
    const passed = performance.now() - shownAt.current;
    const timer = setTimeout(() => setHasEntered(true), (hasArrived ? EARLIEST : LATEST) - passed);
    return () => clearTimeout(timer);
  }, [hasArrived]);
  return { hasEntered, hasArrived };
}
