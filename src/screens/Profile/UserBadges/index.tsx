/*
 * Shows a user's badges in two levels of tabs, seasons outside and badge groups inside. `Season`
 * loads the badges of its season first, because the group tabs are derived from them, and then
 * hands each group to a `BadgeList`.
 */
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { TabbedView } from '@/components/ui/TabbedView';
import { useCategoryId } from '@/core/store';
import { useUserBadges } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { badgeGroups } from '../badges';
import { BadgeList } from './BadgeList';

/**
 * In ascending order, since the last one is the tab opened first: index 2 - 1 = 1, the 2021
 * season. A season appended here becomes the initial tab.
 */
const SEASONS = ['2020', '2021'];

export default function UserBadges({
  componentId,
  userId,
}: ShownScreenProps<'nuvra.profile.screens.UserBadges'>) {
  return (
    <TabbedView
      initialTab={SEASONS.length - 1}
      tabs={SEASONS.map((season) => ({
        key: season,
        title: `${season} Season`,
        tab: () => <Season season={season} userId={userId} componentId={componentId} />,
      }))}
    />
  );
}

function Season({ season, userId, componentId }: { season: string; userId: number; componentId: string }) {
  // Gives the group tabs their data, and `refetch` serves as the retry after an error. `BadgeList`
  // calls the same hook with the same arguments, so keep the two calls alike.
  const { data, error, isLoading, refetch } = useUserBadges({ userId, categoryId: useCategoryId(), season });
  return (
    <LoadedContent
      data={data}
      error={error}
      isLoading={isLoading}
      onRetry={refetch}
      empty={<EmptyMessage message="No data available." />}
    >
      {(badges) => (
        <TabbedView
          // Don't swipe between the groups: swiping already switches between the seasons.
          swipeEnabled={false}
          tabs={badgeGroups(badges).map((group) => ({
            key: group,
            title: group.toUpperCase(),
            tab: () => <BadgeList season={season} group={group} userId={userId} componentId={componentId} />,
          }))}
        />
      )}
    </LoadedContent>
  );
}
