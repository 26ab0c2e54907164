import brivoLogo from '@assets/images/logos/brivo-initial.png';
import zuqLogo from '@assets/images/logos/zuq.png';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import { openFunds } from '@/routes/funds';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { barHeight } from './barHeight';
import { CategoryBackground } from './CategoryBackground';
import { CategoryGate } from './CategoryGate';
import { FundsHeader } from './FundsHeader';
import { MenuButton } from './MenuButton';
import { OfflineNotice } from './OfflineNotice';
import { UserSearchButton } from './UserSearchButton';

const openAddBalance = () =>
  openFunds(undefined, { title: t('screenTitle_addFunds', 'Add Balance'), presentation: 'fullScreen' });

/**
 * The top bar, above the first screen of every tab. Only the screen waits for the category to load. The bar shows right
 * away, so that the user can still reach the menu and the balance if loading fails.
 */
export function AppSubHeader({ children }: { children?: ReactNode }) {
  const funds = useAppSelector(({ auth }) => auth.funds);
  const insets = useSafeAreaInsets();
  const { height, statusBar } = barHeight(insets.top);
  const { width } = useWindowDimensions();
  const side = [styles.side, width < MIN_WIDTH_FOR_CENTERED_LOGOS && styles.fitsContent];

  return (
    <View style={styles.screen}>
      <View style={[styles.bar, { height, paddingTop: statusBar }]}>
        <CategoryBackground />
        <View style={[side, styles.left]}>
          <MenuButton />
          <UserSearchButton />
        </View>
        <View style={styles.logos}>
          <PlatformImage source={brivoLogo} contentFit="contain" style={styles.logo} />
          <View style={styles.line} />
          <PlatformImage source={zuqLogo} contentFit="contain" style={styles.logo} />
        </View>
        <View style={[side, styles.right]}>
          <FundsHeader funds={funds} handlePressUSD={openAddBalance} />
        </View>
      </View>
      <View style={styles.root}>
        <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>
          <CategoryGate>{children}</CategoryGate>
        </SafeAreaInsetsContext>
      </View>
      <OfflineNotice top={height} />
    </View>
  );
}

/** On windows that are narrower than this, the logos aren't centered, to leave enough space for the balance. */
const MIN_WIDTH_FOR_CENTERED_LOGOS = 360;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  fitsContent: { flexBasis: 'auto' },
  // Aligns the first icon itself with the content below, not the touch area around it.
  left: { paddingLeft: space.page - 6 },
  right: { justifyContent: 'flex-end', paddingRight: space.page },
  logos: { flexDirection: 'row', alignItems: 'center' },
  logo: { width: 30, height: 30, marginHorizontal: space.xs },
  line: { width: 1, height: 20, marginHorizontal: 10, backgroundColor: colors.lightestPurple },
  root: { flex: 1, overflow: 'hidden' },
});
