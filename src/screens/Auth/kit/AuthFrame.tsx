import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackCircle } from '@/components/ui/BackCircle';
import type { fadeIn } from '@/components/ui/entrances';
import { FormScroll } from '@/components/ui/FormScroll';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { AuthBackground } from './AuthBackground';

interface Props {
  onBack?: () => void;
  /** Stays below the back button while the form scrolls. */
  banner?: ReactNode;
  /** Animates the form as a whole, in addition to the entrances of its blocks. */
  entrance?: ReturnType<typeof fadeIn>;
  children: ReactNode;
}

/** A form at the bottom of the screen, within reach of the thumb. The background fades out where the form begins. */
export function AuthFrame({ onBack, banner, entrance, children }: Props) {
  const insets = useSafeAreaInsets();
  const [topHeight, setTopHeight] = useState(0);
  const top = insets.top + space.s;
  return (
    <View style={styles.screen}>
      <AuthBackground />
      <FormScroll contentStyle={[styles.content, { paddingTop: top + topHeight + space.m }]}>
        <Animated.View style={[styles.form, { paddingBottom: insets.bottom + space.page }, entrance]}>
          <LinearGradient colors={[colors.transparent, colors.lightPurple]} style={styles.fade} />
          {children}
        </Animated.View>
      </FormScroll>
      <View
        onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}
        style={[styles.top, { top }]}
      >
        {onBack && <BackCircle onPress={onBack} style={styles.back} />}
        {banner}
      </View>
    </View>
  );
}

const FADE = 160;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  content: { justifyContent: 'flex-end' },
  form: { gap: space.m, paddingHorizontal: space.page, backgroundColor: colors.lightPurple },
  fade: { position: 'absolute', top: -FADE, left: 0, right: 0, height: FADE, pointerEvents: 'none' },
  top: { position: 'absolute', left: 0, right: 0, gap: space.s, pointerEvents: 'box-none' },
  back: { alignSelf: 'flex-start', marginLeft: space.page },
});
