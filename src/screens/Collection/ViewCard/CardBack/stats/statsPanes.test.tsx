/*
 * Checks the numbers that the stats panes print, from raw statistics, from ready-made scores and
 * from missing or unreadable data. `show` renders a pane with a changed template, and
 * `besideTitle` finds a number by the title before it, so the tests depend on the order of the
 * texts but not on the layout.
 */
import { render, screen } from '@testing-library/react-native';
import type { CardTemplate } from '@/data/records';
import { aCard, aTemplate } from '@/testing/exampleCards';
import type { PaneProps } from '../PaneProps';
import { BlastStatsPane } from './BlastStatsPane';
import { StatsPane, StatsPaneV2 } from './StatsPane';
import { barWidth, numberOrZero } from './statistics';

/**
 * Turns an object into the list of names and values that templates contain. The cast lets tests
 * pass text or undefined as a value.
 */
const named = (stats: Record<string, unknown>) =>
  Object.entries(stats).map(([name, value]) => ({ name, value: value as number }));

/**
 * `parts` replaces fields of the example template, also with undefined.
 */
const show = (Pane: typeof StatsPane, parts: Partial<CardTemplate>) =>
  render(<Pane card={aCard(aTemplate('player', 'newest', parts)) as PaneProps['card']} baseRatio={1000} />);

/** The text that follows a title. */
function besideTitle(title: string) {
  // All texts that aren't empty, in the order of the screen. Numbers become strings, which is why
  // the tests expect strings.
  const texts = screen.getAllByText(/./).map(({ props }) => String(props.children));
  return texts[texts.indexOf(title) + 1];
}

// 1.3 would be 104 and is limited to 100; '1.0' is text and still counts as 1, which gives 80.
test.each([
  [1.25, '100'],
  [1.3, '100'],
  ['1.0', '80'],
  [undefined, '0'],
  ['n/a', '0'],
])('a rating of %s is shown as %s', (rating2, shown) => {
  show(StatsPane, { playerStats: named({ rating2 }), playerStatsBack: undefined });
  expect(besideTitle('RATING')).toBe(shown);
});

// Match impact is (100 × 0.75 + 80) / 1.75 = 88.57, cut to 88. Survivability is 0.65 × 6000 / 50 =
// 78, and power 1.15 × 80 = 92. Effectiveness divides by 0, and the infinite result shows as 0.
test('older cards show scores that are calculated from the raw statistics', () => {
  const stats = {
    killsPerRound: 0.75,
    damagePerRound: 80,
    deathsPerRound: 0.65,
    roundsPlayed: '6000',
    teamWinAfterFirstKillPercent: 72.5,
    firstKillInWonRoundsPercent: 0,
    openKillRatio: 0.1 + 0.2,
  };
  show(StatsPane, { playerStatsBack: named(stats) });
  const scores = ['MATCH IMPACT', 'FIRST ROUND IMPACT', 'SURVIVABILITY', 'POWER', 'EFFECTIVENESS'];
  expect(scores.map(besideTitle)).toEqual(['88', '72', '78', '92', '0']);
  const rows = ['Rounds Played', 'Team win percent after first kill', 'Opening kill ratio', 'Maps Played'];
  // The breakdown keeps decimals that the bars drop: 72.5% here, 72 above. Rounding to four
  // decimals turns 0.1 + 0.2 into 0.3, and the missing number of maps shows as 0.
  expect(rows.map(besideTitle)).toEqual(['6000', '72.5%', '0.3', '0']);
});

test('newer cards show the scores that the service sends', () => {
  const axis = (score: number) => ({ name: '', short: '', score });
  const { playerStatsV2: known } = aTemplate('player', 'newest');
  // `playerStatsBack` is JSON text here, which `readStatistics` must parse.
  show(StatsPaneV2, {
    playerStatsV2: known && { ...known, rating: axis(67), utility: axis(41) },
    playerStatsBack: JSON.stringify(named({ mapsPlayed: 12 })) as unknown as CardTemplate['playerStatsBack'],
  });
  expect(['RATING', 'UTILITY', 'Maps Played'].map(besideTitle)).toEqual(['67', '41', '12']);

  show(StatsPaneV2, { playerStatsV2: undefined, playerStatsBack: undefined });
  expect(['RATING', 'ACCURACY', 'Maps Played'].map(besideTitle)).toEqual(['0', '0', '0']);
});

test('a BLAST card shows the tournament’s own scores', () => {
  // The total is rounded, from 100.4 to 100, but the form is cut, from 72.9 to 72.
  const scores = { score: 100.4, form: 72.9, multikill: 1, damage: 2, effective: 3, entry: 4 };
  show(BlastStatsPane, { blastStats: scores });
  expect(['BLAST SCORE', 'FORM', 'ENTRY'].map(besideTitle)).toEqual(['100', '72', '4']);
  show(BlastStatsPane, { blastStats: undefined, player: undefined, team: undefined });
  expect(['BLAST SCORE', 'FORM'].map(besideTitle)).toEqual(['0', '0']);
});

// Infinity counts as 0, but finite values outside 0 to 100 stay as they are.
test.each([
  [undefined, 0],
  [null, 0],
  ['n/a', 0],
  ['72.9', 72.9],
  [Number.POSITIVE_INFINITY, 0],
  [-35, -35],
  [120, 120],
])('a score of %s counts as %s', (value, figure) => {
  expect(numberOrZero(value)).toBe(figure);
  const form = { ...aTemplate('player', 'newest').blastStats, form: value } as CardTemplate['blastStats'];
  show(BlastStatsPane, { blastStats: form });
  // The row prints negative scores too, so -35 appears as "-35" although its bar is empty.
  expect(besideTitle('FORM')).toBe(String(Math.trunc(figure)));
});

test('a bar is empty for a score below 0, and longer than its track for one above 100', () => {
  expect([-35, 0, 72.5, 120].map(barWidth)).toEqual(['0%', '0%', '72.5%', '120%']);
});
