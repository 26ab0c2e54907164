import { StyleSheet, View } from 'react-native';
import { LoadedWebPage } from '@/components/ui/LoadedWebPage';
import { WEB_SHOP_URL } from '@/platform/config';
import { colors } from '@/theme/colors';

/** Gives the shop's page a dark background. The page has no `body` until its content loads. */
const DARKEN = `(document.body || document.documentElement).style.backgroundColor = '${colors.darkermorePurple}'; true;`;

export default function NuvraShopWebView() {
  return (
    <View style={styles.screen}>
      <LoadedWebPage url={WEB_SHOP_URL} scriptBeforeLoad={DARKEN} scriptAfterLoad={DARKEN} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.darkestPurple } });
