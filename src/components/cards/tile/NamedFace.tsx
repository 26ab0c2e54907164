import { View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { baseRatioOf, scaledStyles } from '../faces/scaledStyles';
import { subjectName } from '../faces/subject';
import { mintText } from '../faces/texts';
import type { ShownCard } from '../types';

interface Props {
  card: ShownCard;
  width: number;
  height: number;
}

/** What a card is without its picture: a frame in its colour, its name and its mint. */
export function NamedFace({ card, width, height }: Props) {
  const { cardTemplate: template } = card;
  if (!template) return null;
  const styles = sheet(baseRatioOf(width));
  const borderColor = template.treatment?.accentColor ?? colors.inactive;
  const mint = mintText({ ...card, limitedEdition: template.limitedEdition, minted: template.minted });
  return (
    <View style={[styles.frame, { width, height, borderColor }]}>
      <Text style={styles.name} numberOfLines={2} adjustsFontSizeToFit>
        {subjectName(template)}
      </Text>
      {mint !== '' && <Text style={styles.mint}>{mint}</Text>}
    </View>
  );
}

const sheet = scaledStyles((fraction) => ({
  frame: {
    justifyContent: 'flex-end',
    padding: fraction(40),
    paddingBottom: fraction(16),
    borderWidth: 1,
    borderRadius: 8,
    backgroundColor: colors.lightPurple,
  },
  name: { fontFamily: 'Russo One', fontSize: fraction(30), color: colors.white },
  mint: { ...fontWeightBold(), fontSize: fraction(50), color: colors.grey },
}));
