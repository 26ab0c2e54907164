/*
 * Shows the silver coin products as tiles, two to a row, with prices in `deruduvi` rather than in
 * real money. The list gives each product its own `SilverTile`, and pressing a tile hands that
 * product to `confirmBuyFundProduct`, so nothing is bought here. The price comes from `priceOf` in
 * the purchase module instead of being worked out again for the tile.
 */
import silverIcon from '@assets/images/icons/nuvtoken_icon.png';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatFundAmount } from '@/components/shell/formatFundAmount';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSourceFromList } from '@/components/ui/images';
import { PillLabel } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { PriceView } from '@/components/ui/PriceView';
import type { FundProduct } from '@/data/records';
import { confirmBuyFundProduct } from '@/routes/funds';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { priceOf } from '../ConfirmBuyFundProduct/purchaseFundProduct';
import { ProductGrid } from '../Home/ProductGrid';

/** Only millions are shortened, such as 1.1M. */
const coinText = (amount: number) =>
  amount >= 1_000_000 ? formatFundAmount(amount) : amount.toLocaleString();

export const SilverCoinFundProductList = ({ products }: { products: FundProduct[] }) => (
  <ProductGrid>
    {products.map((product) => (
      <SilverTile key={product.id} product={product} />
    ))}
  </ProductGrid>
);

/**
 * The amount goes through `coinText`, so 999,999 is printed in full while 1,000,000 is passed to
 * `formatFundAmount`.
 */
function SilverTile({ product }: { product: FundProduct }) {
  // The window's width decides the tile's: take off both page margins and the gap of
  // `ProductGrid`, then halve. With margins of 16 and a gap of 12, a window of 375 would give 331
  // / 2, rounded down to 165. Rounding up would make the pair too wide for its row, and the second
  // tile would wrap.
  const { width } = useWindowDimensions();
  // A product without a matching picture still gets a tile, since the image is rendered only if a
  // source was found.
  const image = imageSourceFromList(product.images, { name: 'background' }, true);
  return (
    <DebouncedButton
      accessibilityLabel={product.name}
      cooldown={2000}
      onPress={() => confirmBuyFundProduct(product)}
      style={[styles.tile, { width: Math.floor((width - 2 * space.page - space.m) / 2) }]}
    >
      <LinearGradient colors={SILVER} start={START} end={END} style={styles.background} />
      {image && <PlatformImage source={image} contentFit="contain" style={styles.image} />}
      <View style={styles.amount}>
        <PlatformImage source={silverIcon} contentFit="contain" style={styles.coin} />
        <Text style={texts.largeFigure}>{coinText(product.silvercoins)}</Text>
      </View>
      <Text style={texts.label}>SILVER COINS</Text>
      <PillLabel label="BUY FOR" translationKey="button_buy" style={styles.buy} textStyle={styles.ink}>
        <PriceView
          price={priceOf(product)}
          costType="deruduvi"
          whole
          priceStyle={[texts.figure, styles.ink]}
          imageStyle={styles.coin}
        />
      </PillLabel>
    </DebouncedButton>
  );
}

const SILVER = [colors.transwhite20, colors.transwhite05] as const;
const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

/**
 * `tile` must not hide its overflow: `image` starts 12 points above and to the left of the tile
 * and would be cut off. The rounded border is therefore on `background`.
 */
const styles = StyleSheet.create({
  tile: { minHeight: 100, alignItems: 'flex-end', justifyContent: 'flex-end', padding: space.s },
  background: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderColor: colors.silver,
    borderRadius: corner.card,
  },
  image: { position: 'absolute', top: -12, left: -12, width: '44%', height: 86 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  coin: { width: 16, height: 16 },
  buy: { gap: space.xs, marginTop: space.s, paddingHorizontal: space.s, backgroundColor: colors.white },
  ink: { color: colors.darkPurple },
});
