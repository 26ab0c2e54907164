/*
 * Supplies the building blocks for text on a card's face: placements and shadows are spread into
 * one style, which `faceText` completes with position, color and font.
 */
import type { ImageStyle, TextStyle } from 'react-native';
import { colors } from '@/theme/colors';

export type BlockStyle = TextStyle & ImageStyle;

type Font = Pick<TextStyle, 'fontFamily' | 'fontWeight'>;

export const russoOne = { fontFamily: 'Russo One' } satisfies Font;

export const CENTERED = { left: 0, width: '100%', textAlign: 'center' } satisfies BlockStyle;
export const fromLeft = (left: `${number}%`) =>
  ({ left, width: '100%', textAlign: 'left' }) satisfies BlockStyle;
export const fromRight = (right: `${number}%`) => ({ right, textAlign: 'right' }) satisfies BlockStyle;

/**
 * `style` is spread last, so a caller can override the defaults, as some mint styles do with a
 * `zIndex` of 11.
 */
export const faceText = (fontSize: number, style: BlockStyle, font: Font = russoOne): BlockStyle => ({
  position: 'absolute',
  zIndex: 10,
  color: colors.white,
  fontSize,
  ...font,
  ...style,
});

export const shadow = (radius: number, color: string = colors.transblack, height = 1) =>
  ({
    textShadowColor: color,
    textShadowRadius: radius,
    textShadowOffset: { width: 0, height },
  }) satisfies BlockStyle;
