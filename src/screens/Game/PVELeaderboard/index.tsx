/*
 * Shows the PVE leaderboard of one circuit or of the whole category. A circuit has a weekly board
 * alone, so it appears without tabs, while the category gets a weekly and a monthly tab.
 */
import { TabbedView } from '@/components/ui/TabbedView';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { LeaderboardTab } from '../leaderboards/LeaderboardTab';
import { ResetBar } from '../leaderboards/ResetBar';
import { RewardsBar } from './RewardsBar';
import { pveLeaderboards } from './slice';

type Props = ShownScreenProps<'nuvra.screens.game.PVELeaderboard'>;

export default function PVELeaderboard(props: Props) {
  if (props.circuit) return <Weekly {...props} />;
  return (
    <TabbedView
      tabs={[
        { key: 'weekly', title: t('tabTitle_weekly', 'WEEKLY'), tab: () => <Weekly {...props} /> },
        { key: 'monthly', title: t('tabTitle_monthly', 'MONTHLY'), tab: Monthly },
      ]}
    />
  );
}

/**
 * Serves both cases: without a circuit, `circuitId` is undefined and the name stands for the
 * category's board.
 */
const Weekly = ({ componentId, circuit }: Props) => (
  <LeaderboardTab boards={pveLeaderboards} name={{ period: 'week', circuitId: circuit?.id }}>
    <RewardsBar componentId={componentId} circuit={circuit} />
  </LeaderboardTab>
);

const Monthly = () => (
  <LeaderboardTab boards={pveLeaderboards} name={{ period: 'month' }}>
    <ResetBar boards={pveLeaderboards} period="month" />
  </LeaderboardTab>
);
