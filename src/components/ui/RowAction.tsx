/*
 * Draws a pink, rounded label with optional content after it, such as an icon. It has no press
 * handler, so the row around it must handle the press.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  label: string;
  translationKey?: string;
  children?: ReactNode;
}

/** Looks like a button, and says what happens when the user presses the row that contains it. */
export const RowAction = ({ label, translationKey, children }: Props) => (
  <View style={styles.action}>
    <TranslatedText translationKey={translationKey} style={styles.text}>
      {label}
    </TranslatedText>
    {children}
  </View>
);

/**
 * The line height of 18 leaves 6 points above and below the text in the minimum height of 30.
 * Taller content makes the box grow.
 */
const styles = StyleSheet.create({
  action: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderRadius: corner.round,
    backgroundColor: colors.darkPink,
  },
  text: {
    ...fontWeightBlack(),
    fontSize: 12,
    lineHeight: 18,
    color: colors.white,
    textTransform: 'uppercase',
  },
});
