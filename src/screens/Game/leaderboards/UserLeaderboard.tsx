/*
 * A pressable row with the user's own standing on one leaderboard: rank, circuit badge and
 * figures. The badge comes from the signed-in user in the store, while the numbers come from
 * useOwnRow, which also fetches them and keeps them fresh. figuresOf turns them into text, so the
 * row can be drawn before anything has loaded.
 */
import rankIcon from '@assets/images/icons/rank_icon.png';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Chevron } from '@/components/ui/Chevron';
import { imageSource } from '@/components/ui/images';
import { Panel } from '@/components/ui/Panel';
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
  onPress: () => void;
  /**
   * Placed between the badge and the figures. If there are children, the chevron also loses its
   * round background.
   */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function UserLeaderboard({ boards, name, onPress, children, style }: Props) {
  const circuit = useAppSelector(({ auth }) => auth.user?.circuit);
  // The own row is undefined until it has loaded, which gives dashes, and null if the user isn't
  // ranked, which gives a dash for the rank and zeros for the rest.
  const { rank, games, won, lost, score } = figuresOf(useOwnRow(boards, name).own);
  // A missing user or circuit counts as unranked too, so the badge is greyed out instead of being
  // shown in full colour.
  const isUnranked = !circuit || circuit.stage === 'Unranked';
  return (
    <Panel onPress={onPress} style={[styles.row, style]}>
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
      <View style={styles.end}>
        <View style={styles.figures}>
          <Figure label="GAMES" value={games} />
          <Figure label="WON" value={won} />
          <Figure label="LOST" value={lost} />
          <Figure label="SCORE" value={score} />
        </View>
        <View style={!children && styles.more}>
          <Chevron style={styles.chevron} />
        </View>
      </View>
    </Panel>
  );
}

/**
 * The value is already text, because it can be a dash instead of a number.
 */
const Figure = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.figure}>
    <PrintedText style={styles.label}>{label}</PrintedText>
    <PrintedText style={texts.figure}>{value}</PrintedText>
  </View>
);

/**
 * The row can wrap, so wide children may push the figures onto another line, where `end` grows to
 * fill the space.
 */
const styles = StyleSheet.create({
  row: { minHeight: 60, flexWrap: 'wrap', alignContent: 'center', gap: space.s, padding: space.s },
  rank: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  rankIcon: { width: 14, height: 14 },
  rankNumber: texts.largeFigure,
  badge: { width: 28, height: 28 },
  end: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  figures: { flexGrow: 1, flexDirection: 'row', justifyContent: 'space-around', gap: space.xs },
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
