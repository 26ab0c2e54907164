import successAnimation from '@assets/animations/complete.json';
import loadingAnimation from '@assets/animations/loading.json';
import type { ReactElement, Ref, RefObject } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontWeightMedium } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { TextInput, type TextInputHandle } from '@/theme/TextInput';

/** What a field asks for decides its keyboard and what the phone offers to fill in. */
const purposes = {
  email: { keyboardType: 'email-address', inputMode: 'email', autoComplete: 'email' },
  /** The address that one signs in with; password managers look for it under this name. */
  account: { keyboardType: 'email-address', inputMode: 'email', autoComplete: 'username' },
  username: { autoComplete: 'username' },
  password: { secureTextEntry: true, autoComplete: 'current-password' },
  newPassword: {
    secureTextEntry: true,
    autoComplete: 'new-password',
    passwordRules: 'minlength: 7; required: digit;',
  },
  code: { keyboardType: 'number-pad', inputMode: 'numeric', autoComplete: 'one-time-code' },
  other: { autoComplete: 'off' },
} as const satisfies Record<string, TextInputProps>;

interface Props extends Omit<TextInputProps, 'style' | 'editable'> {
  purpose?: keyof typeof purposes;
  /** The field that the keyboard's "next" leads to. Without one the key is "go". */
  next?: RefObject<TextInputHandle | null>;
  /** An icon, or a unit such as "$", before the value. */
  before?: ReactElement;
  disabled?: boolean;
  showLoading?: boolean;
  showSuccess?: boolean;
  /** Of the box around the field. */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<TextInputHandle>;
}

/** The app's text field in a form: a round box with a placeholder in place of a label. */
export function TextField({
  purpose = 'other',
  next,
  before,
  disabled = false,
  showLoading = false,
  showSuccess = false,
  style,
  ref,
  ...field
}: Props) {
  const follow = next
    ? ({
        returnKeyType: 'next',
        submitBehavior: 'submit',
        onSubmitEditing: () => next.current?.focus(),
      } as const)
    : ({ returnKeyType: 'go' } as const);

  return (
    <View style={[disabled && styles.disabled, style]}>
      <TextInput
        ref={ref}
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        placeholderTextColor={colors.inactive70}
        accessibilityLabel={field.placeholder}
        {...purposes[purpose]}
        {...follow}
        {...field}
        editable={!disabled}
        style={[styles.field, before && styles.behindMark, (showLoading || showSuccess) && styles.besideSign]}
      />
      {before && <View style={[styles.end, styles.mark]}>{before}</View>}
      {showLoading && (
        <VectorAnimation source={loadingAnimation} loop speed={2.5} style={[styles.end, styles.sign]} />
      )}
      {showSuccess && (
        <VectorAnimation source={successAnimation} speed={0.75} style={[styles.end, styles.sign]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disabled: { opacity: 0.75 },
  field: {
    ...fontWeightMedium(),
    height: 50,
    borderRadius: corner.round,
    paddingHorizontal: space.page,
    backgroundColor: colors.darkestPurple,
    color: colors.white,
    fontSize: 13,
  },
  behindMark: { paddingLeft: 46 },
  besideSign: { paddingRight: 46 },
  // In the middle of the field's round end; nearer to the corner it would stick out.
  end: { position: 'absolute', top: 11, width: 28, height: 28, pointerEvents: 'none' },
  mark: { left: 11, alignItems: 'center', justifyContent: 'center' },
  sign: { right: 11 },
});
