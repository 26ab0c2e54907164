/*
 * Shows the outcome of a spin full screen: glow, heading and prize in the centre, with a button to
 * continue at the bottom. The prize and the cancelled flag come from the Home slice and are copied
 * into local state on mount, while the collection's items come in as a prop. The button, the end
 * of the prize content and a cancelled spin all leave through `dismissAllModals`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scaleIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { useAppSelector } from '@/core/store';
import { dismissAllModals } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { hasHomeIndicator } from '@/platform/device';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { PrizeContent } from './PrizeContent';
import { PrizeGlow } from './PrizeGlow';
import { PrizeTitle } from './PrizeTitle';

export default function SpinnerPrize({
  rewardsCollection,
}: ShownScreenProps<'nuvra.screens.Home.SpinnerPrize'>) {
  const { spinPrize, cancelled } = useAppSelector(({ screens }) => screens.home.Home);
  // Keep the first values: the wheel's screen below may change them in the Redux store.
  const [prize] = useState(spinPrize);
  const [wasCancelled] = useState(cancelled);
  const insets = useSafeAreaInsets();
  // Leave room for Android's navigation buttons.
  const bottom = hasHomeIndicator ? 54 : 20 + insets.bottom;
  // The button is positioned absolutely and takes no room in the layout, so this padding keeps the
  // centred content clear of it. With a home indicator that is 54 + 30 = 84; without one and with
  // an inset of 24, it is 44 + 42 = 86.
  const padding = { paddingTop: insets.top, paddingBottom: bottom + (hasHomeIndicator ? 30 : 42) };

  // Closing has to wait for an effect, as navigating is a side effect that doesn't belong in a
  // render. The flag is fixed on mount, so a later change in the store doesn't close the screen.
  useEffect(() => {
    if (wasCancelled) dismissAllModals();
  }, [wasCancelled]);

  return (
    <View style={[styles.screen, padding]}>
      <View>
        <PrizeGlow />
        <PrizeTitle />
        <PrizeContent prize={prize} items={rewardsCollection} onEnd={dismissAllModals} />
      </View>
      <Animated.View entering={scaleIn(500, 400)} style={[styles.button, { bottom }]}>
        <PillButton
          look="primary"
          size="footer"
          label="CONTINUE"
          translationKey="button_continue"
          onPress={dismissAllModals}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.darkerPurple,
  },
  button: { position: 'absolute', right: space.page, left: space.page },
});
