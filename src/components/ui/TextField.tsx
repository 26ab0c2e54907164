/*
 * A text input in the app's style, with an optional element at its left end and a loading or
 * success animation at its right. `purpose` picks a set of keyboard, autofill and security props
 * from a table, and `next` decides what the return key does. Props are applied in layers, and
 * later ones win: general defaults, purpose, return key, then the caller's own. `editable` and the
 * inner style come last, so the caller can't replace them.
 */
import successAnimation from '@assets/animations/complete.json';
import loadingAnimation from '@assets/animations/loading.json';
import type { ReactElement, Ref, RefObject } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontWeightMedium } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { TextInput, type TextInputHandle } from '@/theme/TextInput';

/**
 * `satisfies` checks the entries against the input's props but keeps the literal keys, so
 * `purpose` accepts only the names listed here.
 */
const purposes = {
  email: { keyboardType: 'email-address', inputMode: 'email', autoComplete: 'email' },
  /** The email address that the user signs in with. Marked as `username`, so that password managers fill it in. */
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

/**
 * `editable` is left out because `disabled` determines it.
 */
interface Props extends Omit<TextInputProps, 'style' | 'editable'> {
  purpose?: keyof typeof purposes;
  /** Gets the focus when the user presses "Next" on the keyboard. Without it, that key says "Go". */
  next?: RefObject<TextInputHandle | null>;
  before?: ReactElement;
  disabled?: boolean;
  showLoading?: boolean;
  /**
   * Drawn in the same place as the loading animation, so the two would overlap if both were set.
   */
  showSuccess?: boolean;
  /** Style of the box around the field. */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<TextInputHandle>;
}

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
  // The `submit` behavior doesn't blur the field, so the focus can move straight on without the
  // keyboard closing in between. A caller's own `onSubmitEditing` is spread later and would
  // replace this step.
  const returnKey = next
    ? ({
        returnKeyType: 'next',
        submitBehavior: 'submit',
        // The ref is read at the time of the press, since the next field may not be mounted yet
        // while this one renders.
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
        {...returnKey}
        {...field}
        editable={!disabled}
        style={[
          styles.field,
          before && styles.afterIcon,
          (showLoading || showSuccess) && styles.beforeStatus,
        ]}
      />
      {before && <View style={[styles.end, styles.icon]}>{before}</View>}
      {showLoading && (
        <VectorAnimation source={loadingAnimation} loop speed={2.5} style={[styles.end, styles.status]} />
      )}
      {showSuccess && (
        <VectorAnimation source={successAnimation} speed={0.75} style={[styles.end, styles.status]} />
      )}
    </View>
  );
}

/**
 * The boxes at both ends are centered in the field: 11 above, 28 high, 11 below, 50 in total. The
 * padding of 46 clears the 39 that such a box reaches inwards and leaves a gap of 7. They take no
 * pointer events, so a tap on them reaches the input.
 */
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
  afterIcon: { paddingLeft: 46 },
  beforeStatus: { paddingRight: 46 },
  end: { position: 'absolute', top: 11, width: 28, height: 28, pointerEvents: 'none' },
  icon: { left: 11, alignItems: 'center', justifyContent: 'center' },
  status: { right: 11 },
});
