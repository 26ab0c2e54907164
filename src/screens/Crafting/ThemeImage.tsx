/*
 * Draws a theme's picture at a given width, with an optional coloured label over its lower left
 * corner. The height follows from the width, so a width of 60 gives a height of 100, and the
 * picture is fitted into that box without being cropped. The label can also be rendered by itself.
 * It is positioned absolutely, so whatever surrounds it decides where it lands.
 */
import { StyleSheet, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Image } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';

/**
 * If `theme` is undefined, the view still takes up its full size. `name` chooses both the picture
 * and the badge's colour.
 */
interface Props {
  theme: { images: Image[] } | undefined;
  name: 'requirement' | 'prize';
  width: number;
  badge?: string;
}

/** An image for a kind of card or sticker, such as all uncommon ones. */
export const ThemeImage = ({ theme, name, width, badge }: Props) => (
  <View style={{ width, height: width / RATIO }}>
    <PlatformImage
      source={imageSourceFromList(theme?.images, { name }, true)}
      contentFit="contain"
      style={StyleSheet.absoluteFill}
    />
    {badge !== undefined && <ImageBadge text={badge} color={name === 'prize' ? 'darkTeal' : 'darkPink'} />}
  </View>
);

interface BadgeProps {
  text: string;
  color: 'darkPink' | 'darkTeal';
}

export const ImageBadge = ({ text, color }: BadgeProps) => (
  <View style={[styles.badge, { backgroundColor: colors[color] }]}>
    <PrintedText style={styles.text}>{text}</PrintedText>
  </View>
);

/** Width divided by height. */
const RATIO = 0.6;

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    left: -space.xs,
    bottom: -space.s,
    height: 20,
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: corner.round,
  },
  text: { ...fontNumberBold(), color: colors.white, fontSize: 10 },
});
