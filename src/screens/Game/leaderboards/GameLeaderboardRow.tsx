import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { medalOf } from '@/components/leaderboards/medals';
import { Avatar } from '@/components/shell/Avatar';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { VerifiedBadge } from '@/components/ui/VerifiedBadge';
import type { GameLeaderboardEntry } from '@/data/records';
import { openUserProfile } from '@/routes/profile';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { columns } from './columns';
import { figuresOf } from './figures';

export function GameLeaderboardRow({ entry }: { entry: GameLeaderboardEntry }) {
  const { user } = entry;
  const { rank, games, won, lost, score } = figuresOf(entry);
  const medal = medalOf(entry.rank);
  return (
    <DebouncedButton onPress={() => openUserProfile(user.id)} style={styles.row}>
      {medal && (
        <LinearGradient
          colors={[medal.color, medal.fade]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[StyleSheet.absoluteFill, styles.metal]}
        />
      )}
      <View style={[styles.rankCell, medal && { backgroundColor: medal.color }]}>
        <Text numberOfLines={1} style={[styles.rank, medal && styles.medalRank]}>
          {rank}
        </Text>
        <Avatar path={user.avatar} size={32} />
        {user.circuit?.badge && (
          <View style={styles.badge}>
            <PlatformImage
              source={imageSource(user.circuit.badge, true)}
              contentFit="contain"
              style={styles.badgeImage}
            />
          </View>
        )}
      </View>
      <View style={styles.name}>
        <Text numberOfLines={1} style={styles.username}>
          {user.username}
        </Text>
        <VerifiedBadge user={user} />
      </View>
      <Text style={[columns.count, styles.figure]}>{games}</Text>
      <Text style={[columns.count, styles.figure]}>{won}</Text>
      <Text style={[columns.count, styles.figure]}>{lost}</Text>
      <Text style={[columns.score, styles.figure]}>{score}</Text>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    marginBottom: space.s,
    paddingRight: space.m,
    overflow: 'hidden',
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  metal: { opacity: 0.5 },
  rankCell: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingRight: 6,
    borderRadius: corner.round,
    backgroundColor: colors.darkestPurple,
  },
  rank: {
    minWidth: 30,
    paddingLeft: space.s,
    color: colors.inactive,
    fontFamily: 'Russo One',
    fontSize: 12,
    textAlign: 'center',
  },
  medalRank: { color: colors.white, fontSize: 15 },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 2,
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.darkestPurple,
  },
  badgeImage: { width: 14, height: 14 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.xs, marginLeft: space.xs },
  username: { ...texts.body, ...fontWeightBold(), flexShrink: 1, color: colors.white },
  figure: { color: colors.white, fontFamily: 'Russo One', fontSize: 12 },
});
