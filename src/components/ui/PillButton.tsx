import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type ImageRequireSource,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { DebouncedButton } from './DebouncedButton';
import { PlatformImage } from './PlatformImage';

interface Props {
  /** The English text. */
  label: string;
  translationKey?: string;
  /** Tells a screen reader more than the label does, such as what is claimed. */
  accessibilityLabel?: string;
  /** What the screen is there for. */
  primary?: boolean;
  disabled?: boolean;
  /** Shows a spinner in place of the label, and takes no presses meanwhile. */
  loading?: boolean;
  onPress?: () => void;
  /** Before the label. */
  icon?: ImageRequireSource;
  /** Behind the label, such as a price. */
  children?: ReactNode;
  /** Gives the button its place, and where needed another height or colour. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The app's button: a word or two on a ground with round ends. */
export function PillButton({
  label,
  translationKey,
  accessibilityLabel,
  primary = false,
  disabled = false,
  loading = false,
  onPress,
  icon,
  children,
  style,
  textStyle,
}: Props) {
  const isBlocked = disabled || loading;
  return (
    <DebouncedButton
      disabled={isBlocked}
      accessibilityState={{ disabled: isBlocked, busy: loading }}
      accessibilityLabel={
        accessibilityLabel ?? (loading ? (translationKey ? t(translationKey, label) : label) : undefined)
      }
      onPress={() => onPress?.()}
      style={[styles.button, primary && styles.primary, style]}
    >
      {icon !== undefined && <PlatformImage source={icon} contentFit="contain" style={styles.icon} />}
      {loading ? (
        <ActivityIndicator size="small" color={colors.white} />
      ) : (
        <TranslatedText translationKey={translationKey} style={[styles.label, textStyle]}>
          {label}
        </TranslatedText>
      )}
      {children}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 20,
    // Round ends at any height.
    borderRadius: 30,
    backgroundColor: colors.lightPurple,
  },
  primary: { backgroundColor: colors.darkPink },
  icon: { width: 18, height: 18, tintColor: colors.darkPink },
  label: { flexShrink: 1, color: colors.white, fontSize: 13, ...fontWeightBlack() },
});
