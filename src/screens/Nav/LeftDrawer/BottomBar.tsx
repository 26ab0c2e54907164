/*
 * Draws the bar with two round icon links on the left and the support button on the right. The
 * links open web pages at configured addresses, while support is a screen of the app.
 */
import chatIcon from '@assets/images/icons/discord_icon.png';
import socialIcon from '@assets/images/icons/twitter_icon.png';
import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { CHAT_INVITE_URL, SOCIAL_URL } from '@/platform/config';
import { openWebPage } from '@/platform/webPages';
import { openSupport } from '@/routes/nav';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { t } from '@/translations/t';

/**
 * The inset of the device is added to the normal padding: with an inset of 34, the bottom padding
 * is `space.m` + 34, and with 0 it is just `space.m`.
 */
export function BottomBar() {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: space.m + bottom }]}>
      <PageButton label={t('label_socialNetwork', 'Social network')} icon={socialIcon} url={SOCIAL_URL} />
      <PageButton label={t('label_chatServer', 'Chat server')} icon={chatIcon} url={CHAT_INVITE_URL} />
      <View style={styles.spacer} />
      <PillButton label="SUPPORT" translationKey="button_support" onPress={openSupport} />
    </View>
  );
}

/**
 * The button shows an icon without text, so the label is the only name that a screen reader can
 * announce.
 */
function PageButton({ label, icon, url }: { label: string; icon: ImageRequireSource; url: string }) {
  return (
    <DebouncedButton
      accessibilityRole="link"
      accessibilityLabel={label}
      onPress={() => openWebPage(url)}
      style={styles.page}
    >
      <PlatformImage source={icon} contentFit="contain" style={styles.icon} />
    </DebouncedButton>
  );
}

/**
 * The spacer takes all the width left over, which pushes the support button to the right edge.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingTop: space.m,
    paddingHorizontal: space.page,
    backgroundColor: colors.darkerPurple,
  },
  page: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.lightPurple,
  },
  icon: { width: 18, height: 18, tintColor: colors.inactive },
  spacer: { flex: 1 },
});
