import type { ReactNode } from 'react';
import {
  type ImageRequireSource,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { DebouncedButton } from './DebouncedButton';
import { PlatformImage } from './PlatformImage';
import { TurningArc } from './Spinner';

interface Props {
  /** Shown if there is no translation. */
  label: string;
  translationKey?: string;
  look?: keyof typeof looks;
  size?: keyof typeof sizes;
  shortCooldown?: boolean;
  cooldown?: number;
  disabled?: boolean;
  loading?: boolean;
  onPress?: () => void;
  /** For screen readers, if the label alone doesn't say what the button does. */
  accessibilityLabel?: string;
  icon?: ImageRequireSource;
  children?: ReactNode;
  /** Set no fixed height, because the button grows with the phone's font size. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The app's standard button. */
export function PillButton({
  label,
  translationKey,
  look = 'quiet',
  size = 'medium',
  shortCooldown,
  cooldown,
  disabled = false,
  loading = false,
  onPress,
  accessibilityLabel,
  icon,
  children,
  style,
  textStyle,
}: Props) {
  const isBlocked = disabled || loading;
  // Only wide buttons have enough space for the label and the spinner.
  const hidesLabel = loading && size !== 'large' && size !== 'footer';
  const name = hidesLabel && translationKey ? t(translationKey, label) : label;
  const contentColor = look === 'zuq' ? colors.black : disabled ? colors.inactive : colors.white;
  return (
    <DebouncedButton
      shortCooldown={shortCooldown}
      cooldown={cooldown}
      disabled={isBlocked}
      accessibilityState={{ disabled: isBlocked, busy: loading }}
      accessibilityLabel={accessibilityLabel ?? (hidesLabel ? name : undefined)}
      hitSlop={hitSlops[size]}
      onPress={() => onPress?.()}
      style={[styles.button, sizes[size], looks[look], disabled && styles.disabled, style]}
    >
      {icon !== undefined && <PlatformImage source={icon} contentFit="contain" style={styles.icon} />}
      {!hidesLabel && (
        <TranslatedText
          translationKey={translationKey}
          multiline
          style={[styles.label, labels[size], { color: contentColor }, textStyle]}
        >
          {label}
        </TranslatedText>
      )}
      {loading && <TurningArc size={16} color={contentColor} />}
      {children}
    </DebouncedButton>
  );
}

interface LabelProps extends Pick<Props, 'label' | 'translationKey' | 'look' | 'children' | 'textStyle'> {
  style?: StyleProp<ViewStyle>;
}

/** Looks like a small `PillButton`, but can't be pressed. For tiles and rows that are buttons themselves. */
export function PillLabel({ label, translationKey, look = 'quiet', children, style, textStyle }: LabelProps) {
  return (
    <View style={[styles.button, sizes.small, looks[look], style]}>
      <TranslatedText translationKey={translationKey} style={[styles.label, labels.small, textStyle]}>
        {label}
      </TranslatedText>
      {children}
    </View>
  );
}

const looks = StyleSheet.create({
  quiet: { backgroundColor: colors.lightPurple },
  /** For buttons on a `Panel`, where `quiet` ones would hardly be visible. */
  quietOnPanel: { backgroundColor: colors.lightestPurple },
  primary: { backgroundColor: colors.darkPink },
  success: { backgroundColor: colors.darkGreen },
  reward: { backgroundColor: colors.positive70 },
  outline: { borderWidth: 1, borderColor: colors.white },
  twitch: { backgroundColor: colors.twitchBrightPurple },
  zuq: { backgroundColor: colors.zuqPrimary },
});

const sizes = StyleSheet.create({
  small: { minHeight: 26, paddingHorizontal: space.m },
  medium: { minHeight: 40, paddingHorizontal: space.page },
  footer: { minHeight: 40, paddingHorizontal: 15 },
  large: { minHeight: 44, paddingHorizontal: 15 },
});

/** Enlarges the touch area of smaller buttons to a height of at least 44 points. */
const hitSlops = {
  small: { top: 9, bottom: 9, left: space.s, right: space.s },
  medium: { top: 2, bottom: 2 },
  footer: { top: 2, bottom: 2 },
  large: undefined,
};

const wideLabel = { ...fontNumberBold(), fontSize: 12 };

const labels = StyleSheet.create({
  small: { ...fontWeightBold(), fontSize: 11, lineHeight: 16 },
  medium: {},
  footer: wideLabel,
  large: wideLabel,
});

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingVertical: space.xs,
    borderRadius: corner.round,
  },
  disabled: { borderColor: colors.midPurple, backgroundColor: colors.midPurple },
  icon: { width: 18, height: 18, tintColor: colors.darkPink },
  label: { ...texts.button, flexShrink: 1, textAlign: 'center' },
});
