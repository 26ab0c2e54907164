/*
 * Draws the toasts of the Redux store as a column over the app, and closes itself when none are
 * left. Each toast gets a callback that removes it from the store by its id. The shorter list
 * renders again, and the effect dismisses the overlay once it is empty.
 */
import { useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { clearNotification } from '@/core/toasts/slice';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space } from '@/theme/scale';
import { NotificationToast } from './NotificationToast';

/** Returns where toasts start: below the phone's status bar. */
function topOf(inset: number): number {
  // On iOS, an inset of 59 stays 59 and one of 30 becomes 44, but 20 stays 20. Elsewhere, an inset
  // of 0 becomes 20.
  return Platform.OS === 'ios' && inset > 20 ? Math.max(44, inset) : Math.max(20, inset);
}

export default function Notifications({ componentId }: ShownScreenProps<'nuvra.nav.screens.Notifications'>) {
  const dispatch = useAppDispatch();
  const toasts = useAppSelector(({ notifications }) => notifications);
  const { top } = useSafeAreaInsets();

  const isEmpty = toasts.length === 0;
  useEffect(() => {
    if (isEmpty) dismissOverlay(componentId);
  }, [isEmpty, componentId]);

  return (
    <View style={[styles.column, { paddingTop: topOf(top) }]} pointerEvents="box-none">
      {toasts.map((toast) => (
        <NotificationToast key={toast.id} toast={toast} clear={(id) => dispatch(clearNotification(id))} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, gap: space.s },
});
