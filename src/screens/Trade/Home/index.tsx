/*
 * Renders the trade landing page: a title with a market button, the trade tabs and a footer with
 * buttons for the general chat and user search. It keeps no state of its own. `direction` goes
 * straight to the tabs, and each button hands over to a route function. On mount it also prepares
 * three further screens.
 */
import marketIcon from '@assets/images/icons/market_icon.png';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { withAppSubHeader } from '@/components/shell/withAppSubHeader';
import { growIn } from '@/components/ui/entrances';
import { PageTitle } from '@/components/ui/PageTitle';
import { PillButton } from '@/components/ui/PillButton';
import { prepareScreens } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { openMarket } from '@/routes/market';
import { openSearchModal } from '@/routes/nav';
import { openTradeGeneralChat } from '@/routes/trade';
import { space } from '@/theme/scale';
import { TradeTabs } from './TradeTabs';

function Home({ componentId, direction }: ShownScreenProps<'nuvra.trade.screens.home'>) {
  // The empty dependency list makes this run once per mount. The arrow returns the result of
  // `prepareScreens` instead of dropping it, so a function returned there becomes the effect's
  // cleanup, which React calls on unmount.
  useEffect(
    () =>
      prepareScreens([
        'nuvra.trade.screens.ViewTrade',
        'nuvra.nav.screens.Search',
        'nuvra.trade.screens.CreateTrade',
      ]),
    [],
  );
  return (
    <Animated.View style={[styles.page, growIn(250, 250)]}>
      <PageTitle title="Exchange" titleTranslationKey="label_exchange">
        <PillButton
          icon={marketIcon}
          label="MARKET"
          translationKey="button_market"
          onPress={() => openMarket(componentId)}
          style={styles.market}
        />
      </PageTitle>
      <TradeTabs direction={direction} />
      <View style={styles.footer}>
        <PillButton
          label="TRADE CHAT"
          translationKey="button_tradeChat"
          onPress={openTradeGeneralChat}
          style={styles.button}
        />
        <PillButton
          look="primary"
          label="FIND USERS"
          translationKey="button_findUsers"
          onPress={() => openSearchModal({ directToTrade: true })}
          style={styles.button}
        />
      </View>
    </Animated.View>
  );
}

export default withAppSubHeader(Home);

/**
 * Declared after `Home` although `Home` uses it. That works because `styles` is read only while
 * rendering, when the module has finished loading.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  market: { paddingHorizontal: space.m },
  footer: { flexDirection: 'row', gap: space.m, paddingVertical: space.m, paddingHorizontal: space.page },
  button: { flex: 1, paddingHorizontal: space.s },
});
