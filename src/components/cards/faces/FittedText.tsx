import type { TextStyle } from 'react-native';
import { PrintedText as Text } from '@/theme/Text';

/** How wide a letter is, in parts of its size. That holds for all faces that cards are printed in. */
function letterWidth(letter: string): number {
  if (/[fijlrtI1 .,'/-]/.test(letter)) return 0.43;
  // Signs that are words have a square each.
  if (/[mwMW\u1100-\uffff]/.test(letter)) return 1.08;
  return /[A-Z]/.test(letter) ? 0.77 : 0.69;
}

/** How long a line is, a little generously. */
export const textWidth = (text: string, size: number): number =>
  [...text].reduce((width, letter) => width + size * letterWidth(letter), 0);

/** The size at which a text is no longer than its room. What fits keeps its size. */
export const fittingSize = (text: string, size: number, room: number): number =>
  Math.min(size, room / textWidth(text, 1));

interface Props {
  /** Its `width`, in points, is the room. */
  style: TextStyle;
  children?: string;
}

/** One line on a card, in smaller letters where it would be too long. */
export function FittedText({ style, children = '' }: Props) {
  const { fontSize = 0, width, letterSpacing = 0 } = style;
  const room = typeof width === 'number' ? width - letterSpacing * children.length : Number.POSITIVE_INFINITY;
  return (
    <Text numberOfLines={1} style={[style, { fontSize: fittingSize(children, fontSize, room) }]}>
      {children}
    </Text>
  );
}
