/*
 * Turns a quest's tier into a single picture that already contains the right number of stars, so
 * no stars are drawn or counted here.
 */
import star11 from '@assets/images/icons/lvl1-1starComplete_icon.png';
import star12 from '@assets/images/icons/lvl1-2starComplete_icon.png';
import star13 from '@assets/images/icons/lvl1-3starComplete_icon.png';
import star21 from '@assets/images/icons/lvl2-1starComplete_icon.png';
import star22 from '@assets/images/icons/lvl2-2starComplete_icon.png';
import star23 from '@assets/images/icons/lvl2-3starComplete_icon.png';
import star31 from '@assets/images/icons/lvl3-1starComplete_icon.png';
import star32 from '@assets/images/icons/lvl3-2starComplete_icon.png';
import star33 from '@assets/images/icons/lvl3-3starComplete_icon.png';
import star41 from '@assets/images/icons/lvl4-1starComplete_icon.png';
import star42 from '@assets/images/icons/lvl4-2starComplete_icon.png';
import star43 from '@assets/images/icons/lvl4-3starComplete_icon.png';
import single from '@assets/images/icons/starSingleComplete_icon.png';
import { StyleSheet } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';

/** Icons by `completedTier`: one to three stars for each of the four levels. */
const STARS = [
  star11,
  star12,
  star13,
  star21,
  star22,
  star23,
  star31,
  star32,
  star33,
  star41,
  star42,
  star43,
];

interface Props {
  /** The quest's `completedTier`, from 0 to 11. */
  level?: number;
  /**
   * If true, `level` is ignored and the single star is shown.
   */
  singleTier: boolean;
}

export function AchievementStars({ level = 0, singleTier }: Props) {
  // The index grows by three per level: tier 4 is `star22`, the second level with two stars. A
  // missing tier counts as 0 and gives `star11`. A tier outside the table, such as 12, yields
  // undefined and falls back to the single star instead of an empty image.
  const source = singleTier ? single : (STARS[level] ?? single);
  return <PlatformImage source={source} contentFit="contain" style={styles.star} />;
}

const styles = StyleSheet.create({ star: { width: 30, height: 30, margin: 8 } });
