/*
 * Shows a template's BLAST scores: the total on a label over the player's portrait, and below it a
 * row with a bar and a number for each of five single scores. Values pass through `numberOrZero`
 * before they are shown, so missing or unreadable ones appear as 0.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { PrintedText as Text } from '@/theme/Text';
import type { PaneProps } from '../PaneProps';
import { BlastPortrait } from './BlastPortrait';
import { barWidth, numberOrZero, type Score } from './statistics';

/**
 * From the left end of a bar to its right end.
 */
const RAINBOW = ['#a31576', '#d25347', '#dfb300'] as const;

export function BlastStatsPane({ card, baseRatio }: PaneProps) {
  const { blastStats } = card.cardTemplate;
  // Without `blastStats`, all six values are undefined, and the pane shows zeros instead of
  // failing.
  const { score, form, multikill, damage, effective, entry } = blastStats ?? {};
  // The total is rounded and then limited to 100, so 100.4 and 103 both show 100. There is no
  // lower limit.
  return (
    <View>
      <View>
        <BlastPortrait template={card.cardTemplate} baseRatio={baseRatio} />
        <View style={styles.total}>
          <Text style={styles.label}>BLAST SCORE</Text>
          <Text style={styles.points}>{Math.min(Math.round(numberOrZero(score)), 100)}</Text>
        </View>
      </View>
      <View style={styles.scores}>
        <Row title="FORM" score={form} />
        <Row title="MULTI-KILL" score={multikill} />
        <Row title="DAMAGE" score={damage} />
        <Row title="EFFECTIVENESS" score={effective} />
        <Row title="ENTRY" score={entry} />
      </View>
    </View>
  );
}

/**
 * The number drops its decimals, but the bar keeps them: a score of 72.9 shows 72 beside a bar of
 * 72.9%. Unlike the total, a row's number isn't limited to 100. The gradient spans the filled part
 * and not the track, so even a short bar runs through all the colours.
 */
function Row({ title, score }: Score) {
  const shown = numberOrZero(score);
  return (
    <View style={styles.row}>
      <View style={styles.bar}>
        <Text style={styles.title}>{title}</Text>
        <View style={styles.track}>
          <LinearGradient
            colors={RAINBOW}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={{ width: barWidth(shown), height: 3 }}
          />
        </View>
      </View>
      <Text style={styles.score}>{Math.trunc(shown)}</Text>
    </View>
  );
}

/**
 * A plain object, because several styles below spread it.
 */
const semibold = { fontFamily: 'ProximaNova-Semibold', color: colors.white };

/**
 * `total` is positioned absolutely within the view that it shares with the portrait, so its
 * offsets refer to the portrait's box and not to the whole pane.
 */
const styles = StyleSheet.create({
  total: {
    position: 'absolute',
    bottom: '6%',
    left: '10%',
    paddingVertical: space.xs,
    paddingHorizontal: space.s,
    borderRadius: corner.inner,
    backgroundColor: colors.transblack70,
  },
  label: { ...semibold, fontSize: 12 },
  points: { ...semibold, fontSize: 38, lineHeight: 40 },
  scores: { paddingHorizontal: 30, paddingBottom: space.l },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: space.xs, marginBottom: space.m },
  bar: { flex: 1 },
  title: { ...fontWeightBold(), fontSize: 12, color: colors.white },
  track: { height: 3, marginTop: space.xs, backgroundColor: colors.white },
  // Wide enough for three digits, so that all bars have the same length.
  score: { ...semibold, minWidth: 48, fontSize: 24, textAlign: 'right' },
});
