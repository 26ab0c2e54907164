import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { baseRatioOf, scaledStyles } from '../faces/scaledStyles';
import { countText } from '../faces/texts';

interface Props {
  /** Number of copies. The pill is only shown for 2 or more. */
  count?: number;
  /** Width of the tile. */
  width: number;
}

export function CountPill({ count, width }: Props) {
  const text = countText(count);
  if (!text) return null;
  const styles = sheet(baseRatioOf(width));
  // Only one view, since lists render hundreds of these.
  return <Text style={styles.pill}>{text}</Text>;
}

const BORDER = 2;

const sheet = scaledStyles((fraction) => ({
  pill: {
    ...fontNumberBold(),
    position: 'absolute',
    alignSelf: 'center',
    bottom: '-2%',
    zIndex: 9,
    height: fraction(30) + 2 * BORDER,
    paddingHorizontal: fraction(70),
    overflow: 'hidden',
    borderRadius: fraction(30),
    borderWidth: BORDER,
    borderColor: colors.darkerPurple,
    backgroundColor: colors.darkGreen70,
    fontSize: fraction(50),
    lineHeight: fraction(30),
    color: colors.white,
    textAlign: 'center',
  },
}));
