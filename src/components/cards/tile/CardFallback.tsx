import type { StyleProp, ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { fittingFontSize } from '../faces/FittedText';
import { baseRatioOf, scaledStyles } from '../faces/scaledStyles';
import { subjectName } from '../faces/subject';
import { mintOf } from '../faces/texts';
import type { ShownCard } from '../types';
import { TileFrame } from './TileFrame';

interface Props {
  card: ShownCard;
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
}

export function CardFallback({ card, width, height, style }: Props) {
  const { cardTemplate: template } = card;
  if (!template) return null;
  const styles = sheet(baseRatioOf(width));
  const mint = mintOf(card);
  const name = subjectName(template);
  // Small enough for the longest word, so that no word is broken.
  const sizes = name.split(' ').map((word) => fittingFontSize(word, styles.name.fontSize, 0.8 * width));
  return (
    <TileFrame template={template} width={width} height={height} style={[styles.content, style]}>
      <Text style={[styles.name, { fontSize: Math.min(...sizes) }]} numberOfLines={2} adjustsFontSizeToFit>
        {name}
      </Text>
      {mint !== '' && <Text style={styles.mint}>{mint}</Text>}
    </TileFrame>
  );
}

const sheet = scaledStyles((fraction) => ({
  content: { justifyContent: 'flex-end', padding: fraction(40), paddingBottom: fraction(16) },
  name: { fontFamily: 'Russo One', fontSize: fraction(30), color: colors.white },
  mint: { ...fontWeightBold(), fontSize: fraction(50), color: colors.grey },
}));
