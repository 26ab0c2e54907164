import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NotificationTrigger } from '@/core/notices/NotificationTrigger';
import { dismissAllModals, onTopBarButtonPressed } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { AccountMenu } from './AccountMenu';
import { BottomBar } from './BottomBar';

/** The account's menu beside the tabs. It lives as long as somebody is signed in, so it also looks after all modals. */
export default function LeftDrawer() {
  const { top } = useSafeAreaInsets();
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
