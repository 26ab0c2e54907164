import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

/** Holds the main buttons of a page, one above the other. Place it below the page's scrolling content. */
export function Footer({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.footer, { paddingBottom: space.m + bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  footer: {
    gap: space.s,
    paddingHorizontal: space.page,
    paddingTop: space.m,
    borderTopWidth: 2,
    borderTopColor: colors.midPurple,
  },
});
