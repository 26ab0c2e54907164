import { useAppSelector, useCategoryId } from '@/core/store';
import { useUserLeaderboard } from '@/data/queryHooks';
import type { OwnUser } from '@/data/records';
import { LeaderboardSummary } from './LeaderboardSummary';

export function LeaderboardSummaryBlock({ componentId }: { componentId: string }) {
  const user = useAppSelector(({ auth }) => auth.user);
  return user ? <Summary componentId={componentId} user={user} /> : null;
}

function Summary({ componentId, user }: { componentId: string; user: OwnUser }) {
  const categoryId = useCategoryId();
  const following = useAppSelector(({ screens }) => screens.nav.Search.following?.length);
  const followers = useAppSelector(({ screens }) => screens.nav.Search.followers?.length);
  const isLoading = useAppSelector(({ screens }) => screens.nav.Search.loading > 0);
  const { data: rows } = useUserLeaderboard(categoryId, user.id);

  const entry = rows?.find((row) => row.user.id === user.id);
  if (!entry) return null;
  const isCounted = !isLoading && following !== undefined && followers !== undefined;
  return (
    <LeaderboardSummary
      componentId={componentId}
      user={user}
      entry={entry}
      counts={isCounted ? { followers, following } : undefined}
    />
  );
}
