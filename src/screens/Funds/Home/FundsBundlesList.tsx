/*
 * Shows the bundles that are sold for real money as a section of pink tiles, with a picture, a
 * title and a bonus badge in each. Buying and the state of the payment are left to `ProductTile`;
 * this code supplies just the contents.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PageSection } from '@/components/ui/PageSection';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { BonusBadge } from '../BonusBadge';
import { ProductGrid } from './ProductGrid';
import { ProductTile } from './ProductTile';
import type { ShownProduct } from './slice';

export function FundsBundlesList({ bundles }: { bundles: ShownProduct[] }) {
  // Has to stay above the early return, since React needs the same hooks in the same order on
  // every render. The pictures are a quarter of this width high, so 100 points in a window of 400.
  const { width } = useWindowDimensions();
  // Without bundles the heading is left out as well.
  if (bundles.length === 0) return null;
  return (
    <PageSection title="Buy Pack Bundles" titleTranslationKey="label_bundlesAndDeals">
      <ProductGrid>
        {bundles.map((bundle) => (
          <ProductTile key={bundle.id} product={bundle} gradient={PINK}>
            <PlatformImage
              source={imageSource(bundle.images?.background?.url, true)}
              contentFit="contain"
              style={{ width: '100%', height: width / 4 }}
            />
            <Text style={styles.title}>{bundle.title}</Text>
            <BonusBadge bonus={bundle.bonus} fontSize={11} />
          </ProductTile>
        ))}
      </ProductGrid>
    </PageSection>
  );
}

const PINK = [colors.darkPink30, colors.darkPink05] as const;

const styles = StyleSheet.create({ title: { ...texts.name, textAlign: 'center' } });
