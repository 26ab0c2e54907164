import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { popToRoot, prepareScreens, useBack, useIsShown } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { clearSpinner, reloadSpinner } from '../Home/slice';
import { PrizePreloader } from './PrizePreloader';
import { SpinControl } from './SpinControl';
import { SpinHistoryPlaceholder } from './SpinHistoryPlaceholder';
import { SpinHistoryRow } from './SpinHistoryRow';
import { HEADER_HEIGHT, SpinnerHeader } from './SpinnerHeader';
import { SpinnerWheel } from './SpinnerWheel';
import { useSpin } from './useSpin';

export default function SpinnerModal({
  componentId,
  hideBack = false,
}: ShownScreenProps<'nuvra.screens.Home.SpinnerModal'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const { spinDetails, spinHistory } = useAppSelector(({ screens }) => screens.home.Home);
  const { isBusy, isSpinning, lastSpin, spinFree, buySpin } = useSpin();
  const isGold = spinDetails.costType === 'deruduvi';
  // Don't update the history while the wheel is spinning: that would give the prize away.
  const [spins, setSpins] = useState(spinHistory.spins);
  if (!isSpinning && spins !== spinHistory.spins) setSpins(spinHistory.spins);
  // In a modal, `insets.top` includes the top bar. Move the header up into that bar, which only has a close button.
  const top = hideBack ? Math.max(0, insets.top - HEADER_HEIGHT) : insets.top;

  // Reload each time the screen is shown: if a link has opened a second wheel, closing it has cleared the data of both.
  const isShown = useIsShown();
  useEffect(() => {
    if (isShown) dispatch(reloadSpinner());
  }, [dispatch, isShown]);

  useEffect(() => {
    prepareScreens(['nuvra.screens.Home.SpinnerPrize']);
    return () => void dispatch(clearSpinner());
  }, [dispatch]);

  const goBack = () => popToRoot(componentId);
  // In a modal, the back button closes the modal by default. Elsewhere, go back to the first screen.
  useBack(() => {
    if (!hideBack) goBack();
    return !hideBack;
  });

  return (
    <View style={styles.screen}>
      <Animated.View style={[styles.content, entrance]}>
        <FlashList
          data={spins ?? []}
          keyExtractor={({ created }) => created}
          renderItem={withItemErrorBoundary(({ item }) => <SpinHistoryRow spin={item} />)}
          // Otherwise, the page would jump when the text on the wheel changes.
          maintainVisibleContentPosition={{ disabled: true }}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingBottom: insets.bottom + space.page }}
          ListHeaderComponent={
            <>
              <Animated.View style={growing}>
                <SpinnerWheel
                  top={top}
                  isGold={isGold}
                  items={spinDetails.items ?? []}
                  isBusy={isBusy}
                  lastSpin={lastSpin}
                >
                  <SpinControl
                    isGold={isGold}
                    isBusy={isBusy}
                    onSpin={spinFree}
                    onBuy={buySpin}
                    onRetry={() => dispatch(reloadSpinner())}
                  />
                </SpinnerWheel>
              </Animated.View>
              <SectionTitle
                title="Spin History"
                titleTranslationKey="label_spinHistory"
                style={styles.history}
              />
            </>
          }
          ListEmptyComponent={<SpinHistoryPlaceholder />}
        />
        <SpinnerHeader
          top={top}
          isGold={isGold}
          isSpinning={isSpinning}
          onBack={hideBack ? undefined : goBack}
        />
        {isSpinning && lastSpin && <PrizePreloader prize={lastSpin.prize} items={spinDetails.items ?? []} />}
      </Animated.View>
    </View>
  );
}

const duration = { animationDelay: 250, animationDuration: 250, animationFillMode: 'backwards' } as const;
const entrance = { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, ...duration } as const;
/** Only for the wheel, not the whole screen: a list that is measured while it scales keeps the wrong width. */
const growing = {
  animationName: { from: { transform: [{ scale: 0.95 }] }, to: { transform: [{ scale: 1 }] } },
  ...duration,
} as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  content: { flex: 1 },
  history: { marginTop: 30, marginHorizontal: space.page, marginBottom: space.m },
});
