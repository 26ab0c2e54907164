import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { signed } from './scoreChange';
import type { Delta } from './useDelta';

interface Props {
  change: number;
  /** Faint until all of it is known. */
  state: Delta['state'];
  /** Of a whole trade: one that costs nothing is a good one. */
  isSum?: boolean;
}

/** By how much a score changes. */
export function ScoreFigure({ change, state, isSum = false }: Props) {
  if (state === 'unknown') {
    return (
      <Text accessibilityLabel={t('label_scoreUnknown', 'unknown')} style={texts.largeFigure}>
        ?
      </Text>
    );
  }
  const isGain = change > 0 || (isSum && change === 0);
  const look = isGain ? styles.gain : change < 0 && styles.loss;
  return (
    <Text style={[texts.largeFigure, look, state === 'incomplete' && styles.faint]}>{signed(change)}</Text>
  );
}

const styles = StyleSheet.create({
  gain: { color: colors.positive },
  loss: { color: colors.negative },
  faint: { opacity: 0.3 },
});
