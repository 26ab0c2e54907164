import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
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
  children: ReactNode;
}

/** A form at the foot of the screen, near the thumb, over the cards. */
export function AuthFrame({ onBack, banner, children }: Props) {
  const insets = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <AuthBackground />
      <FormScroll
        contentStyle={[styles.form, { paddingTop: insets.top + 60, paddingBottom: insets.bottom + 20 }]}
      >
        {children}
      </FormScroll>
      <View style={[styles.top, { top: insets.top + 10 }]}>
        {onBack && <BackCircle onPress={onBack} style={styles.back} />}
        {banner}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  form: { justifyContent: 'flex-end', gap: 12, paddingHorizontal: 20 },
  top: { position: 'absolute', left: 0, right: 0, gap: 10, pointerEvents: 'box-none' },
  back: { alignSelf: 'flex-start', marginLeft: 20 },
});
