import plusIcon from '@assets/images/icons/plus_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import { FUNDS_TABS, openFunds } from '@/routes/funds';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { Coins } from '../CraftCost';

const BALANCES = [
  {
    costType: 'silvercoins',
    tab: FUNDS_TABS.silvercoins,
    background: colors.transwhite10,
    accent: colors.silver,
  },
  {
    costType: 'craftingcoins',
    tab: FUNDS_TABS.boosts,
    background: colors.darkTeal20,
    accent: colors.darkTeal,
  },
  {
    costType: 'deruduvi',
    tab: FUNDS_TABS.deruduvi,
    background: colors.nuvcoinYellow15,
    accent: colors.fusionYellow,
  },
] as const;

export function BalanceBar() {
  const funds = useAppSelector(({ auth }) => auth.funds);
  return (
    <View style={styles.bar}>
      {BALANCES.map(({ costType, tab, background, accent }) => (
        <DebouncedButton
          key={costType}
          hitSlop={space.s}
          onPress={() => openFunds(tab)}
          style={[styles.pill, { backgroundColor: background }]}
        >
          <Coins costType={costType} amount={funds?.[costType]} />
          <View style={[styles.more, { backgroundColor: accent }]}>
            <PlatformImage source={plusIcon} tintColor={colors.darkPurple} style={styles.plus} />
          </View>
        </DebouncedButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: space.s },
  pill: {
    minHeight: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: space.s,
    borderRadius: corner.round,
    overflow: 'hidden',
  },
  more: { alignSelf: 'stretch', width: 20, alignItems: 'center', justifyContent: 'center' },
  plus: { width: 10, height: 10 },
});
