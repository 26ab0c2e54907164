/*
 * Draws one score change as a signed number, coloured by gain or loss, or as a question mark if it
 * is unknown. An incomplete figure keeps its colour but is faint.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { signed } from './scoreChange';
import type { Delta } from './useDelta';

interface Props {
  change: number;
  state: Delta['state'];
  /** Whether this is the sum of a whole trade. A sum of 0 counts as good, and is green. */
  isSum?: boolean;
}

export function ScoreFigure({ change, state, isSum = false }: Props) {
  if (state === 'unknown') {
    return (
      <Text accessibilityLabel={t('label_scoreUnknown', 'unknown')} style={texts.largeFigure}>
        ?
      </Text>
    );
  }
  // A change of 0 is green in a sum, but keeps the text's normal colour for a single item, where
  // `look` ends up false and adds no style.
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
