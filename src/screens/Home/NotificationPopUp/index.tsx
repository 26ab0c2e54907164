import { StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { fadeInUpward } from '@/components/ui/entrances';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { storage } from '@/platform/storage';
import { setNotifications } from '@/screens/Nav/shared';
import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightBold, fontWeightSemiBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { ANSWERED_KEY } from '../Home/usePushPermission';

/** Asks, once, for leave to send push messages. */
export default function NotificationPopUp({
  componentId,
}: ShownScreenProps<'nuvra.home.screens.NotificationPopUp'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();

  async function answer(isWanted: boolean) {
    await Promise.all([
      storage.setItem(ANSWERED_KEY, 'true'),
      storage.setItem('check:togglePermission', String(isWanted)),
    ]);
    dispatch(setNotifications(isWanted));
    dismissOverlay(componentId);
  }

  return (
    <Animated.View entering={FadeIn.duration(300).easing(Easing.ease)} style={styles.veil}>
      <Animated.View entering={fadeInUpward(200, 300)}>
        <View style={[styles.sheet, { paddingBottom: 20 + insets.bottom }]}>
          <Text style={styles.title}>Notification Permission</Text>
          <Text style={styles.message}>
            Would you like us to notify you if you receive a trade offer, a Zarn challenge or if one of your
            items sells on the market?
          </Text>
          <View style={styles.answers}>
            <DebouncedButton
              accessibilityLabel="No"
              onPress={() => answer(false)}
              style={[styles.button, styles.no]}
            >
              <Text style={styles.label}>No</Text>
            </DebouncedButton>
            <DebouncedButton
              accessibilityLabel="Yes"
              onPress={() => answer(true)}
              style={[styles.button, styles.yes]}
            >
              <Text style={styles.label}>Yes</Text>
            </DebouncedButton>
          </View>
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.transblack90 },
  sheet: { paddingTop: 20, paddingHorizontal: 20, backgroundColor: colors.darkPurple },
  title: { color: colors.white, fontSize: 20, textAlign: 'center', ...fontWeightBlack() },
  message: { marginVertical: 16, textAlign: 'center', ...fontWeightSemiBold() },
  answers: { flexDirection: 'row', gap: 10 },
  button: { height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  no: { flex: 2, backgroundColor: colors.lightPurple },
  yes: { flex: 3, backgroundColor: colors.darkPink },
  label: { color: colors.white, ...fontWeightBold() },
});
