import { StyleSheet } from 'react-native';

/** Everything on a face is sized in fractions of this, so that a face grows as a whole. */
export const baseRatioOf = (width: number) => 3.5 * width;

/** Faces are drawn in one shape, whatever shape the tile around them has. */
export const faceHeight = (width: number) => (width * 10) / 6;

type Styles = Parameters<typeof StyleSheet.create>[0];

/** A style sheet for a face of a base ratio. */
export type FaceStyles<Sheet> = (baseRatio: number) => Sheet;

/**
 * A style sheet that grows with the face: `make` gets a function that gives the base ratio's fraction. Lists
 * draw hundreds of faces at one width, so every width's sheet is made once.
 */
export function scaledStyles<Sheet extends Styles>(
  make: (fraction: (part: number) => number) => Sheet & Styles,
): FaceStyles<Sheet> {
  const sheets = new Map<number, Sheet>();
  return (baseRatio) => {
    const known = sheets.get(baseRatio);
    if (known) return known;
    const sheet = StyleSheet.create<Sheet>(make((part) => baseRatio / part));
    sheets.set(baseRatio, sheet);
    return sheet;
  };
}
