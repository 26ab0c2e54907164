import chevronIcon from '@assets/images/icons/chevron-right.png';
import rankIcon from '@assets/images/icons/rank_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import type { BoardName, Leaderboards } from './createLeaderboards';
import { figuresOf } from './figures';
import { useOwnRow } from './useOwnRow';

interface Props {
  boards: Leaderboards;
  name: BoardName;
  /** After the rank's badge. */
  children?: ReactNode;
}

/** Where the signed-in user stands, in one row that leads to the whole board. */
export function UserLeaderboard({ boards, name, children }: Props) {
  const circuit = useAppSelector(({ auth }) => auth.user?.circuit);
  const { rank, games, won, lost, score } = figuresOf(useOwnRow(boards, name).own);
  const isUnranked = !circuit || circuit.stage === 'Unranked';
  return (
    <View style={styles.row}>
      <View style={styles.rank}>
        <PlatformImage source={rankIcon} tintColor={colors.darkGreen} style={styles.rankIcon} />
        <PrintedText style={styles.rankNumber}>{rank}</PrintedText>
      </View>
      <PlatformImage
        source={imageSource(circuit?.badge, true)}
        tintColor={isUnranked ? colors.inactive : undefined}
        contentFit="contain"
        style={styles.badge}
      />
      {children}
      <View style={styles.figures}>
        <Figure label="GAMES" value={games} />
        <Figure label="WON" value={won} />
        <Figure label="LOST" value={lost} />
        <Figure label="SCORE" value={score} />
      </View>
      {/* Small phones have no room for more. */}
      <View style={!children && styles.more}>
        <PlatformImage source={chevronIcon} tintColor={colors.inactive} style={styles.chevron} />
      </View>
    </View>
  );
}

const Figure = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.figure}>
    <PrintedText style={styles.label}>{label}</PrintedText>
    <PrintedText style={texts.figure}>{value}</PrintedText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.s,
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  rank: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  rankIcon: { width: 14, height: 14 },
  rankNumber: texts.largeFigure,
  badge: { width: 28, height: 28 },
  figures: { flex: 1, flexDirection: 'row', justifyContent: 'space-around' },
  figure: { alignItems: 'center' },
  label: texts.label,
  more: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.lighterPurple,
  },
  chevron: { width: 10, height: 10 },
});
