/*
 * Builds the stats tab of a card's back: an optional credit line, the rating, the score bars and
 * the breakdown of raw statistics. `StatsPane` calculates rating and scores from the statistics,
 * whereas `StatsPaneV2` takes them ready-made from `playerStatsV2`. Both pass them to
 * `Performance`, which does the layout, and the `StatsLook` decides on colours, fonts and the
 * credit line.
 */
import hltvLogo from '@assets/images/logos/hltv.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { fontWeightExtraBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import type { PaneProps } from '../PaneProps';
import { Breakdown } from './Breakdown';
import { CLASSIC, FACEIT, NEW, type StatsLook } from './looks';
import { RatingCircle } from './RatingCircle';
import { ScoreBar } from './ScoreBar';
import { derivedScores, numberOrZero, readStatistics, type Score, type Statistics } from './statistics';

/** The value of the `rating2` statistic that is shown as a rating of 100. */
const BEST_RATING = 1.25;

/**
 * The rating comes from `playerStats`, but the scores and the breakdown come from
 * `playerStatsBack`.
 */
export function StatsPane({ card, look = CLASSIC }: PaneProps & { look?: StatsLook }) {
  const { playerStats, playerStatsBack } = card.cardTemplate;
  const stats = readStatistics(playerStatsBack);
  // A `rating2` of 1 gives 100 / 1.25 = 80, and 1.3 gives 104, which `RatingCircle` prints as 100.
  // A missing one counts as 0.
  const rating = (100 * (readStatistics(playerStats).get('rating2') ?? 0)) / BEST_RATING;
  return <Performance rating={rating} scores={derivedScores(stats)} stats={stats} look={look} />;
}

/**
 * Differs from `StatsPane` only in its look; the calculation is the same.
 */
export const FaceitStatsPane = (props: PaneProps) => <StatsPane {...props} look={FACEIT} />;

export function StatsPaneV2({ card }: PaneProps) {
  // `axes` may be missing. Then the rating and all scores are undefined and show as 0, while the
  // breakdown still works.
  const { playerStatsV2: axes, playerStatsBack } = card.cardTemplate;
  // The bars appear in this order.
  const scores = [
    { title: 'ACCURACY', score: axes?.accuracy?.score },
    { title: 'IMPACT', score: axes?.impact?.score },
    { title: 'ASSIST', score: axes?.assists?.score },
    { title: 'ENTRY', score: axes?.entry?.score },
    { title: 'UTILITY', score: axes?.utility?.score },
    { title: 'EXPERIENCE', score: axes?.experience?.score },
  ];
  return (
    <Performance
      rating={axes?.rating?.score}
      scores={scores}
      stats={readStatistics(playerStatsBack)}
      look={NEW}
    />
  );
}

interface PerformanceProps {
  /** May come from the service, which doesn't always send a number. */
  rating: unknown;
  /**
   * Titles are used as keys, so they must differ from each other.
   */
  scores: readonly Score[];
  stats: Statistics;
  look: StatsLook;
}

/**
 * The rating is converted here because `RatingCircle` needs a number. The scores stay as they are,
 * since `ScoreBar` converts its own.
 */
function Performance({ rating, scores, stats, look }: PerformanceProps) {
  // A look without `credit` hides both the text and the logo.
  const { credit } = look;
  return (
    <View style={styles.pane}>
      {credit && (
        <View style={styles.credit}>
          <TranslatedText
            translationKey="label_statsBy"
            translate={credit.isTranslated}
            style={[styles.creditText, { color: credit.color }]}
          >
            STATS PROVIDED BY
          </TranslatedText>
          <PlatformImage
            source={hltvLogo}
            contentFit="contain"
            accessibilityLabel="HLTV"
            style={styles.logo}
          />
        </View>
      )}
      <RatingCircle rating={numberOrZero(rating)} look={look} />
      {scores.map((score) => (
        <ScoreBar key={score.title} {...score} look={look} />
      ))}
      <Breakdown stats={stats} look={look} />
    </View>
  );
}

const styles = StyleSheet.create({
  pane: { paddingVertical: space.m, paddingHorizontal: space.l },
  credit: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: space.s,
    // Otherwise, the text and the logo wouldn't fit on one line of the smallest card.
    marginHorizontal: -space.s,
  },
  creditText: { ...fontWeightExtraBold(), fontSize: 11 },
  logo: { width: 70, height: 23 },
});
