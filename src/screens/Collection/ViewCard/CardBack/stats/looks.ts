/*
 * Defines how the stats panes look on three kinds of cards. `StatsPane` and its parts put these
 * styles after their own, so a value given here wins over theirs. `FACEIT` is built from `CLASSIC`
 * and changes with it, while `NEW` stands alone.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBold } from '@/theme/fonts';

export interface StatsLook {
  /** Style of the line that names the source of the stats. Absent on cards without that line. */
  credit?: { color: string; isTranslated: boolean };
  /**
   * Passed on to `ProgressRing` as props, so the names must match its props.
   */
  ring: { color: string; trackColor: string };
  /**
   * The title is positioned absolutely in the circle, and `top` sets its height there.
   */
  ratingTitle: TextStyle;
  rating: TextStyle;
  scoreTitle: TextStyle;
  score: TextStyle;
  /**
   * `ScoreBar` already makes the track 4 high.
   */
  track: ViewStyle;
  /**
   * Must include a height, because `ScoreBar` only sets the width.
   */
  bar: ViewStyle;
  rowTitle: TextStyle;
  rowValue: TextStyle;
}

const russoOne = (fontSize: number): TextStyle => ({
  fontFamily: 'Russo One',
  fontSize,
  color: colors.white,
});
const number = (fontSize: number): TextStyle => ({ ...fontNumberBold(), fontSize, color: colors.white });

export const CLASSIC: StatsLook = {
  credit: { color: colors.transwhite70, isTranslated: false },
  ring: { color: colors.darkPink, trackColor: colors.transwhite20 },
  ratingTitle: { ...fontWeightBold(), top: 37, color: colors.white, opacity: 0.75 },
  rating: { ...russoOne(42), marginTop: 18 },
  scoreTitle: { ...fontWeightBold(), fontSize: 14, color: colors.transwhite70 },
  score: russoOne(20),
  track: { backgroundColor: colors.transwhite20 },
  bar: { height: 4, backgroundColor: colors.darkPink },
  rowTitle: { color: colors.transwhite70 },
  rowValue: russoOne(13),
};

/**
 * `credit` has to be set to undefined explicitly; otherwise, the one from `CLASSIC` would remain.
 */
export const FACEIT: StatsLook = {
  ...CLASSIC,
  credit: undefined,
  ring: { ...CLASSIC.ring, color: colors.faceitOrange },
  bar: { ...CLASSIC.bar, backgroundColor: colors.faceitOrange },
};

/**
 * The bar is 8 high on a track of 4, so a `top` of -2 centres it: it sticks out by 2 on both
 * sides.
 */
export const NEW: StatsLook = {
  credit: { color: colors.inactive, isTranslated: true },
  ring: { color: colors.darkPink, trackColor: colors.inactive70 },
  ratingTitle: { ...fontNumberBold(), top: 32, color: colors.inactive },
  rating: number(34),
  scoreTitle: number(12),
  score: number(16),
  track: { top: 4, borderRadius: 8, backgroundColor: colors.inactive70 },
  bar: { top: -2, height: 8, borderRadius: 8, backgroundColor: colors.darkPink },
  rowTitle: { color: colors.white },
  rowValue: number(12),
};
