import { useEffect, useRef, useState } from 'react';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useNextAchievement, useUserLeaderboard, useUserPacksCount } from '@/data/queryHooks';
import { SECOND } from '@/platform/time';
import { useEvents } from './events/useEvents';

/**
 * Home fades in once its data has loaded, but at least `MIN_DELAY` and at most `MAX_DELAY` milliseconds after opening.
 */
const MIN_DELAY = 250;
const MAX_DELAY = SECOND;

/** Whether all blocks that could make the page jump have loaded. Blocks that fail to load take up no space. */
function useIsLoaded(): boolean {
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id ?? 0);
  const packs = useUserPacksCount(categoryId);
  const standing = useUserLeaderboard(categoryId, userId);
  const quest = useNextAchievement({ categoryId, userId });
  const events = useEvents();
  return !(packs.isPlaceholderData || standing.isLoading || quest.isLoading || events.isLoading);
}

/** Waits a moment for Home's data, so that the page is less likely to jump later. */
export function useEntrance(): { isVisible: boolean; isLoaded: boolean } {
  const isLoaded = useIsLoaded();
  // Set in an effect: Home may be rendered in advance, but its effects run only once it is shown.
  const shownAt = useRef<number>(undefined);
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    shownAt.current ??= performance.now();
    const passed = performance.now() - shownAt.current;
    const timer = setTimeout(() => setIsVisible(true), (isLoaded ? MIN_DELAY : MAX_DELAY) - passed);
    return () => clearTimeout(timer);
  }, [isLoaded]);
  return { isVisible, isLoaded };
}
