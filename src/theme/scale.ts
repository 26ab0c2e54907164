import type { TextStyle } from 'react-native';
import { colors } from './colors';
import {
  fontNumberBold,
  fontWeightBlack,
  fontWeightBold,
  fontWeightMedium,
  fontWeightRegular,
} from './fonts';

/**
 * Text styles by role. Spread one into a style and add only what belongs to the place, such as a margin:
 * `name: { ...texts.name, flex: 1 }`. Nothing is smaller than `label`.
 *
 * A role keeps its size. Where the room is narrow, give more of it or take a smaller role; a size that several places
 * need becomes a role. The few texts whose size is laid down for them alone have no role: they name their font, size
 * and colour themselves.
 */
export const texts = {
  /** A moment of its own: a prize, a result. */
  display: { ...fontWeightBlack(), fontSize: 28, lineHeight: 34, color: colors.white },
  /** The name of a tab or page. */
  title: {
    ...fontNumberBold(),
    fontSize: 22,
    lineHeight: 28,
    color: colors.white,
    textTransform: 'uppercase',
  },
  /** What a sheet, a dialog or a large panel is about. */
  heading: { ...fontWeightBlack(), fontSize: 18, lineHeight: 24, color: colors.white },
  /** Over a part of a page; `SectionTitle` draws it. */
  section: { ...fontNumberBold(), fontSize: 14, lineHeight: 20, color: colors.white },
  /** What a row, tile or panel shows. */
  name: { ...fontWeightBold(), fontSize: 14, lineHeight: 20, color: colors.white },
  /** Sentences. */
  body: { ...fontWeightRegular(), fontSize: 13, lineHeight: 18, color: colors.inactive },
  /** Beside or under something more important. */
  note: { ...fontWeightMedium(), fontSize: 11, lineHeight: 16, color: colors.inactive },
  /** A word or two in capitals: what a figure counts, what a badge says. */
  label: {
    ...fontWeightBold(),
    fontSize: 10,
    lineHeight: 14,
    color: colors.inactive,
    textTransform: 'uppercase',
  },
  /** Prices, counts and times in rows. */
  figure: { ...fontNumberBold(), fontSize: 13, lineHeight: 18, color: colors.white },
  /** The same in pills and tables, and beside what matters more. */
  smallFigure: { ...fontNumberBold(), fontSize: 11, lineHeight: 16, color: colors.white },
  /** The number that a panel is there for. */
  largeFigure: { ...fontNumberBold(), fontSize: 18, lineHeight: 24, color: colors.white },
  /** On buttons. */
  button: { ...fontWeightBlack(), fontSize: 13, lineHeight: 18, color: colors.white },
} as const satisfies Record<string, TextStyle>;

/** Distances. */
export const space = {
  /** Between an icon and its text. */
  xs: 4,
  /** Between things that belong together. */
  s: 8,
  /** Inside rows and tiles, and between panels. */
  m: 12,
  /** Inside panels. */
  l: 16,
  /** From the screen's sides to what stands on it. */
  page: 20,
  /** Between the parts of a page. */
  xl: 32,
} as const;

/** Round corners, by what they belong to. */
export const corner = {
  badge: 4,
  /** Pictures, fields and buttons that lie inside a panel. */
  inner: 8,
  /** Panels and rows. */
  card: 12,
  /** The upper corners of sheets. */
  sheet: 30,
  /** Ends as round as the height allows. */
  round: 999,
} as const;
