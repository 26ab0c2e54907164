import { CountedTabBar } from '@/components/ui/CountedTabBar';
import type { TabBarComponentProps } from '@/components/ui/TabBarComponent';
import { useAppSelector } from '@/core/store';
import { claimableCounts } from './claimableCounts';

/** Each tab tells how many rewards wait in it. */
export function QuestTabBar(props: TabBarComponentProps) {
  const counts = useAppSelector(({ screens }) => screens.achievements.Home.achievements);
  return <CountedTabBar {...props} counts={claimableCounts(counts)} />;
}
