import { useWindowDimensions } from 'react-native';

interface Size {
  width: number;
  height: number;
}

/** How much of the window's width a card takes. The first entry with `from <= height / width` applies. */
const SHARES = [
  { from: 1.9, share: 0.89 },
  { from: 1.77, share: 0.82 },
  { from: 1.5, share: 0.75 },
  { from: 0, share: 0.6 },
];

export function detailCardWidth({ width, height }: Size): number {
  const { share } = SHARES.find(({ from }) => height / width >= from) ?? { share: 0 };
  return Math.floor(width * share);
}

export const useDetailCardWidth = (): number => detailCardWidth(useWindowDimensions());
