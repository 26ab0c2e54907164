import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

const SIZE = 76;

export function SaleRibbon() {
  return (
    <View pointerEvents="none" style={styles.corner}>
      <View style={styles.band}>
        <TranslatedText allowFontScaling={false} translationKey="label_sale" style={styles.text}>
          SALE
        </TranslatedText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, left: 0, width: SIZE, height: SIZE, overflow: 'hidden', zIndex: 1 },
  band: {
    position: 'absolute',
    top: 14,
    left: -30,
    width: 110,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkGreen,
    transform: [{ rotate: '-45deg' }],
  },
  text: { ...texts.label, ...fontNumberBold(), color: colors.white },
});
