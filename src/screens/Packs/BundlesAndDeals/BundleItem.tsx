import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSource } from '@/components/ui/images';
import { Panel } from '@/components/ui/Panel';
import { PillLabel } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { ShownProduct } from '@/screens/Funds/shared';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBlack } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  item: ShownProduct;
  confirmPurchase: (item: ShownProduct) => void;
}

export function BundleItem({ item, confirmPurchase }: Props) {
  const { width } = useWindowDimensions();
  const { title, description, bonus, priceString, images } = item;
  const buy = [styles.buy, { fontSize: Math.max(width / 48, 8) }];
  const bonusSize = { fontSize: width / 42 };
  return (
    <DebouncedButton accessibilityLabel={title} onPress={() => confirmPurchase(item)} style={styles.place}>
      <Panel style={styles.tile}>
        <LinearGradient
          colors={[colors.darkPink20, colors.darkPink05]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.shine}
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
        <PillLabel look="primary" label="BUY" translationKey="button_buy" style={styles.pill} textStyle={buy}>
          {priceString !== undefined && <Text style={buy}>{priceString}</Text>}
        </PillLabel>
      </Panel>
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
  place: { flex: 1, paddingHorizontal: space.xs },
  tile: { flex: 1, alignItems: 'center', padding: space.s },
  shine: { ...StyleSheet.absoluteFill, borderRadius: corner.card },
  title: { ...texts.note, ...fontWeightBlack(), marginTop: space.s, color: colors.white },
  description: { ...texts.note, fontSize: 10, lineHeight: 14, textAlign: 'center' },
  bonus: { flexDirection: 'row', marginTop: space.xs },
  bonusText: { ...fontNumberBold(), color: colors.white },
  pill: { gap: space.xs, marginTop: 'auto' },
  buy: { ...fontNumberBold(), color: colors.white },
});
