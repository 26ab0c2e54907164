import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  title: string;
  titleTranslationKey?: string;
  /** At the right end, such as a button that leads on. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The name of a tab or page, on the same line in each. */
export function PageTitle({ title, titleTranslationKey, children, style }: Props) {
  return (
    <View style={[styles.row, style]}>
      <TranslatedText translationKey={titleTranslationKey} role="heading" multiline style={styles.title}>
        {title}
      </TranslatedText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // With large letters on a small phone the button goes below the title.
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    gap: space.m,
    // As high as a button, which may come later or never.
    minHeight: 40,
    marginHorizontal: space.page,
    marginVertical: space.m,
  },
  title: { ...texts.title, flexShrink: 1 },
});
