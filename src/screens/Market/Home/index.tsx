import offerIcon from '@assets/images/icons/buyoffer_icon.png';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { growIn } from '@/components/ui/entrances';
import { PageTitle } from '@/components/ui/PageTitle';
import { PillButton } from '@/components/ui/PillButton';
import { useMarketCounterOffers } from '@/data/queryHooks';
import { openMarketListings, openMarketOffers } from '@/routes/market';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import Buy from '../Buy';

export default function MarketHome() {
  const { bottom } = useSafeAreaInsets();
  return (
    <Animated.View style={[styles.screen, growIn(250, 250)]}>
      <PageTitle title="Buy & Sell" titleTranslationKey="label_buyAndSell">
        <OffersButton />
      </PageTitle>
      <Buy />
      <PillButton
        look="primary"
        size="large"
        label="MANAGE LISTINGS"
        translationKey="button_manageListings"
        onPress={openMarketListings}
        style={[styles.manage, { marginBottom: space.m + bottom }]}
      />
    </Animated.View>
  );
}

function OffersButton() {
  const { data: offers } = useMarketCounterOffers({ self: false });
  return (
    <PillButton
      icon={offerIcon}
      label="BUY OFFERS"
      translationKey="label_buyOffersNumber"
      accessibilityLabel={offers && `${t('label_buyOffersNumber', 'BUY OFFERS')}, ${offers.length}`}
      onPress={openMarketOffers}
    >
      {offers !== undefined && offers.length > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{String(offers.length)}</Text>
        </View>
      )}
    </PillButton>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  manage: { marginTop: space.s, marginHorizontal: space.page },
  badge: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen,
  },
  count: { ...texts.label, color: colors.white },
});
