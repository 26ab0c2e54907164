import {
  Platform,
  Text as PlatformText,
  StyleSheet,
  type TextProps,
  useWindowDimensions,
} from 'react-native';
import { colors } from './colors';
import { fontWeightRegular } from './fonts';

/** How far texts follow the phone's letter size: beyond this, words would leave their buttons and rows. */
export const MAX_FONT_SCALE = 1.3;

/** By how much the phone's letter size makes texts larger: for boxes whose size must follow them. */
export function useFontScale(): number {
  return Math.min(useWindowDimensions().fontScale, MAX_FONT_SCALE);
}

/** Lines of similar length. Browsers have a style for it instead. */
const BALANCED = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' } as const;

/**
 * The app's text: every one starts from the theme's face and color. Centered texts are balanced, or their last line
 * could be a single word.
 */
export function Text({ style, ...rest }: TextProps) {
  const isCentered = StyleSheet.flatten(style)?.textAlign === 'center';
  return (
    <PlatformText
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      {...(isCentered && BALANCED)}
      {...rest}
      style={[styles.text, isCentered && styles.centered, style]}
    />
  );
}

/** For what is printed on a card or in the small pills on it: it keeps its size, as the picture does. */
export function PrintedText(props: TextProps) {
  return <Text allowFontScaling={false} {...props} />;
}

const styles = StyleSheet.create({
  text: {
    ...fontWeightRegular(),
    color: colors.inactive,
    // Android adds room for the font's tallest signs, and texts would stand off the middle of their boxes.
    ...(Platform.OS === 'android' && { includeFontPadding: false }),
    // The layout is left-to-right in every language, but browsers align Arabic to the right. Not on phones: there, a
    // nested text would change the alignment of the text around it.
    ...(Platform.OS === 'web' && { textAlign: 'left' }),
  },
  centered: {
    textAlign: 'center',
    // `textWrap` would also undo the `nowrap` of texts on one line.
    ...(Platform.OS === 'web' && { textWrapStyle: 'balance' }),
  },
});
