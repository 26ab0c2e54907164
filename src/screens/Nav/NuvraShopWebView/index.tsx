import { StyleSheet, View } from 'react-native';
import { LoadedPage } from '@/components/ui/LoadedPage';
import { WEB_SHOP_URL } from '@/platform/config';
import { colors } from '@/theme/colors';

/** The shop's own ground is light. Before its content comes, only the root can be painted. */
const DARKEN = `(document.body || document.documentElement).style.backgroundColor = '${colors.darkermorePurple}'; true;`;

/** The maker's web shop for physical products. */
export default function NuvraShopWebView() {
  return (
    <View style={styles.screen}>
      <LoadedPage url={WEB_SHOP_URL} scriptBeforeLoad={DARKEN} scriptAfterLoad={DARKEN} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.darkestPurple } });
