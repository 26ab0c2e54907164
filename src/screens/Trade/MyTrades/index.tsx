/*
 * Renders the trade tabs below a small button that opens the user search in its trade mode.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { growIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { openSearchModal } from '@/routes/nav';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { TradeTabs } from '../Home/TradeTabs';

/**
 * Unlike `Home`, it passes no direction to the tabs and gives the search modal a title. `t` runs
 * inside the press handler, so the title is looked up at each press and not when the module loads.
 */
export default function MyTrades() {
  return (
    <Animated.View style={[styles.page, growIn(250, 500)]}>
      <View style={styles.bar}>
        <PillButton
          look="primary"
          size="small"
          label="SEARCH USERS"
          translationKey="button_searchUsers"
          onPress={() => openSearchModal({ directToTrade: true }, t('screenTitle_search', 'User Search'))}
        />
      </View>
      <TradeTabs />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { alignItems: 'flex-end', paddingTop: space.s, paddingHorizontal: space.page },
});
