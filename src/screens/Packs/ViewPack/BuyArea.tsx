import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PillButton } from '@/components/ui/PillButton';
import { PriceView } from '@/components/ui/PriceView';
import type { PackTemplate } from '@/data/records';
import { confirmBuyPack } from '@/routes/packs';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { AmountSlider } from '../AmountSlider';
import { priceOf } from '../price';

const MAX_AMOUNT = 30;

export function BuyArea({ packTemplate }: { packTemplate: PackTemplate }) {
  const [amount, setAmount] = useState(1);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.area, { paddingBottom: space.m + bottom }]}>
      <TranslatedText translationKey="label_chooseAmount" style={styles.choose}>
        Choose Amount
      </TranslatedText>
      <AmountSlider amount={amount} most={MAX_AMOUNT} onChange={setAmount} />
      <PillButton
        look="primary"
        size="large"
        label="Buy Now"
        translationKey="button_buyNow"
        disabled={packTemplate.inventoryCount < 1}
        onPress={() => confirmBuyPack({ packTemplate, amount })}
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
  area: { paddingHorizontal: space.page, paddingTop: space.m, backgroundColor: colors.darkPurple },
  choose: texts.note,
  icon: { width: 18, height: 18, marginRight: space.xs },
  price: texts.figure,
});
