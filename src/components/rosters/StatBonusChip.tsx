import type { StyleProp, ViewStyle } from 'react-native';
import { BonusPill } from './BonusPill';

interface Props {
  label: string;
  /** A fraction: 0.05 means 5%. */
  value?: number;
  /** Shows the chip even if the bonus is 0. */
  showValue?: boolean;
  accent?: string;
  style?: StyleProp<ViewStyle>;
}

/** Formats a bonus, such as "+5.0%". */
export const bonusText = (value = 0): string =>
  `${value > 0 ? '+' : ''}${value === 0 ? '0' : (100 * value).toFixed(1)}%`;

export function StatBonusChip({ label, value = 0, showValue = false, accent, style }: Props) {
  if (value === 0 && !showValue) return null;
  const mood = value > 0 ? 'good' : value < 0 ? 'bad' : 'neutral';
  return <BonusPill label={label} value={bonusText(value)} mood={mood} accent={accent} style={style} />;
}
