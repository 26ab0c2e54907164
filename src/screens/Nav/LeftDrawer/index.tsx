import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { setAuthUser } from '@/core/session/operations';
import { useAppDispatch } from '@/core/store';
import { NotificationTrigger } from '@/core/toasts/NotificationTrigger';
import { useUserInfo } from '@/data/queryHooks';
import { dismissAllModals, onTopBarButtonPressed } from '@/navigation/navigator';
import { onForeground } from '@/platform/foreground';
import { colors } from '@/theme/colors';
import { AccountMenu } from './AccountMenu';
import { BottomBar } from './BottomBar';

/** Keeps the session's user up to date: the account may have changed on another phone since the sign-in. */
function useSyncedUser() {
  const dispatch = useAppDispatch();
  const { data: user, refetch } = useUserInfo();
  useEffect(() => void dispatch(setAuthUser({ user })), [dispatch, user]);
  useEffect(() => onForeground(() => void refetch()), [refetch]);
}

/**
 * The drawer stays mounted while it is closed, so it also keeps the session's user up to date, and closes all modals
 * when a `closeModal` button is pressed.
 */
export default function LeftDrawer() {
  const { top } = useSafeAreaInsets();
  useSyncedUser();
  useEffect(
    () =>
      onTopBarButtonPressed(({ buttonId }) => {
        if (buttonId === 'closeModal') void dismissAllModals();
      }),
    [],
  );

  return (
    <View style={[styles.drawer, { paddingTop: top }]}>
      <AccountMenu />
      <BottomBar />
      <NotificationTrigger />
    </View>
  );
}

const styles = StyleSheet.create({
  drawer: { flex: 1, backgroundColor: colors.darkPurple },
});
