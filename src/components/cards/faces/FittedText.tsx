import type { TextStyle } from 'react-native';
import { PrintedText as Text } from '@/theme/Text';

/** Returns the approximate width of a character, relative to the font size. */
function characterWidth(character: string): number {
  if (/[fijlrtI1 .,'/-]/.test(character)) return 0.43;
  // Chinese, Japanese and Korean characters are about as wide as high.
  if (/[mwMW\u1100-\uffff]/.test(character)) return 1.08;
  return /[A-Z]/.test(character) ? 0.77 : 0.69;
}

/** Estimates the width of a line. Rather too large than too small. */
export const textWidth = (text: string, size: number): number =>
  [...text].reduce((width, character) => width + size * characterWidth(character), 0);

export const fittingFontSize = (text: string, size: number, maxWidth: number): number =>
  Math.min(size, maxWidth / textWidth(text, 1));

interface Props {
  /** Set `width` to a number of points to limit the width of the text. */
  style: TextStyle;
  children?: string;
}

export function FittedText({ style, children = '' }: Props) {
  const { fontSize = 0, width, letterSpacing = 0 } = style;
  const maxWidth =
    typeof width === 'number' ? width - letterSpacing * children.length : Number.POSITIVE_INFINITY;
  return (
    <Text numberOfLines={1} style={[style, { fontSize: fittingFontSize(children, fontSize, maxWidth) }]}>
      {children}
    </Text>
  );
}
