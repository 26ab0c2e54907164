import { Platform, Text as PlatformText, StyleSheet, type TextProps } from 'react-native';
import { colors } from './colors';
import { fontWeightRegular } from './fonts';

/** The app's text: every one starts from the theme's face and colour. */
export function Text({ style, ...rest }: TextProps) {
  return <PlatformText {...rest} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  text: {
    ...fontWeightRegular(),
    color: colors.inactive,
    // Android adds room for the font's tallest signs, and texts would stand off the middle of their boxes.
    ...(Platform.OS === 'android' && { includeFontPadding: false }),
  },
});
