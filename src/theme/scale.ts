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
 * Text styles by purpose. Spread one into a component's style and add what differs there, such as margins or a color:
 *
 *   name: { ...texts.name, flex: 1 }
 *
 * Don't change the font size where you use a style. If a text doesn't fit, make more space or use a smaller style. If
 * several components need another size, add a style here. A few texts have a unique design: they set their own font,
 * size and color, and may be smaller than `label`.
 */
export const texts = {
  /** For the most important text on a screen, such as a prize or a player's name. */
  display: { ...fontWeightBlack(), fontSize: 28, lineHeight: 34, color: colors.white },
  /** Title of a tab or screen. */
  title: {
    ...fontNumberBold(),
    fontSize: 22,
    lineHeight: 28,
    color: colors.white,
    textTransform: 'uppercase',
  },
  /** Title of a sheet, dialog or large panel. */
  heading: { ...fontWeightBlack(), fontSize: 18, lineHeight: 24, color: colors.white },
  /** Title of a section on a screen. Use the `SectionTitle` component. */
  section: { ...fontNumberBold(), fontSize: 14, lineHeight: 20, color: colors.white },
  /** Name of the item in a row, tile or panel. */
  name: { ...fontWeightBold(), fontSize: 14, lineHeight: 20, color: colors.white },
  /** For full sentences. */
  body: { ...fontWeightRegular(), fontSize: 13, lineHeight: 18, color: colors.inactive },
  /** For details next to or below a more important text. */
  note: { ...fontWeightMedium(), fontSize: 11, lineHeight: 16, color: colors.inactive },
  /** For short texts in capitals, such as the label of a number or the text of a badge. */
  label: {
    ...fontWeightBold(),
    fontSize: 10,
    lineHeight: 14,
    color: colors.inactive,
    textTransform: 'uppercase',
  },
  /** For prices, counts and times. */
  figure: { ...fontNumberBold(), fontSize: 13, lineHeight: 18, color: colors.white },
  /** For numbers in pills and tables, or next to something more important. */
  smallFigure: { ...fontNumberBold(), fontSize: 11, lineHeight: 16, color: colors.white },
  /** For the main number in a row or panel. */
  largeFigure: { ...fontNumberBold(), fontSize: 18, lineHeight: 24, color: colors.white },
  button: { ...fontWeightBlack(), fontSize: 13, lineHeight: 18, color: colors.white },
} as const satisfies Record<string, TextStyle>;

/** Margins, paddings and gaps, in points. */
export const space = {
  /** Space between an icon and its text. */
  xs: 4,
  /** Space between elements that belong together. */
  s: 8,
  /** Space inside rows and tiles, and between panels. */
  m: 12,
  /** Space inside panels. */
  l: 16,
  /** Space between the edges of the screen and its content. */
  page: 20,
  /** Space between the sections of a screen. */
  xl: 32,
} as const;

/** Corner radius by type of element, in points. */
export const corner = {
  badge: 4,
  /** Corners of images, tiles and small boxes. */
  inner: 8,
  /** Corners of panels and rows. */
  card: 12,
  /** Upper corners of sheets. */
  sheet: 30,
  /** Makes the ends of an element fully round, as on a pill. */
  round: 999,
} as const;
