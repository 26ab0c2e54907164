import clockIcon from '@assets/images/icons/clock_icon.png';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { CountdownText } from '@/components/ui/CountdownText';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { PriceView } from '@/components/ui/PriceView';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { PackTemplate } from '@/data/records';
import { AmountSlider, buyPack, priceOf } from '@/screens/Packs/shared';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

const MAX_AMOUNT = 20;

interface Props {
  pack: PackTemplate;
  start: string;
}

/** Sells an event's pack before the event begins. BUY NOW buys it without asking for confirmation. */
export function ArticlePackWidget({ pack, start }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const [amount, setAmount] = useState(1);
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const isBuying = useAppSelector(({ screens }) => screens.packs.ConfirmBuyPack.loading > 0);

  return (
    <View style={[styles.bar, { paddingBottom: space.m + bottom }]}>
      <View style={styles.image}>
        <PackTemplateImage packTemplate={pack} thumbnail />
      </View>
      <View style={styles.details}>
        <Text style={styles.name}>{pack.name}</Text>
        <View style={styles.time}>
          <TranslatedText translationKey="label_availableIn" style={styles.label}>
            AVAILABLE IN
          </TranslatedText>
          <PlatformImage
            source={clockIcon}
            tintColor={colors.inactive}
            contentFit="contain"
            style={styles.clock}
          />
          <CountdownText dateTime={start} format="days" style={styles.countdown} />
        </View>
        <AmountSlider amount={amount} most={MAX_AMOUNT} onChange={setAmount} />
        <PillButton
          look="primary"
          label="BUY NOW"
          translationKey="button_buyNowAtOnce"
          loading={isBuying}
          onPress={() => dispatch(buyPack({ packTemplate: pack, amount, userId }))}
        >
          <PriceView
            price={priceOf(pack) * amount}
            costType={pack.costType}
            imageStyle={styles.coin}
            priceStyle={styles.price}
          />
        </PillButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    paddingHorizontal: space.page,
    paddingTop: space.m,
    backgroundColor: colors.darkPurple,
  },
  image: { width: 60, height: 100 },
  details: { flex: 1 },
  name: texts.name,
  time: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  label: texts.label,
  clock: { width: 10, height: 10 },
  countdown: texts.figure,
  coin: { width: 16, height: 16, marginRight: space.xs },
  price: texts.figure,
});
