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

/** The app's text: every one starts from the theme's face and colour. */
export function Text({ style, ...rest }: TextProps) {
  return <PlatformText maxFontSizeMultiplier={MAX_FONT_SCALE} {...rest} style={[styles.text, style]} />;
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
});
