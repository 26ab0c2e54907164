import { type ColorValue, View } from 'react-native';
import { colors } from '@/theme/colors';
import { PrintedText as Text } from '@/theme/Text';
import { CardBadges } from '../tile/CardBadges';
import { FaceLabel } from './FaceLabel';
import { scaledStyles } from './scaledStyles';
import { countText } from './texts';

export interface Marks {
  /** Copies; shown from two on. */
  count?: number;
  /** Shown as it is; an empty one draws nothing. */
  label?: string;
  labelColor?: ColorValue;
  badges?: readonly number[];
}

/** What a face says beside its card: how many copies, a label, and a column of badges. */
export function FaceMarks({
  baseRatio,
  count,
  label,
  labelColor = colors.darkGreen,
  badges,
}: Marks & { baseRatio: number }) {
  const copies = countText(count);
  const styles = sheet(baseRatio);
  return (
    <>
      {copies !== '' && (
        <View style={styles.count}>
          <Text style={styles.countText}>{copies}</Text>
        </View>
      )}
      <FaceLabel baseRatio={baseRatio} label={label} color={labelColor} />
      <CardBadges badges={badges} size={20} />
    </>
  );
}

const sheet = scaledStyles((fraction) => ({
  count: {
    position: 'absolute',
    right: 2,
    bottom: '29.5%',
    height: fraction(30),
    borderRadius: fraction(60),
    paddingHorizontal: fraction(70),
    backgroundColor: colors.darkGreen,
    zIndex: 9,
  },
  countText: {
    fontFamily: 'Russo One',
    fontSize: fraction(50),
    lineHeight: fraction(30),
    color: colors.white,
    textAlign: 'center',
  },
}));
