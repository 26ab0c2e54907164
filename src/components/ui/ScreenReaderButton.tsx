import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface Props {
  label: string;
  onPress: () => void;
  /** Its place in what it belongs to. */
  style?: StyleProp<ViewStyle>;
}

/** For what others do with a swipe: only screen readers and keyboards find it, and touches go through. */
export const ScreenReaderButton = ({ label, onPress, style }: Props) => (
  <Pressable
    role="button"
    accessibilityLabel={label}
    onPress={onPress}
    // VoiceOver would otherwise touch what lies beneath.
    onAccessibilityTap={onPress}
    style={[styles.button, style]}
  />
);

const styles = StyleSheet.create({
  // TalkBack passes over what is tiny.
  button: { position: 'absolute', width: 44, height: 44, pointerEvents: 'none' },
});
