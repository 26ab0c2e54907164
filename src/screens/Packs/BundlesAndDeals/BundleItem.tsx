import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { ShownProduct } from '@/screens/Funds/shared';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  item: ShownProduct;
  confirmPurchase: (item: ShownProduct) => void;
}

export function BundleItem({ item, confirmPurchase }: Props) {
  const { width } = useWindowDimensions();
  const { title, description, bonus, priceString, images } = item;
  const buySize = { fontSize: Math.max(width / 48, 8) };
  const bonusSize = { fontSize: width / 42 };
  return (
    <DebouncedButton accessibilityLabel={title} onPress={() => confirmPurchase(item)} style={styles.tile}>
      <LinearGradient
        colors={[colors.darkPink20, colors.darkPink05]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <PlatformImage
        source={imageSource(images?.background?.url, true)}
        contentFit="contain"
        style={{ width: '100%', height: width / 4.5 }}
      />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={2} style={styles.description}>
        {description}
      </Text>
      {bonus > 0 && (
        <Animated.View style={[styles.bonus, shaking]}>
          <Text style={[styles.bonusText, { color: colors.gold }, bonusSize]}>{`+${bonus}% `}</Text>
          <TranslatedText translationKey="label_bonus" style={[styles.bonusText, bonusSize]}>
            BONUS
          </TranslatedText>
        </Animated.View>
      )}
      <View style={styles.buy}>
        <TranslatedText translationKey="button_buy" style={[styles.buyText, buySize]}>
          BUY
        </TranslatedText>
        {priceString !== undefined && <Text style={[styles.buyText, buySize]}>{` ${priceString}`}</Text>}
      </View>
    </DebouncedButton>
  );
}

/** A second and a half of shaking, then five of rest. */
const shaking = {
  animationName: {
    '0%': { transform: [{ translateX: 0 }] },
    '3%': { transform: [{ translateX: -5 }] },
    '7%': { transform: [{ translateX: 5 }] },
    '11%': { transform: [{ translateX: -5 }] },
    '15%': { transform: [{ translateX: 5 }] },
    '19%': { transform: [{ translateX: -2 }] },
    '23%': { transform: [{ translateX: 0 }] },
    '100%': { transform: [{ translateX: 0 }] },
  },
  animationDuration: 6500,
  animationIterationCount: 'infinite',
} as const;

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    marginHorizontal: 4,
    padding: 10,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.darkPurple,
  },
  title: { marginTop: 8, color: colors.white, fontSize: 11, textAlign: 'center', ...fontWeightBlack() },
  description: { minHeight: 14, fontSize: 9, textAlign: 'center' },
  bonus: { flexDirection: 'row', marginTop: 4 },
  bonusText: { color: colors.white, ...fontNumberBold() },
  buy: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 28,
    marginTop: 'auto',
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: colors.darkPink,
  },
  buyText: { color: colors.white, ...fontNumberBold() },
});
