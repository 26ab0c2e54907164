/*
 * Shows the PVP leaderboards in a weekly and a monthly tab, which share their boards and differ in
 * the period.
 */
import { TabbedView } from '@/components/ui/TabbedView';
import { t } from '@/translations/t';
import { LeaderboardTab } from '../leaderboards/LeaderboardTab';
import { ResetBar } from '../leaderboards/ResetBar';
import { pvpLeaderboards } from './slice';

export default function PVPLeaderboard() {
  return (
    <TabbedView
      tabs={[
        { key: 'weekly', title: t('tabTitle_weekly', 'WEEKLY'), tab: Weekly },
        { key: 'monthly', title: t('tabTitle_monthly', 'MONTHLY'), tab: Monthly },
      ]}
    />
  );
}

/**
 * The period is given twice, and both must agree, or the bar would be about another board than the
 * entries.
 */
const Weekly = () => (
  <LeaderboardTab boards={pvpLeaderboards} name={{ period: 'week' }}>
    <ResetBar boards={pvpLeaderboards} period="week" />
  </LeaderboardTab>
);

const Monthly = () => (
  <LeaderboardTab boards={pvpLeaderboards} name={{ period: 'month' }}>
    <ResetBar boards={pvpLeaderboards} period="month" />
  </LeaderboardTab>
);
