import { View } from 'react-native';
import { colors } from '@/theme/colors';
import { PrintedText as Text } from '@/theme/Text';
import { scaledStyles } from '../scaledStyles';
import { russoOne, shadow } from '../textStyles';
import { ratingText } from '../texts';

interface Props {
  rating: number;
  /** `foot` is at the bottom of the card. `box` is near its left edge. */
  position: 'foot' | 'box';
  baseRatio: number;
}

export function RatingBlock({ rating, position, baseRatio }: Props) {
  const styles = sheet(baseRatio);
  return (
    <View style={styles[position]}>
      <Text style={styles[`${position}Text`]}>{ratingText(rating)}</Text>
    </View>
  );
}

const sheet = scaledStyles((fraction) => ({
  // The rating has about the same position as in `RatingStrip`, which is for large cards.
  foot: {
    position: 'absolute',
    left: '0.5%',
    width: '49%',
    bottom: fraction(50),
    height: fraction(14),
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 3,
  },
  footText: {
    ...russoOne,
    ...shadow(1, colors.transblack40, 0.5),
    fontSize: fraction(30),
    color: colors.white,
    textAlign: 'center',
  },
  box: { position: 'absolute', top: '25.5%', left: '7.5%', width: '18%', zIndex: 3 },
  boxText: { ...russoOne, fontSize: fraction(34), color: colors.white, textAlign: 'center' },
}));
