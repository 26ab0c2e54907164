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

/** The session keeps the user as they signed in, and another phone may have changed them since. */
function useUserAsTheyAre() {
  const dispatch = useAppDispatch();
  const { data: user, refetch } = useUserInfo();
  useEffect(() => void dispatch(setAuthUser({ user })), [dispatch, user]);
  useEffect(() => onForeground(() => void refetch()), [refetch]);
}

/**
 * The account's menu beside the tabs. It lives as long as somebody is signed in, so it also looks after the session's
 * user and after all modals.
 */
export default function LeftDrawer() {
  const { top } = useSafeAreaInsets();
  useUserAsTheyAre();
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
