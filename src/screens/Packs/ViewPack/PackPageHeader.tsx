import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SectionTitle } from '@/components/ui/SectionTitle';
import type { PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { PackPill } from '../PackPill';
import { savingOf } from '../price';
import { SaleRibbon } from '../SaleRibbon';
import { PackStoreImage } from './PackStoreImage';
import { PackTimer } from './PackTimer';

/**
 * Screen width in points. On narrower screens, the labels are on the right instead of in the center, where the
 * countdown could overlap them.
 */
const NARROW = 360;

export function PackPageHeader({ packTemplate }: { packTemplate: PackTemplate }) {
  const { sale, acquireType, inventoryCount, comingSoon } = packTemplate;
  const { width, height } = useWindowDimensions();
  return (
    <View>
      <View style={styles.stage}>
        {sale && <SaleRibbon />}
        {/* The image is smaller on short screens, so that the countdown stays visible. */}
        <View style={[styles.image, { width: Math.min(0.6 * width, 0.28 * height) }]}>
          <PackStoreImage packTemplate={packTemplate} />
        </View>
        <View style={[styles.labels, width < NARROW && styles.onRight]}>
          {sale && <PackPill text={`${savingOf(packTemplate)}% OFF`} background={colors.darkGreen} />}
          {acquireType?.[0] === 'spinner' && (
            <PackPill
              text="Available On Spinner"
              translationKey="label_spinner"
              color={colors.darkPurple}
              background={colors.greyText}
            />
          )}
          {inventoryCount < 1 && !comingSoon && (
            <PackPill
              text="Sold Out"
              translationKey="label_soldOut"
              color={colors.darkPink}
              background={colors.darkPink30}
            />
          )}
        </View>
        <View style={styles.timer}>
          <PackTimer packTemplate={packTemplate} />
        </View>
      </View>
      <SectionTitle
        title="Content Distribution"
        titleTranslationKey="label_contentDistribution"
        style={styles.heading}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { paddingTop: space.l, paddingBottom: space.page },
  image: { alignSelf: 'center' },
  // Has a height even without labels, to leave space for the countdown.
  labels: {
    minHeight: 38,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    marginTop: space.m,
  },
  onRight: { alignItems: 'flex-end', marginRight: space.page },
  timer: { position: 'absolute', left: space.page, bottom: space.page },
  heading: { marginHorizontal: space.page, marginBottom: space.xs },
});
