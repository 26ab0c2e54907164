/*
 * Provides the scrolling, animated page around the shop's sections and loads what they show. The
 * results go to the store, from which the sections read them, so this component passes nothing
 * down.
 */
import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { growIn } from '@/components/ui/entrances';
import { fetchUserFunds } from '@/core/session/operations';
import { useAppDispatch } from '@/core/store';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { fetchFundProducts, fetchProducts } from './slice';

export function ShopPage({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();

  // Runs when the page is mounted, as `dispatch` doesn't change, so opening the shop again
  // refreshes the balance and both product lists. The three requests don't wait for each other.
  useEffect(() => {
    dispatch(fetchUserFunds());
    dispatch(fetchProducts());
    dispatch(fetchFundProducts());
  }, [dispatch]);

  return (
    <Animated.View style={[styles.screen, growIn(250, 250)]}>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: insets.bottom + space.page }]}>
        {children}
      </ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  page: { flexGrow: 1, gap: space.xl, paddingTop: space.page },
});
