/*
 * Adds counts from `claimableCounts` to the shared tab bar, reading the quests from the store so
 * that the counts follow each change.
 */
import { CountedTabBar } from '@/components/ui/CountedTabBar';
import type { TabBarComponentProps } from '@/components/ui/TabBarComponent';
import { useAppSelector } from '@/core/store';
import { claimableCounts } from './claimableCounts';

export function QuestTabBar(props: TabBarComponentProps) {
  const quests = useAppSelector(({ screens }) => screens.achievements.Home.achievements);
  return <CountedTabBar {...props} counts={claimableCounts(quests)} />;
}
