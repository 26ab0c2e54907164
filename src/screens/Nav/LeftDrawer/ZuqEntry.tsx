/*
 * Shows the drawer's row for Zuq ID: a plain row with the name when `username` is given, otherwise
 * a button that starts linking. A press dispatches `getOAuthUrl`, which gets `open` as its
 * callback for the URL and `zuqLinkFailed()` for failures. `zuqLoading` in the store disables and
 * dims the button, while a ref tells `open` whether the menu is still shown.
 */
import zuqIcon from '@assets/images/icons/zuq_icon.png';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useIsShown } from '@/navigation/navigator';
import { openLinkZuq } from '@/routes/auth';
import { getOAuthUrl, zuqLinkFailed } from '@/screens/Auth/shared';
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { entryTextStyles } from './MenuEntry';

export function ZuqEntry({ username }: { username?: string }) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ screens }) => screens.auth.Welcome.zuqLoading);
  const isShown = useIsShown();
  // `open` belongs to the render in which the button was pressed, so reading `isShown` there would
  // give the value from that time. The ref gives the current one.
  const isMenuOpen = useRef(isShown);
  // There is no dependency list, so the ref is updated after each render.
  useEffect(() => {
    isMenuOpen.current = isShown;
  });
  // Don't interrupt a user who has closed the menu while the URL was loading.
  const open = ({ url }: { url: string }) => {
    if (isMenuOpen.current) openLinkZuq(url);
  };

  const icon = (
    <View style={styles.square}>
      <PlatformImage source={zuqIcon} contentFit="contain" style={styles.icon} />
    </View>
  );

  // Only a missing name leads to the button: an empty one would still show the plain row.
  if (username !== undefined) {
    return (
      <View style={styles.entry}>
        {icon}
        <Text style={styles.username}>{username}</Text>
      </View>
    );
  }
  return (
    <DebouncedButton
      disabled={isLoading}
      onPress={() => dispatch(getOAuthUrl(open, 'zuq', zuqLinkFailed()))}
      style={[styles.entry, isLoading && styles.loading]}
    >
      {icon}
      <TranslatedText translationKey="settings_connectZuq" numberOfLines={2} style={styles.text}>
        Connect Zuq ID
      </TranslatedText>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 44 },
  loading: { opacity: 0.6 },
  square: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.badge,
    backgroundColor: colors.zuqPrimary,
  },
  icon: { width: 18, height: 18, tintColor: colors.darkPurple },
  text: { ...entryTextStyles.large, flex: 1 },
  username: { ...texts.heading, ...fontWeightExtraBold() },
});
