import {
  TextInput as PlatformInput,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
} from 'react-native';
import { MAX_FONT_SCALE } from './Text';

/** What a ref to a text field gives. */
export type TextInputHandle = TextInputInstance;

/** The app's text field: its keyboard is dark like everything else. */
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
    // Android's own would cut the text in a low field.
    padding: 0,
    // The browser would draw a ring around the field in use.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
