/*
 * Draws one collector's row on a leaderboard: rank, badge, avatar and name on the left, three
 * figures on the right. `figuresOf` derives the figures from the entry, and the rank decides the
 * background. Ranks found in `MEDALS` get a still gradient in their metal; others get a bar as
 * wide as their share, which slides in from the left after a delay that grows with the row's
 * index.
 */
import chevronIcon from '@assets/images/icons/chevron-right.png';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Avatar } from '@/components/shell/Avatar';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { VerifiedBadge } from '@/components/ui/VerifiedBadge';
import type { LeaderboardListEntry } from '@/data/records';
import { openUserProfile } from '@/routes/profile';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { figuresOf } from './figures';

interface Props {
  entry: LeaderboardListEntry;
  /** In the list, from 0: each row's bar comes a little after the one before. */
  index?: number;
}

/** The metal of a medal, from the row's right end to its left; `from`: where it begins, in widths of the row. */
interface Medal {
  /**
   * Also the background of the pill at the left end, where the gradient itself has already faded.
   */
  color: string;
  fade: string;
  /**
   * With 1, the right edge shows the full metal. With 2, the gradient begins one row's width
   * beyond the right edge, so the row shows just its second half and is at most an even mix of
   * both colors.
   */
  from: number;
}

/**
 * Looked up by rank, not by place in the list, so entries that share a rank get the same medal.
 */
const MEDALS = new Map<number, Medal>([
  [1, { color: colors.gold, fade: colors.darkerPurple, from: 1 }],
  [2, { color: colors.silver, fade: colors.silverBack, from: 2 }],
  [3, { color: colors.bronze, fade: colors.bronzeBack, from: 2 }],
]);

/** The rows that are in sight at first; later ones needn't wait for those above them. */
const MOST_WAITING = 15;

/** A collector on the board. Leads to the profile. */
export function PhysicalLeaderboardRow({ entry, index = 0 }: Props) {
  const { user, rank } = entry;
  // `share` is used as a percentage, both for the text and for the width of the bar: 40 gives a
  // bar over 40% of the row. At exactly 100 the bar turns from pink to green.
  const { share, items, score } = figuresOf(entry);
  // Undefined from rank 4 on, which selects the bar, the dark pill and the dimmer rank below.
  const medal = MEDALS.get(rank);
  // The background comes first among the children, so the pill, name and figures are painted over
  // it. The bar's delay is 300 ms for index 0 (250 + 50 × 1) and 350 ms for index 1. From index 15
  // on it stays at 1050 ms (250 + 50 × 16), so a row far down the list doesn't stay without its
  // bar for long.
  return (
    <DebouncedButton onPress={() => openUserProfile(user.id)} style={styles.row}>
      {medal ? (
        <LinearGradient
          colors={[medal.color, medal.fade]}
          start={{ x: medal.from, y: 0 }}
          end={{ x: 0, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <Animated.View
          style={[
            styles.progress,
            { width: `${share}%`, backgroundColor: share === 100 ? colors.darkGreen20 : colors.darkPink20 },
            slideIn(250 + 50 * (Math.min(index, MOST_WAITING) + 1)),
          ]}
        />
      )}
      <View style={[styles.pill, medal && { backgroundColor: medal.color }]}>
        <Text style={[styles.rank, medal && styles.medalRank]}>{rank}</Text>
        <View style={styles.badge}>
          <PlatformImage
            source={imageSource(user.circuit?.badge, true)}
            contentFit="contain"
            style={styles.badgePicture}
          />
        </View>
        <Avatar path={user.avatar} size={36} />
      </View>
      <View style={styles.name}>
        <Text numberOfLines={1} style={styles.username}>
          {`${user.username} `}
        </Text>
        <VerifiedBadge user={user} />
      </View>
      <Text style={styles.figure}>{`${share}%`}</Text>
      <Text style={styles.figure}>{items}</Text>
      <Text style={styles.figure}>{score}</Text>
      <PlatformImage source={chevronIcon} contentFit="contain" style={styles.chevron} />
    </DebouncedButton>
  );
}

/**
 * A CSS-style animation for Reanimated. The percentages refer to the bar's own width, so -100%
 * puts it just outside the row's left edge, where the row's `overflow: 'hidden'` cuts it off. The
 * fill mode `backwards` applies that first position during the delay too; without it the bar would
 * show in place, vanish and then slide in. `as const` keeps the strings as literal types, which
 * the style's type asks for.
 */
const slideIn = (delay: number) =>
  ({
    animationName: {
      from: { transform: [{ translateX: '-100%' }] },
      to: { transform: [{ translateX: '0%' }] },
    },
    animationDuration: 1000,
    animationDelay: delay,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'backwards',
  }) as const;

/**
 * Spread at the start of a style, so that properties after it win: `rank` replaces the white with
 * its own color.
 */
const number = { fontFamily: 'Russo One', color: colors.white } as const;

/**
 * `medalRank` must come after `rank` in the row's style array, to make the number white again on a
 * medal.
 */
const styles = StyleSheet.create({
  row: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: space.s,
    paddingRight: space.s,
    overflow: 'hidden',
    borderRadius: corner.round,
    backgroundColor: colors.darkerPurple,
  },
  progress: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  pill: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 2,
    borderRadius: corner.round,
    backgroundColor: colors.darkestPurple,
  },
  rank: {
    ...number,
    minWidth: 24,
    paddingLeft: space.s,
    color: colors.inactive,
    fontSize: 10,
    textAlign: 'center',
  },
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
  badgePicture: { width: 16, height: 16 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: space.s },
  username: { flexShrink: 1, color: colors.white, fontSize: 12 },
  figure: { ...number, minWidth: 30, marginLeft: space.xs, fontSize: 12, textAlign: 'right' },
  chevron: { width: 10, height: 10, marginLeft: space.xs, tintColor: colors.inactive, opacity: 0.2 },
});
