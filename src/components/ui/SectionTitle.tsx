/*
 * Shows a section's heading, with optional small text below it and optional content beside it. The
 * heading has the role that lets screen readers announce it as one.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightMedium } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  title?: string;
  titleTranslationKey?: string;
  /** A line of small text under the title. */
  label?: string;
  /**
   * Renders nothing at all, so the `children` disappear together with the title.
   */
  hidden?: boolean;
  /**
   * Placed at the end of the row, for example a button. The words take up the remaining width.
   */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

export function SectionTitle({
  title = '',
  titleTranslationKey,
  label = '',
  hidden = false,
  children,
  style,
  titleStyle,
}: Props) {
  if (hidden) return null;
  return (
    <View style={[styles.row, style]}>
      <View style={styles.words}>
        <TranslatedText
          role="heading"
          translationKey={titleTranslationKey}
          multiline
          style={[styles.title, titleStyle]}
        >
          {title}
        </TranslatedText>
        {label !== '' && <TranslatedText style={styles.label}>{label}</TranslatedText>}
      </View>
      {children}
    </View>
  );
}

/**
 * `titleStyle` is applied after `title`, and `style` after `row`, so callers can override single
 * values.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { flex: 1 },
  title: texts.section,
  label: { ...fontWeightMedium(), fontSize: 12, color: colors.inactive },
});
