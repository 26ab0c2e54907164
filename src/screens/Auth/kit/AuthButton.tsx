/*
 * Draws a rounded button whose look comes from its `type`, with a translated label and an optional
 * spinner. `disabled` and `loading` both block presses, but only `disabled` changes the colours.
 * The button has no state, so the caller must raise and lower `loading` around its request.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { TurningArc } from '@/components/ui/Spinner';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';

type ButtonType =
  'primary' | 'primary-block' | 'secondary' | 'secondary-block' | 'twitch' | 'zuq' | 'bordered';

interface Props {
  /** Also what shows when the key has no translation. */
  label: string;
  translationKey?: string;
  translate?: boolean;
  type?: ButtonType;
  /** Greys the button; it takes no presses. */
  disabled?: boolean;
  /** Shows a spinner after the label; takes no presses either, but keeps the colours. */
  loading?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Applied last to the label, so it overrides the colours set for `disabled` and `type`.
   */
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** The round button of everything around accounts. */
export function AuthButton({
  label,
  translationKey,
  translate = true,
  type = 'secondary',
  disabled = false,
  loading = false,
  onPress,
  style,
  textStyle,
  testID,
}: Props) {
  // Later styles win: a disabled `primary` button gets `midPurple` over its green background and
  // border, and the caller's `style` can override both.
  return (
    <DebouncedButton
      disabled={disabled || loading}
      accessibilityState={{ disabled: disabled || loading, busy: loading }}
      onPress={onPress}
      testID={testID}
      style={[styles.button, looks[type], disabled && styles.disabled, style]}
    >
      <TranslatedText
        translationKey={translationKey}
        translate={translate}
        style={[styles.label, disabled && styles.disabledLabel, type === 'zuq' && styles.zuqLabel, textStyle]}
      >
        {label}
      </TranslatedText>
      {loading && <TurningArc size={16} color={colors.white} />}
    </DebouncedButton>
  );
}

/**
 * The `Record` makes the compiler demand a look for each `ButtonType`. `primary` and `secondary`
 * differ from their block variants only in a border of the same colour.
 */
const looks = StyleSheet.create<Record<ButtonType, ViewStyle>>({
  primary: { backgroundColor: colors.darkGreen, borderWidth: 1, borderColor: colors.darkGreen },
  'primary-block': { backgroundColor: colors.darkGreen },
  secondary: { backgroundColor: colors.darkPink, borderWidth: 1, borderColor: colors.darkPink },
  'secondary-block': { backgroundColor: colors.darkPink },
  twitch: { backgroundColor: colors.twitchBrightPurple },
  zuq: { backgroundColor: colors.zuqPrimary },
  bordered: { backgroundColor: colors.transparent, borderWidth: 1, borderColor: colors.white },
});

/**
 * The radius is half the height, which rounds the ends fully; a change to one needs a change to
 * the other. `flexShrink` lets a long label narrow so that the spinner keeps its room.
 */
const styles = StyleSheet.create({
  button: {
    height: 44,
    borderRadius: 22,
    paddingHorizontal: 15,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
  disabled: { backgroundColor: colors.midPurple, borderColor: colors.midPurple },
  label: { ...fontNumberBold(), flexShrink: 1, color: colors.white, fontSize: 12, textAlign: 'center' },
  disabledLabel: { color: colors.inactive },
  zuqLabel: { color: colors.black },
});
