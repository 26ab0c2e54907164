import { TextInput as PlatformInput, type TextInputProps } from 'react-native';

/** What a ref to a text field gives. */
export type TextField = PlatformInput;

/** The app's text field: its keyboard is dark like everything else. */
export function TextInput(props: TextInputProps & { ref?: React.Ref<PlatformInput> }) {
  return <PlatformInput keyboardAppearance="dark" {...props} />;
}
