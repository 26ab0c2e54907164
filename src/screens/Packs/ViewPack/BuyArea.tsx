import Slider from '@react-native-community/slider';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PillButton } from '@/components/ui/PillButton';
import { PriceView } from '@/components/ui/PriceView';
import type { PackTemplate } from '@/data/records';
import { confirmBuyPack } from '@/routes/packs';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightSemiBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { priceOf } from '../price';

const MOST_AT_ONCE = 30;

/** How many, and the button that says what they cost. */
export function BuyArea({ packTemplate }: { packTemplate: PackTemplate }) {
  const [amount, setAmount] = useState(1);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.area, { paddingBottom: 14 + bottom }]}>
      <TranslatedText translationKey="label_chooseAmount" style={styles.choose}>
        Choose Amount
      </TranslatedText>
      <View style={styles.sliderRow}>
        <Slider
          accessibilityLabel={t('label_chooseAmount', 'Choose Amount')}
          aria-valuemin={1}
          aria-valuemax={MOST_AT_ONCE}
          aria-valuenow={amount}
          minimumValue={1}
          maximumValue={MOST_AT_ONCE}
          step={1}
          value={amount}
          onValueChange={setAmount}
          minimumTrackTintColor={colors.darkPink}
          maximumTrackTintColor={colors.lightPurple}
          thumbTintColor={colors.darkPink}
          style={styles.slider}
        />
        <Text style={styles.amount}>{`×${amount}`}</Text>
      </View>
      <PillButton
        look="primary"
        label="Buy Now"
        translationKey="button_buyNow"
        onPress={() => confirmBuyPack({ packTemplate, amount })}
        style={styles.button}
      >
        <PriceView
          price={priceOf(packTemplate) * amount}
          costType={packTemplate.costType}
          imageStyle={styles.icon}
          priceStyle={styles.price}
        />
      </PillButton>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { paddingHorizontal: 20, paddingTop: 12, backgroundColor: colors.darkPurple },
  choose: { fontSize: 11, ...fontWeightSemiBold() },
  sliderRow: { flexDirection: 'row', alignItems: 'center', height: 44 },
  slider: { width: '80%', height: 44, flexGrow: 0 },
  amount: { flex: 1, color: colors.white, fontSize: 16, textAlign: 'right', ...fontNumberBold() },
  button: { minHeight: 48 },
  icon: { width: 18, height: 18, marginRight: 6 },
  price: { color: colors.white, fontSize: 13, ...fontNumberBold() },
});
