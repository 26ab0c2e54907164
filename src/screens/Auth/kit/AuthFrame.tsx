import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type EntryOrExitLayoutType } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/theme/colors';
import { AuthBackground } from './AuthBackground';
import { BackCircle } from './BackCircle';
import { FormScroll } from './FormScroll';

interface Props {
  /** The round button at the top left; without it there is none. */
  onBack?: () => void;
  /** Stays under the round button while the form scrolls. */
  banner?: ReactNode;
  /** How the form as a whole comes in, around the entrances of its blocks. */
  entering?: EntryOrExitLayoutType;
  children: ReactNode;
}

/** A form at the foot of the screen, near the thumb. However long it is, the cards end where it begins. */
export function AuthFrame({ onBack, banner, entering, children }: Props) {
  const insets = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <AuthBackground />
      <FormScroll contentStyle={[styles.content, { paddingTop: insets.top + 60 }]}>
        <Animated.View entering={entering} style={[styles.form, { paddingBottom: insets.bottom + 20 }]}>
          <LinearGradient colors={[colors.transparent, colors.darkerPurple]} style={styles.fade} />
          {children}
        </Animated.View>
      </FormScroll>
      <View style={[styles.top, { top: insets.top + 10 }]}>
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
  form: { gap: 12, paddingHorizontal: 20, backgroundColor: colors.darkerPurple },
  fade: { position: 'absolute', top: -FADE, left: 0, right: 0, height: FADE, pointerEvents: 'none' },
  top: { position: 'absolute', left: 0, right: 0, gap: 10, pointerEvents: 'box-none' },
  back: { alignSelf: 'flex-start', marginLeft: 20 },
});
