/*
 * Draws the placeholder for one side of the trade: a dashed frame with a plus icon, and a question
 * beside it. The whole row is a single button that calls `onPress`. `direction` decides both the
 * color and the question, so the two can't disagree: green with "What would you like?" for 'in',
 * pink with "What will you give?" otherwise.
 */
import plusIcon from '@assets/images/icons/plus_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { TradeDirection } from '@/routes/trade';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import type { MaxSize } from '../table/TradeSide';

interface Props {
  direction: TradeDirection;
  maxSize: MaxSize;
  onPress: () => void;
}

export function EmptySide({ direction, maxSize, onPress }: Props) {
  // Finds the largest frame that is 1.4 times as high as wide and fits into `maxSize`. For 100 by
  // 120, the height is min(120, 140) = 120 and the width about 86. For 100 by 200, it is 140 by
  // 100.
  const height = Math.min(maxSize.height, 1.4 * maxSize.width);
  const isIn = direction === 'in';
  const color = isIn ? colors.darkGreen : colors.darkPink;
  return (
    <DebouncedButton onPress={onPress} style={styles.side}>
      <View style={[styles.frame, { height, width: height / 1.4, borderColor: color }]}>
        <PlatformImage source={plusIcon} tintColor={color} contentFit="contain" style={styles.plus} />
      </View>
      <Text style={styles.question}>
        {isIn
          ? t('label_whatDoYouWant', 'What would you like?')
          : t('label_whatDoYouGive', 'What will you give?')}
      </Text>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.l },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: corner.inner,
    opacity: 0.6,
  },
  plus: { width: 24, height: 24 },
  // Wraps the text. At its full width, it would make the row scroll.
  question: { ...texts.body, width: 0, flexGrow: 1 },
});
