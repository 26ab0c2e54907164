import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  title: string;
  titleTranslationKey?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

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
    // On a small phone with a large font size, a button beside the title moves below it.
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    gap: space.m,
    // As high as a button, so that the page doesn't shift if one appears later.
    minHeight: 40,
    marginHorizontal: space.page,
    marginVertical: space.m,
  },
  title: { ...texts.title, flexShrink: 1 },
});
