import arrow from '@assets/images/icons/back_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

export const InHeader = () => (
  <View style={[styles.box, styles.in]}>
    <PlatformImage source={arrow} tintColor={colors.darkGreen} style={[styles.arrow, styles.down]} />
    <TranslatedText translationKey="label_itemsIn" style={styles.label}>
      ITEMS IN
    </TranslatedText>
  </View>
);

export const OutHeader = () => (
  <View style={[styles.box, styles.out]}>
    <PlatformImage source={arrow} tintColor={colors.darkPink} style={[styles.arrow, styles.up]} />
    <TranslatedText translationKey="label_itemsOut" style={styles.label}>
      ITEMS OUT
    </TranslatedText>
  </View>
);

const styles = StyleSheet.create({
  box: {
    minHeight: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderRadius: corner.badge,
  },
  in: { borderColor: colors.darkGreen, backgroundColor: colors.darkGreen10 },
  out: { borderColor: colors.darkPink, backgroundColor: colors.darkPink10 },
  arrow: { width: 12, height: 12 },
  // The icon points to the left.
  down: { transform: [{ rotate: '-90deg' }] },
  up: { transform: [{ rotate: '90deg' }] },
  label: { ...texts.label, color: colors.white },
});
