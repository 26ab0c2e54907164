import { StyleSheet, View } from 'react-native';
import type { PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { PackPill } from '../PackPill';
import { savingOf } from '../price';
import { SaleRibbon } from '../SaleRibbon';
import { PackStoreImage } from './PackStoreImage';
import { PackTimer } from './PackTimer';

/** The pack itself and what is special about its sale. */
export function PackPageHeader({ packTemplate }: { packTemplate: PackTemplate }) {
  const { sale, acquireType, inventoryCount, comingSoon } = packTemplate;
  return (
    <View>
      <View style={styles.stage}>
        {sale && <SaleRibbon />}
        <View style={styles.picture}>
          <PackStoreImage packTemplate={packTemplate} />
        </View>
        <View style={styles.marks}>
          {sale && <PackPill large text={`${savingOf(packTemplate)}% OFF`} background={colors.darkGreen} />}
          {acquireType?.[0] === 'spinner' && (
            <PackPill
              large
              text="Available On Spinner"
              translationKey="label_spinner"
              color={colors.darkPurple}
              background={colors.greyText}
            />
          )}
          {inventoryCount < 1 && !comingSoon && (
            <PackPill
              large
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
      <TranslatedText translationKey="label_contentDistribution" role="heading" style={styles.heading}>
        Content Distribution
      </TranslatedText>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { paddingTop: 16, paddingBottom: 20 },
  picture: { marginHorizontal: '20%' },
  // The clock stands beside the marks, and alone where there are none.
  marks: { minHeight: 32, alignItems: 'center', justifyContent: 'center', gap: 6, marginTop: 12 },
  timer: { position: 'absolute', left: 20, bottom: 16 },
  heading: {
    marginHorizontal: 20,
    marginBottom: 6,
    color: colors.white,
    fontSize: 16,
    ...fontWeightBlack(),
  },
});
