/*
 * Keeps a page's footer above the system's bottom inset and draws a gradient over the content just
 * above it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

export function PageFooter({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { paddingBottom: bottom + space.page }]}>
      <LinearGradient colors={[colors.transparent, colors.darkPurple]} style={styles.fade} />
      {children}
    </View>
  );
}

/**
 * Used for both the offset and the height, so the gradient ends exactly where the footer begins.
 * It must be defined before `styles`, which reads it while the module loads.
 */
const FADE = 28;

const styles = StyleSheet.create({
  footer: { paddingTop: space.s, paddingHorizontal: space.page },
  fade: { position: 'absolute', top: -FADE, left: 0, right: 0, height: FADE, pointerEvents: 'none' },
});
