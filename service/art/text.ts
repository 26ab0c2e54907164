/*
 * Measures, sizes and writes SVG text. `fittingSize` relies on a table for the title font, so its
 * result doesn't hold for other faces or for added letter spacing.
 */
import { FACE } from './svg';

/** Widths of the title font's letters, in percent of the font size. */
const WIDTHS: Record<string, number> = Object.fromEntries(
  'A96 B88 C93 D93 E79 F77 G96 H94 I35 J81 K87 L76 M124 N97 O97 P81 Q97 R85 S84 T82 U88 V94 W136 X87 Y92 Z81 093 152 284 384 486 581 686 775 889 986 -37 _48 .30'
    .split(' ')
    .map((entry) => [entry.charAt(0), Number(entry.slice(1))]),
);

/**
 * The ampersand has to go first, or the "&" of "&lt;" would be escaped again.
 */
export const escapeText = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('"', '&quot;');

function titleWidth(text: string, size: number) {
  let percent = 0;
  // Unknown characters count as 90, a wide guess.
  for (const letter of text.toUpperCase()) percent += WIDTHS[letter] ?? (letter === ' ' ? 25 : 90);
  return (percent * size) / 100;
}

/**
 * "ACE" measures 268 at size 100, so a width of 134 gives size 50. The minimum of 1 avoids
 * dividing by zero for empty text.
 */
export const fittingSize = (text: string, width: number, largest: number) =>
  Math.min(largest, (width / Math.max(titleWidth(text, 100), 1)) * 100);

export interface Line {
  x: number;
  y: number;
  size: number;
  color?: string;
  anchor?: 'start' | 'middle' | 'end';
  face?: keyof typeof FACE;
  spacing?: number;
  opacity?: number;
}

export function line(
  text: string,
  { x, y, size, color = '#fff', anchor = 'start', face = 'title', spacing = 0, opacity = 1 }: Line,
) {
  return `<text x="${x}" y="${y}" text-anchor="${anchor}" ${FACE[face]} font-size="${size.toFixed(1)}" letter-spacing="${spacing}" fill="${color}" fill-opacity="${opacity}">${escapeText(text)}</text>`;
}
