import backIcon from '@assets/images/icons/chevron_left.png';
import nuvcoinIcon from '@assets/images/icons/nuvcoin_icon.png';
import nuvtokenIcon from '@assets/images/icons/nuvtoken_icon.png';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { formatFundAmount } from '@/components/shell/formatFundAmount';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';

export const HEADER_HEIGHT = 44;

interface Props {
  /** Where the phone's own bar ends. */
  top: number;
  /** Priced in nuvcoins, else in silver coins. */
  isGold: boolean;
  /** Absent in a modal, which is closed by its own button. */
  onBack?: () => void;
}

export function SpinnerHeader({ top, isGold, onBack }: Props) {
  const funds = useAppSelector(({ auth }) => auth.funds);
  const balance = (
    <View style={[styles.balance, isGold ? styles.gold : styles.silver]}>
      <PlatformImage source={isGold ? nuvcoinIcon : nuvtokenIcon} contentFit="contain" style={styles.coin} />
      <Text style={styles.amount}>{formatFundAmount(isGold ? funds?.deruduvi : funds?.silvercoins)}</Text>
    </View>
  );
  return (
    <View pointerEvents="box-none" style={[styles.bar, { top }]}>
      <View style={styles.side}>
        {onBack ? (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Back"
            onPress={onBack}
            style={styles.back}
          >
            <PlatformImage
              source={backIcon}
              contentFit="contain"
              tintColor={colors.white}
              style={styles.backIcon}
            />
          </TouchableOpacity>
        ) : (
          balance
        )}
      </View>
      <Text style={styles.title}>Prize Wheel</Text>
      <View style={[styles.side, styles.right]}>{onBack && balance}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    left: 0,
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
  },
  side: { flex: 1, flexDirection: 'row' },
  right: { justifyContent: 'flex-end' },
  back: { width: 44, height: 44, justifyContent: 'center' },
  backIcon: { width: 20, height: 20 },
  title: { color: colors.white, fontSize: 14, ...fontNumberBold() },
  balance: {
    height: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingLeft: 5,
    paddingRight: 10,
    borderRadius: 13,
  },
  gold: { backgroundColor: colors.darkerGold },
  silver: { backgroundColor: colors.silverBack },
  coin: { width: 16, height: 16 },
  amount: { color: colors.white, fontSize: 11, ...fontNumberBold() },
});
