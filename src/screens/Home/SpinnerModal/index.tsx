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
import { NoSpins } from './NoSpins';
import { PrizeToCome } from './PrizeToCome';
import { SpinControl } from './SpinControl';
import { SpinHistoryRow } from './SpinHistoryRow';
import { HEADER_HEIGHT, SpinnerHeader } from './SpinnerHeader';
import { SpinnerWheel } from './SpinnerWheel';
import { useSpin } from './useSpin';

/** The prize wheel. */
export default function SpinnerModal({
  componentId,
  hideBack = false,
}: ShownScreenProps<'nuvra.screens.Home.SpinnerModal'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const { spinDetails, spinHistory } = useAppSelector(({ screens }) => screens.home.Home);
  const { isSpinning, isTurning, turn, spinFree, buySpin } = useSpin();
  const isGold = spinDetails.costType === 'deruduvi';
  // Whatever comes while the wheel turns would tell the prize.
  const [spins, setSpins] = useState(spinHistory.spins);
  if (!isTurning && spins !== spinHistory.spins) setSpins(spinHistory.spins);
  // In a modal the header lies in the top bar, whose own button stands at the right.
  const top = hideBack ? Math.max(0, insets.top - HEADER_HEIGHT) : insets.top;

  // Not only at first: a wheel that was opened above this one has cleared what both show.
  const isShown = useIsShown();
  useEffect(() => {
    if (isShown) dispatch(reloadSpinner());
  }, [dispatch, isShown]);

  useEffect(() => {
    prepareScreens(['nuvra.screens.Home.SpinnerPrize']);
    return () => void dispatch(clearSpinner());
  }, [dispatch]);

  const goBack = () => popToRoot(componentId);
  // In a modal, "back" closes that.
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
          // The control changes its words, and the page must not jump for it.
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
                  isSpinning={isSpinning}
                  turn={turn}
                >
                  <SpinControl
                    isGold={isGold}
                    isSpinning={isSpinning}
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
          ListEmptyComponent={<NoSpins />}
        />
        <SpinnerHeader
          top={top}
          isGold={isGold}
          isTurning={isTurning}
          onBack={hideBack ? undefined : goBack}
        />
        {isTurning && turn && <PrizeToCome prize={turn.prize} items={spinDetails.items ?? []} />}
      </Animated.View>
    </View>
  );
}

const duration = { animationDelay: 250, animationDuration: 250, animationFillMode: 'backwards' } as const;
const entrance = { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, ...duration } as const;
/** Not for the whole screen: a list that is measured while it grows keeps the wrong width. */
const growing = {
  animationName: { from: { transform: [{ scale: 0.95 }] }, to: { transform: [{ scale: 1 }] } },
  ...duration,
} as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  content: { flex: 1 },
  history: { marginTop: 30, marginHorizontal: space.page, marginBottom: space.m },
});
