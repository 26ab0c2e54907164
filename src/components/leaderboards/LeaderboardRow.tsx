import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { Chevron } from '@/components/ui/Chevron';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { VerifiedBadge } from '@/components/ui/VerifiedBadge';
import { useAppSelector } from '@/core/store';
import type { LeaderboardListEntry } from '@/data/records';
import { openUserProfile } from '@/routes/profile';
import { colors } from '@/theme/colors';
import { fontWeightMedium } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { medalOf } from './medals';
import { ProgressBar } from './ProgressBar';

interface Props {
  entry: Pick<LeaderboardListEntry, 'rank' | 'user'>;
  figures: readonly string[];
  /** Length of the bar behind the row, in percent. */
  share?: number;
  /** Hides the badge for the user's rank in the game. */
  hidesCircuit?: boolean;
  /** Position in the list, from 0. The bars appear one after another. */
  index?: number;
}

export function LeaderboardRow({ entry, figures, share = 0, hidesCircuit = false, index }: Props) {
  const { user, rank } = entry;
  const isOwn = useAppSelector(({ auth }) => auth.user?.id === user.id);
  const medal = medalOf(rank);
  return (
    <DebouncedButton onPress={() => openUserProfile(user.id)} style={styles.row}>
      {medal ? (
        <LinearGradient
          colors={[medal.color, medal.fade]}
          // The medal's color fades from right to left. For silver and bronze, the fade starts outside of the row, so
          // they look weaker than gold.
          start={{ x: rank === 1 ? 1 : 2, y: 0 }}
          end={{ x: 0, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        share > 0 && <ProgressBar share={share} index={index} />
      )}
      <View style={[styles.pill, isOwn && styles.ownPill, medal && { backgroundColor: medal.color }]}>
        <Text style={[styles.rank, isOwn && styles.ownRank, medal && styles.medalRank]}>{rank}</Text>
        {hidesCircuit ? (
          <View style={styles.gap} />
        ) : (
          <View style={styles.badge}>
            <PlatformImage
              source={imageSource(user.circuit?.badge, true)}
              contentFit="contain"
              style={styles.badgeImage}
            />
          </View>
        )}
        <Avatar path={user.avatar} size={36} />
      </View>
      <View style={styles.name}>
        <Text numberOfLines={1} style={[styles.username, medal && styles.onMetal]}>
          {user.username}
        </Text>
        <VerifiedBadge user={user} />
      </View>
      {figures.map((figure, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: numbers can be equal, and the order of the columns is fixed
        <Text key={column} style={[styles.figure, medal && styles.onMetal]}>
          {figure}
        </Text>
      ))}
      <Chevron style={styles.chevron} />
    </DebouncedButton>
  );
}

const number = { fontFamily: 'Russo One', color: colors.white } as const;

const styles = StyleSheet.create({
  row: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: space.s,
    paddingRight: space.s,
    overflow: 'hidden',
    borderRadius: corner.round,
    backgroundColor: colors.darkPurple,
  },
  pill: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 2,
    borderLeftWidth: 2,
    borderLeftColor: colors.transparent,
    borderRadius: corner.round,
    backgroundColor: colors.darkestPurple,
  },
  ownPill: { borderLeftColor: colors.darkGreen },
  rank: {
    ...number,
    minWidth: 24,
    paddingLeft: space.s,
    color: colors.inactive,
    fontSize: 10,
    textAlign: 'center',
  },
  ownRank: { color: colors.darkGreen },
  medalRank: { color: colors.white },
  badge: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 2,
    borderRadius: corner.round,
    backgroundColor: colors.darkestPurple,
  },
  gap: { width: space.xs },
  badgeImage: { width: 16, height: 16 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.xs, marginLeft: space.s },
  username: { ...fontWeightMedium(), flexShrink: 1, fontSize: 12, lineHeight: 20, color: colors.white },
  // Without a shadow, white text is hard to read on gold.
  onMetal: {
    textShadowColor: colors.transblack90,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  figure: { ...number, minWidth: 18, marginLeft: space.s, fontSize: 12, textAlign: 'right' },
  chevron: { width: 10, height: 10, marginLeft: space.xs, opacity: 0.2 },
});
