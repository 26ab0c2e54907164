import type { Circuit } from '@/data/records';
import { openPveLeaderboard } from '@/routes/game';
import { UserLeaderboard } from '../leaderboards/UserLeaderboard';
import { pveLeaderboards } from './slice';

interface Props {
  /** The screen on whose stack the leaderboard opens. */
  componentId: string;
  /** Absent for the category's leaderboard. */
  circuit?: Circuit;
}

export function PVELeaderboardSummary({ componentId, circuit }: Props) {
  return (
    <UserLeaderboard
      boards={pveLeaderboards}
      name={{ period: 'week', circuitId: circuit?.id }}
      onPress={() => openPveLeaderboard(componentId, circuit)}
    />
  );
}
