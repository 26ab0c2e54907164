import arrow from '@assets/images/icons/chevron-right.png';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { Keyframe } from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { growIn } from '@/components/ui/entrances';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Category } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

const pillColors = new Map<string, string>([
  ['Streamers', colors.streamerBG],
  ['Tier One', colors.tierOneBG],
]);

/** Made anew for each use: a keyframe keeps the last delay that it was given. */
const slideIn = (delay: number) =>
  new Keyframe({
    from: { opacity: 0, transform: [{ translateX: 30 }, { scale: 0.95 }] },
    to: { opacity: 1, transform: [{ translateX: 0 }, { scale: 1 }] },
  })
    .duration(300)
    .delay(delay);

interface Props {
  category: Category;
  onPress: () => void;
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
}

export function CategoryBand({ category: { id, name, iconUrl, backgroundUrl }, onPress, style }: Props) {
  const delay = 100 * id;
  return (
    <Animated.View style={[styles.band, growIn(300, delay + 300)]}>
      <DebouncedButton accessibilityLabel={name} onPress={onPress} style={[styles.fill, style]}>
        <PlatformImage source={imageSource(backgroundUrl)} contentFit="cover" style={styles.picture} />
        <Animated.View entering={slideIn(delay + 600)} style={styles.title}>
          <PlatformImage source={imageSource(iconUrl)} contentFit="contain" style={styles.icon} />
          <Text style={styles.name}>{name}</Text>
        </Animated.View>
        <Animated.View
          entering={slideIn(delay + 750)}
          style={[styles.pill, { backgroundColor: pillColors.get(name) ?? colors.darkGreen }]}
        >
          <TranslatedText translationKey="onboardingLabel_Begin" style={styles.begin}>
            BEGIN
          </TranslatedText>
          <PlatformImage source={arrow} contentFit="contain" tintColor={colors.white} style={styles.arrow} />
        </Animated.View>
      </DebouncedButton>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  band: { flex: 1, overflow: 'hidden' },
  fill: { flex: 1, justifyContent: 'center' },
  picture: { position: 'absolute', bottom: 0, width: '100%', aspectRatio: 1 },
  title: { flexDirection: 'row', alignItems: 'center', marginLeft: 20 },
  icon: { width: 40, height: 40, marginRight: 8 },
  name: { ...fontWeightBold(), color: colors.white, fontSize: 28 },
  pill: {
    position: 'absolute',
    right: 30,
    bottom: 30,
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: 15,
  },
  begin: { ...fontWeightBlack(), color: colors.white, fontSize: 14, textTransform: 'uppercase' },
  arrow: { width: 14, height: 14 },
});
