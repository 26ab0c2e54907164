import { StyleSheet, View } from 'react-native';
import { Figure } from '@/components/leaderboards/Figure';
import { formatFundAmount } from '@/components/shell/formatFundAmount';
import { Panel } from '@/components/ui/Panel';
import type { LeaderboardListEntry } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { Text, useFontScale } from '@/theme/Text';
import { progressOf } from './ownRow';
import { RankPill } from './RankPill';

const abbreviate = (figure: number) => (figure > 0 ? formatFundAmount(figure).toLowerCase() : '-');

export function overallFigures(own: LeaderboardListEntry | undefined) {
  if (!own) return { rank: '-', progress: '-', items: '-', score: '-' };
  const { rank, cardCount = 0, score = 0 } = own;
  return {
    rank: String(rank),
    progress: own.totalEntities > 0 ? `${progressOf(own)}%` : '-',
    items: abbreviate(cardCount),
    score: abbreviate(Math.round(10 * score)),
  };
}

/** With a large font size on a small phone, the rank is above the other numbers. */
export function OverallStats({ own }: { own: LeaderboardListEntry | undefined }) {
  const { rank, progress, items, score } = overallFigures(own);
  const width = MIN_FIGURES_WIDTH * useFontScale();
  return (
    <Panel style={styles.panel}>
      <RankPill style={styles.rank}>
        <Text style={texts.largeFigure}>{rank}</Text>
      </RankPill>
      <View style={[styles.figures, { flexBasis: width }]}>
        <Figure translationKey="label_progress" label="PROGRESS" value={progress} style={styles.figure} />
        <Figure translationKey="label_items" label="ITEMS" value={items} style={styles.figure} />
        <Figure translationKey="label_score" label="SCORE" value={score} style={styles.figure} />
      </View>
    </Panel>
  );
}

const MIN_FIGURES_WIDTH = 170;

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m, padding: space.m },
  rank: { minWidth: 64, minHeight: 46 },
  figures: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.s,
    paddingRight: space.s,
  },
  // Long labels get more space than short ones: in some languages, they need it.
  figure: { flexGrow: 0, flexShrink: 1, flexBasis: 'auto' },
});
