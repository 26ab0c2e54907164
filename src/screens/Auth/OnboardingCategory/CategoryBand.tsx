/*
 * Draws one category as a wide button with a background image, an icon with the name, and a
 * "BEGIN" label. The bands of a screen divide its height among themselves by growing equally. What
 * the parent reports as covered is used twice: as the band's base height and as padding that keeps
 * the content out of the covered area. The entrances are staggered by the category's id.
 */
import arrow from '@assets/images/icons/chevron-right.png';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { growIn, slideIn } from '@/components/ui/entrances';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Category } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

/**
 * The keys must equal the category's `name` exactly. Any other name falls back to
 * `colors.darkGreen`.
 */
const pillColors = new Map<string, string>([
  ['Streamers', colors.streamerBG],
  ['Tier One', colors.tierOneBG],
]);

/** On screens narrower than this, a category's name needs a smaller font to fit next to the "BEGIN" label. */
const NARROW_SCREEN = 360;

interface Props {
  category: Category;
  onPress: () => void;
  isBusy: boolean;
  disabled: boolean;
  /**
   * Height that the heading covers at the top, in points. The band grows by that much, so that all bands show the
   * same amount of their image. `coveredBottom` does the same for the phone's safe area.
   */
  coveredTop?: number;
  coveredBottom?: number;
}

export function CategoryBand({
  category: { id, name, iconUrl, backgroundUrl },
  onPress,
  isBusy,
  disabled,
  coveredTop = 0,
  coveredBottom = 0,
}: Props) {
  const { width } = useWindowDimensions();
  // The id sets the delay, not the position in the list. With id 5 it is 500, so the band starts
  // at 800 ms, the title at 1100 and the label at 1250.
  const delay = 100 * id;
  // The covered height is the flex basis, and only the remaining space is shared. With 800 points,
  // four bands, a heading of 100 and a bottom inset of 40, 660 points remain, 165 for each band.
  // The first band gets 265 and the last 205, and both show 165 uncovered.
  return (
    <Animated.View style={[styles.band, { flexBasis: coveredTop + coveredBottom }, growIn(300, delay + 300)]}>
      <DebouncedButton
        accessibilityLabel={name}
        busy={isBusy}
        disabled={disabled}
        onPress={onPress}
        style={[styles.content, { paddingTop: coveredTop, paddingBottom: coveredBottom }]}
      >
        <PlatformImage source={imageSource(backgroundUrl)} contentFit="cover" style={styles.image} />
        <Animated.View style={[styles.title, slideIn(300, delay + 600)]}>
          <PlatformImage source={imageSource(iconUrl)} contentFit="contain" style={styles.icon} />
          <Text allowFontScaling={false} style={[styles.name, width < NARROW_SCREEN && styles.narrowName]}>
            {name}
          </Text>
        </Animated.View>
        <Animated.View
          style={[
            styles.pill,
            { backgroundColor: pillColors.get(name) ?? colors.darkGreen },
            slideIn(300, delay + 750),
          ]}
        >
          <TranslatedText
            translationKey="onboardingLabel_Begin"
            allowFontScaling={false}
            style={styles.begin}
          >
            BEGIN
          </TranslatedText>
          <PlatformImage source={arrow} contentFit="contain" tintColor={colors.white} style={styles.arrow} />
        </Animated.View>
      </DebouncedButton>
    </Animated.View>
  );
}

/**
 * The image is a square as wide as the band, fixed to its bottom edge, so a lower band cuts off
 * the top of it. Being absolutely positioned, it ignores the padding of `content` and also fills
 * the covered area.
 */
const styles = StyleSheet.create({
  band: { flexGrow: 1, overflow: 'hidden' },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  image: { position: 'absolute', bottom: 0, width: '100%', aspectRatio: 1 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s, marginLeft: space.page },
  icon: { width: 40, height: 40 },
  name: { ...texts.display, ...fontWeightBold(), flexShrink: 1 },
  narrowName: { fontSize: 22, lineHeight: 28 },
  pill: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: space.s,
    marginRight: 30,
    marginBottom: 30,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
  },
  begin: {
    ...fontWeightBlack(),
    fontSize: 14,
    lineHeight: 18,
    color: colors.white,
    textTransform: 'uppercase',
  },
  arrow: { width: 14, height: 14 },
});
