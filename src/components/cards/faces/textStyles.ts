import type { ImageStyle, TextStyle } from 'react-native';
import { colors } from '@/theme/colors';

/** Fits a picture, a film and words alike. */
export type BlockStyle = TextStyle & ImageStyle;

type Font = Pick<TextStyle, 'fontFamily' | 'fontWeight'>;

/** The heavy font of numbers and handles on cards. */
export const russoOne = { fontFamily: 'Russo One' } satisfies Font;

/** The places that words take on faces. */
export const ACROSS = { left: 0, width: '100%', textAlign: 'center' } satisfies BlockStyle;
export const fromLeft = (left: `${number}%`) =>
  ({ left, width: '100%', textAlign: 'left' }) satisfies BlockStyle;
export const fromRight = (right: `${number}%`) => ({ right, textAlign: 'right' }) satisfies BlockStyle;

/** White words over a face. */
export const overFace = (fontSize: number, place: BlockStyle, font: Font = russoOne): BlockStyle => ({
  position: 'absolute',
  zIndex: 10,
  color: colors.white,
  fontSize,
  ...font,
  ...place,
});

/** Lifts words off a bright picture. */
export const shadow = (radius: number, color: string = colors.transblack, height = 1) =>
  ({
    textShadowColor: color,
    textShadowRadius: radius,
    textShadowOffset: { width: 0, height },
  }) satisfies BlockStyle;
