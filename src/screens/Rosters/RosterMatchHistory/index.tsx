import { queryList } from '@/components/ui/queryList';
import { TabbedView } from '@/components/ui/TabbedView';
import { useAllTeamsById, usePveCircuits, usePveGames, usePveRosters, usePvpGames } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { useRosterParams } from '../useRosterParams';
import { MatchList } from './MatchList';
import { pveSummary, pvpSummary } from './matches';

type Props = ShownScreenProps<'nuvra.screens.rosters.RosterMatchHistory'>;

export default function RosterMatchHistory(props: Props) {
  return (
    <TabbedView
      tabs={[
        { key: 'pve', title: t('tabTitle_pve', 'PVE'), tab: () => <PveMatches {...props} /> },
        { key: 'pvp', title: t('tabTitle_pvp', 'PVP'), tab: () => <PvpMatches {...props} /> },
      ]}
    />
  );
}

function PveMatches({ componentId, roster }: Props) {
  const { categoryId, userId } = useRosterParams();
  const games = usePveGames({ categoryId, rosterId: roster.id });
  const listed = games.data?.pages.flat();
  const circuits = usePveCircuits(categoryId);
  const opponentIds = [...new Set(listed?.map(({ user2 }) => user2.roster.id))].sort(
    (one, other) => one - other,
  );
  const { data: opponents } = usePveRosters({ categoryId, ids: opponentIds });
  const { data: teams } = useAllTeamsById({ categoryId });
  const source = queryList(games, listed);
  return (
    <MatchList
      // The rows show the names of the circuits, so wait for those too.
      {...(circuits.isLoading ? { ...source, items: undefined, isLoading: true } : source)}
      componentId={componentId}
      kind="pve"
      summaryOf={(game) => {
        const opponent = opponents?.find(({ id }) => id === game.user2.roster.id);
        const circuit = circuits.data?.find(({ id }) => id === game.circuitId);
        return pveSummary(game, userId, circuit, teams?.[opponent?.teamId ?? 0]);
      }}
    />
  );
}

function PvpMatches({ componentId, roster }: Props) {
  const { categoryId, userId } = useRosterParams();
  const games = usePvpGames({ categoryId, rosterId: roster.id });
  return (
    <MatchList
      {...queryList(games, games.data?.pages.flat())}
      componentId={componentId}
      kind="pvp"
      summaryOf={(game) => pvpSummary(game, userId)}
    />
  );
}
