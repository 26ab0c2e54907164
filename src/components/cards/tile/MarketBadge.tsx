import market from '@assets/images/icons/market_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

/** On a sticker that is listed on the market. */
export function MarketBadge() {
  return (
    <View style={styles.pill}>
      <PlatformImage source={market} style={styles.icon} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: 0,
    left: 0,
    marginTop: 7.5,
    marginLeft: 7.5,
    padding: 5,
    borderRadius: 15,
    backgroundColor: colors.darkGreen,
  },
  icon: { width: 10, height: 10 },
});
