import craftingIcon from '@assets/images/crafting/speed_boost_icon.png';
import nuvcoinIcon from '@assets/images/icons/nuvcoin_icon.png';
import nuvtokenIcon from '@assets/images/icons/nuvtoken_icon.png';
import { type ImageStyle, Platform, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '@/theme/Text';
import { coinName } from './coinName';
import { PlatformImage } from './PlatformImage';

interface Props {
  price?: number | string | null;
  /** The currency. Everything except the three kinds of coins counts as US dollars. */
  costType?: string | null;
  /** Renders a price in dollars as text only, so that it can be part of a sentence. Coins keep their icon. */
  inline?: boolean;
  /** For coins that are always whole numbers. Otherwise, Android shows them with decimals. */
  whole?: boolean;
  imageStyle?: StyleProp<ImageStyle>;
  priceStyle?: StyleProp<TextStyle>;
}

const COIN_ICONS = new Map([
  ['deruduvi', nuvcoinIcon],
  ['silvercoins', nuvtokenIcon],
  ['craftingcoins', craftingIcon],
]);

export function PriceView({ price, costType, inline = false, whole = false, imageStyle, priceStyle }: Props) {
  const icon = COIN_ICONS.get(costType ?? '');
  const amount = Number(price) || 0;
  const text = (
    <Text style={priceStyle}>{whole ? amount.toLocaleString() : priceText(amount, icon !== undefined)}</Text>
  );
  if (inline && !icon) return text;
  return (
    <View style={styles.row}>
      {icon !== undefined && (
        <PlatformImage
          source={icon}
          accessibilityLabel={coinName(costType)}
          contentFit="contain"
          style={imageStyle}
        />
      )}
      {text}
    </View>
  );
}

/**
 * Formats a price. On iOS, it has thousands separators, and whole numbers of coins have no decimals. Elsewhere, it
 * always has two decimals.
 */
function priceText(amount: number, isCoins: boolean): string {
  if (Platform.OS !== 'ios') return `${isCoins ? '' : '$'}${amount.toFixed(2)}`;
  return isCoins
    ? amount.toLocaleString()
    : amount.toLocaleString('en-US', { style: 'currency', currency: 'USD' });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
