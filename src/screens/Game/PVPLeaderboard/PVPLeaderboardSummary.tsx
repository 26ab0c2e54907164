/*
 * Shows the user's own entry in the PVP leaderboard of one period, with their avatar, and opens
 * the full leaderboard when pressed.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { useAppSelector } from '@/core/store';
import { openPvpLeaderboard } from '@/routes/game';
import type { Period } from '../leaderboards/createLeaderboards';
import { UserLeaderboard } from '../leaderboards/UserLeaderboard';
import { pvpLeaderboards } from './slice';

interface Props {
  /** The screen on whose stack the leaderboard opens. */
  componentId: string;
  period: Period;
  style?: StyleProp<ViewStyle>;
}

export function PVPLeaderboardSummary({ componentId, period, style }: Props) {
  // `user` can be missing, in which case `Avatar` gets an undefined path and the entry is rendered
  // all the same.
  const avatar = useAppSelector(({ auth }) => auth.user?.avatar);
  return (
    <UserLeaderboard
      boards={pvpLeaderboards}
      name={{ period }}
      onPress={() => openPvpLeaderboard(componentId)}
      style={style}
    >
      <Avatar path={avatar} size={30} />
    </UserLeaderboard>
  );
}
