/*
 * Splits the products that top up a balance into a section for dollars and one for silver coins,
 * and draws each as a `ProductTile`. The section depends on the product's `usd`, but the look of
 * the tile depends on its `silvercoins`, so the two choices are independent. A product that adds
 * both stands under "USD Balance" with a silver tile.
 */
import { StyleSheet, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PageSection } from '@/components/ui/PageSection';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { ProductGrid } from './ProductGrid';
import { ProductTile } from './ProductTile';
import type { ShownProduct } from './slice';

export function FundsProductSections({ funds }: { funds: ShownProduct[] }) {
  // A missing `usd` becomes NaN, and NaN > 0 is false, so such a product lands under "Silver
  // Coins". The second filter is the exact opposite of the first, so no product is lost or shown
  // twice.
  const addsDollars = ({ properties }: ShownProduct) => Number(properties?.usd) > 0;
  return (
    <PageSection title="Add Funds" titleTranslationKey="screenTitle_addFunds">
      <View style={styles.sections}>
        <Section title="USD Balance" products={funds.filter(addsDollars)} />
        <Section title="Silver Coins" products={funds.filter((product) => !addsDollars(product))} />
      </View>
    </PageSection>
  );
}

function Section({ title, products }: { title: string; products: ShownProduct[] }) {
  return (
    <View style={styles.section}>
      <SectionTitle title={title} />
      <ProductGrid>
        {products.map((product) => (
          <TopUpTile key={product.id} product={product} />
        ))}
      </ProductGrid>
    </View>
  );
}

function TopUpTile({ product }: { product: ShownProduct }) {
  const { properties, images, title } = product;
  // Only the number 0 selects the green dollar tile, such as "+$26.25". A product without
  // `properties` doesn't match and falls through to the silver tile.
  if (properties?.silvercoins === 0) {
    return (
      <ProductTile product={product} gradient={GREEN}>
        <PrintedText numberOfLines={1} adjustsFontSizeToFit style={styles.dollars}>
          {`+$${properties.usd}`}
        </PrintedText>
      </ProductTile>
    );
  }
  // A missing amount becomes NaN, which fails the `coins > 0` check below, so the tile shows the
  // product's title instead. With 1500 it shows "+1,500" in an English locale.
  const coins = Number(properties?.silvercoins);
  return (
    <ProductTile product={product} gradient={SILVER}>
      <PlatformImage
        source={imageSource(images?.background?.url, true)}
        contentFit="contain"
        style={styles.image}
      />
      <Text style={styles.coins}>{coins > 0 ? `+${coins.toLocaleString()}` : title}</Text>
    </ProductTile>
  );
}

const GREEN = [colors.positive40, colors.positive10] as const;
const SILVER = [colors.transwhite20, colors.transwhite05] as const;

const styles = StyleSheet.create({
  sections: { gap: space.page },
  section: { gap: space.m },
  dollars: { ...texts.display, paddingVertical: space.s },
  image: { width: 80, height: 68 },
  coins: texts.largeFigure,
});
