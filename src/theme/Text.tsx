import {
  Platform,
  Text as PlatformText,
  StyleSheet,
  type TextProps,
  useWindowDimensions,
} from 'react-native';
import { colors } from './colors';
import { fontWeightRegular } from './fonts';

/** Limits how much the phone's font size setting enlarges texts. Beyond this, some would no longer fit into buttons. */
export const MAX_FONT_SCALE = 1.3;

/** Returns how much the phone's font size setting enlarges texts. Use it for boxes that must grow with their text. */
export function useFontScale(): number {
  return Math.min(useWindowDimensions().fontScale, MAX_FONT_SCALE);
}

const BALANCED = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' } as const;
/** Makes a text's lines similarly long. Not with `textWrap`, which would also undo the `nowrap` of one-line texts. */
const balancedOnWeb: object = Platform.OS === 'web' ? { textWrapStyle: 'balance' } : {};

interface Props extends TextProps {
  /** Spreads the text more evenly over its lines. Centered texts are always balanced. */
  isBalanced?: boolean;
}

/** Use this instead of React Native's `Text`. It sets the app's font and color, and balances centered texts. */
export function Text({ style, isBalanced, ...rest }: Props) {
  const balances = isBalanced || StyleSheet.flatten(style)?.textAlign === 'center';
  return (
    <PlatformText
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      {...(balances && BALANCED)}
      {...rest}
      style={[styles.text, balances && styles.balanced, style]}
    />
  );
}

/** For texts in a fixed space, such as on cards or in pills. They ignore the phone's font size setting. */
export function PrintedText(props: TextProps) {
  return <Text allowFontScaling={false} {...props} />;
}

const styles = StyleSheet.create({
  text: {
    ...fontWeightRegular(),
    color: colors.inactive,
    // Otherwise, Android adds space above the text, and it isn't centered in its box.
    ...(Platform.OS === 'android' && { includeFontPadding: false }),
    // Otherwise, browsers would align Arabic to the right. Don't set this on phones: a nested text could change the
    // alignment of the text around it.
    ...(Platform.OS === 'web' && { textAlign: 'left' }),
  },
  balanced: balancedOnWeb,
});
