import { Pressable, StyleSheet } from 'react-native';
import { fontWeightSemiBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import type { AppleButtonProps } from './AppleButton';

/** Replaces the native button, which browsers can't show. */
export function AppleButton({ onPress, style }: AppleButtonProps) {
  return (
    <Pressable role="button" onPress={onPress} style={[styles.button, style]}>
      <Text style={styles.label}>Sign in with Apple</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#000',
    borderRadius: 24,
    backgroundColor: '#fff',
  },
  label: { ...fontWeightSemiBold(), color: '#000', fontSize: 16 },
});
