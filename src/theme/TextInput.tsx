import {
  TextInput as PlatformInput,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
} from 'react-native';
import { MAX_FONT_SCALE } from './Text';

export type TextInputHandle = TextInputInstance;

/** Use this instead of React Native's `TextInput`. On iPhones, its keyboard is dark, like the rest of the app. */
export function TextInput({ style, ...rest }: TextInputProps & { ref?: React.Ref<TextInputHandle> }) {
  return (
    <PlatformInput
      keyboardAppearance="dark"
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      {...rest}
      style={[styles.field, style]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    // Android's default padding would cut off the text in small fields.
    padding: 0,
    outlineStyle: 'solid',
    // Hide the browser's focus ring.
    outlineWidth: 0,
  },
});
