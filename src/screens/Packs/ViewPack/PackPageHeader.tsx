import { StyleSheet, View } from 'react-native';
import type { PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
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
          {sale && (
            <View style={[styles.pill, { backgroundColor: colors.darkGreen }]}>
              <Text style={styles.pillText}>{`${savingOf(packTemplate)}% OFF`}</Text>
            </View>
          )}
          {acquireType?.[0] === 'spinner' && (
            <View style={[styles.pill, { backgroundColor: colors.greyText }]}>
              <TranslatedText
                translationKey="label_spinner"
                style={[styles.pillText, { color: colors.darkPurple }]}
              >
                Available On Spinner
              </TranslatedText>
            </View>
          )}
          {inventoryCount < 1 && !comingSoon && (
            <View style={[styles.pill, { backgroundColor: colors.darkPink30 }]}>
              <TranslatedText
                translationKey="label_soldOut"
                style={[styles.pillText, { color: colors.darkPink }]}
              >
                Sold Out
              </TranslatedText>
            </View>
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
  pill: { height: 24, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 12 },
  pillText: { color: colors.white, fontSize: 10, textTransform: 'uppercase', ...fontNumberBold() },
  timer: { position: 'absolute', left: 20, bottom: 16 },
  heading: {
    marginHorizontal: 20,
    marginBottom: 6,
    color: colors.white,
    fontSize: 16,
    ...fontWeightBlack(),
  },
});
