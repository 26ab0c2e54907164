import { StyleSheet, View } from 'react-native';
import { PriceView } from '@/components/ui/PriceView';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import type { AlertLine } from './describeAlert';

export function AlertDetail({ label, labelKey, tone, coins = 0, dollars, text }: AlertLine) {
  return (
    <View style={styles.line}>
      {label && (
        <TranslatedText translationKey={labelKey} style={[styles.label, tone && styles[tone]]}>
          {label}
        </TranslatedText>
      )}
      {coins > 0 && (
        <PriceView price={coins} costType="deruduvi" imageStyle={styles.coin} priceStyle={styles.value} />
      )}
      {dollars !== undefined && <PriceView inline price={dollars} priceStyle={styles.value} />}
      {text ? <Text style={[styles.value, styles.text]}>{text}</Text> : null}
    </View>
  );
}

const value = { ...fontWeightBold(), fontSize: 13, lineHeight: 18, color: colors.white };

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  label: { ...value, flexShrink: 0, color: colors.inactive },
  in: { color: colors.darkGreen },
  out: { color: colors.darkPink },
  value,
  text: { flexShrink: 1 },
  coin: { width: 14, height: 14, marginRight: space.xs },
});
