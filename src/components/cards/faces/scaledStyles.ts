import { StyleSheet } from 'react-native';

/** Most sizes on a card's face are fractions of this number, so that the face scales as a whole. */
export const baseRatioOf = (width: number) => 3.5 * width;

/** Height of an older card's face. */
export const faceHeight = (width: number) => (width * 10) / 6;

type Styles = Parameters<typeof StyleSheet.create>[0];

export type FaceStyles<Sheet> = (baseRatio: number) => Sheet;

/**
 * Creates styles that scale with a card's face. `make` receives a function that divides the base ratio by a number.
 * Lists render hundreds of faces of the same width, so the styles for each width are created only once.
 */
export function scaledStyles<Sheet extends Styles>(
  make: (fraction: (part: number) => number) => Sheet & Styles,
): FaceStyles<Sheet> {
  const sheets = new Map<number, Sheet>();
  return (baseRatio) => {
    const existing = sheets.get(baseRatio);
    if (existing) return existing;
    const sheet = StyleSheet.create<Sheet>(make((part) => baseRatio / part));
    sheets.set(baseRatio, sheet);
    return sheet;
  };
}
