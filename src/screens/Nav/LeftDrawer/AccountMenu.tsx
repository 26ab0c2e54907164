/*
 * Lays out the scrolling account menu: the user's picture and name, the large entries, and a group
 * of small ones below a dividing line. The plain entries call a function that opens a screen or a
 * web page, while signing out is dispatched to the store. The avatar entry and the notification
 * settings are components that keep track of their own progress. The user comes from the auth
 * state, so the header follows when that record changes.
 */
import { useEffect } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { logout } from '@/core/session/operations';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { onForeground } from '@/platform/foreground';
import { showPrivacyPolicy, showTermsAndConditions } from '@/platform/webPages';
import {
  openDeleteAccount,
  openLanguagePicker,
  openSupport,
  show2FA,
  showAlerts,
  showChangePassword,
  showFollowing,
  showScanQR,
  showTransactions,
} from '@/routes/nav';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { ChangeAvatarEntry } from './ChangeAvatarEntry';
import { MenuEntry } from './MenuEntry';
import { NotificationSettings } from './NotificationSettings';
import { syncPushPermissions } from './push';
import { ZuqEntry } from './ZuqEntry';

/** On iPhones, checks the push permissions on each return to the foreground: they may have changed in the settings. */
function usePushPermissions() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Without a subscription there is nothing to undo, so this path returns no clean-up function.
    if (Platform.OS !== 'ios') return;
    // The function that onForeground returns becomes the clean-up of the effect. Without the
    // return, the listener would outlive the menu, and each new mount would add another one.
    return onForeground(() => dispatch(syncPushPermissions()));
  }, [dispatch]);
}

/**
 * The user can be missing from the state. The header then has no name and shows a bare "@", and
 * the avatar entry is left out, because it needs a whole user record to update. The other entries
 * stay, including the one for signing out.
 */
export function AccountMenu() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ auth }) => auth.user);
  usePushPermissions();

  return (
    <ScrollView style={styles.menu} contentContainerStyle={styles.content}>
      <View style={styles.header}>
        <Avatar path={user?.avatar} size={60} />
        <View style={styles.names}>
          <Text numberOfLines={2} style={styles.name}>
            {user?.username}
          </Text>
          <Text style={styles.handle}>@{user?.username}</Text>
        </View>
      </View>

      <MenuEntry textKey="settings_alerts" text="Alerts" onPress={showAlerts} />
      <MenuEntry textKey="settings_transactions" text="Transactions" onPress={showTransactions} />
      <MenuEntry textKey="settings_following" text="Following" onPress={showFollowing} />
      <MenuEntry textKey="settings_redeemPhysicalCards" text="Redeem Physical Cards" onPress={showScanQR} />
      <MenuEntry textKey="settings_configure2FA" text="Configure 2FA" onPress={show2FA} />
      <MenuEntry textKey="settings_changePassword" text="Change Password" onPress={showChangePassword} />
      {user && <ChangeAvatarEntry user={user} />}
      <ZuqEntry username={user?.zuq?.username} />

      <View style={styles.settings}>
        <MenuEntry small textKey="settings_appLanguage" text="App Language" onPress={openLanguagePicker} />
        <NotificationSettings />
        <MenuEntry small hasArrow textKey="settings_support" text="Support" onPress={openSupport} />
        <MenuEntry
          small
          hasArrow
          textKey="settings_privacyPolicy"
          text="Privacy Policy"
          onPress={showPrivacyPolicy}
        />
        <MenuEntry
          small
          hasArrow
          textKey="settings_termsConditions"
          text="Terms and Conditions"
          onPress={showTermsAndConditions}
        />
        <MenuEntry
          small
          hasArrow
          textKey="settings_deleteAccount"
          text="Want to Delete Your Account?"
          color={colors.negative70}
          onPress={openDeleteAccount}
        />
        <MenuEntry small textKey="label_signOut" text="Sign Out" onPress={() => dispatch(logout())} />
      </View>
    </ScrollView>
  );
}

/**
 * The padding belongs to the content and not to the scroll view itself, so it scrolls along with
 * the entries. `names` takes the width that the picture leaves, which makes a long username wrap
 * to its second line instead of running out of the row. In `name`, the size and line height come
 * after the spread font style, so they win over any values in it.
 */
const styles = StyleSheet.create({
  menu: { flex: 1 },
  content: { paddingHorizontal: space.page, paddingBottom: space.page },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.l, paddingVertical: space.page },
  names: { flex: 1 },
  name: { ...fontWeightBold(), fontSize: 22, lineHeight: 28, color: colors.white },
  handle: { fontSize: 12, lineHeight: 18 },
  settings: {
    marginTop: space.m,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderTopColor: colors.lightestPurple,
  },
});
