/*
 * Confirms that two-factor authentication is on, and makes each way out lead past the setup. The
 * modal's close action and the back action share one function that dismisses all modals, so the
 * user doesn't return to the setup screen underneath.
 */
import checkIcon from '@assets/images/icons/full_check_circle_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { dismissAllModals, useBack, useCloseModal } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export default function TwoFactorAuthenticationSuccess() {
  const close = () => void dismissAllModals();
  useCloseModal(close);
  // Returning true reports the back action as handled, because `close` has already dealt with the
  // whole stack.
  useBack(() => {
    close();
    return true;
  });
  return (
    <View style={styles.screen}>
      <PlatformImage source={checkIcon} contentFit="contain" style={styles.icon} />
      <Text style={styles.text}>Two-Factor Authentication Successfully Enabled!</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.page },
  icon: { width: 60, height: 60, tintColor: colors.darkGreen },
  text: { ...texts.name, ...fontWeightBlack(), paddingHorizontal: 40, textAlign: 'center' },
});
