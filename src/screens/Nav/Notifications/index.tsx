import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { clearNotification } from '@/core/notices/slice';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space } from '@/theme/scale';
import { NotificationToast } from './NotificationToast';

/** Below the clock and signs at the top of the phone. */
function topOf(inset: number): number {
  return Platform.OS === 'ios' && inset > 20 ? Math.max(44, inset) : Math.max(20, inset);
}

/** The notices, the oldest on top, above whatever is shown; touches beside them go through. */
export default function Notifications({ componentId }: ShownScreenProps<'nuvra.nav.screens.Notifications'>) {
  const dispatch = useAppDispatch();
  const notices = useAppSelector(({ notifications }) => notifications);
  const { top } = useSafeAreaInsets();

  // The list may have changed since the notice began to leave, so it is read anew.
  const clear = (id: string) =>
    dispatch((_, getState) => {
      const { notifications } = getState();
      if (!notifications.some((notice) => notice.id === id)) return;
      dispatch(clearNotification(id));
      if (notifications.length === 1) dismissOverlay(componentId);
    });

  return (
    <View style={[styles.column, { paddingTop: topOf(top) }]} pointerEvents="box-none">
      {notices.map((notice) => (
        <NotificationToast key={notice.id} notice={notice} clear={clear} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, gap: space.s, paddingHorizontal: space.m },
});
