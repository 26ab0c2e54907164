import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface Props {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * An invisible button for something that other users do with a gesture. Only screen readers and keyboards can press it.
 */
export const ScreenReaderButton = ({ label, onPress, style }: Props) => (
  <Pressable
    role="button"
    accessibilityLabel={label}
    onPress={onPress}
    // Otherwise, VoiceOver would press the view behind this button.
    onAccessibilityTap={onPress}
    style={[styles.button, style]}
  />
);

const styles = StyleSheet.create({
  // Not smaller, because TalkBack skips tiny views.
  button: { position: 'absolute', width: 44, height: 44, pointerEvents: 'none' },
});
