import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { DebouncedButton } from './DebouncedButton';
import { SectionTitle } from './SectionTitle';

interface Props {
  title: string;
  titleTranslationKey?: string;
  /** Shown at the right end of the heading, such as a flag. */
  mark?: ReactNode;
  /** Called when the user presses the heading. */
  onPress?: () => void;
  /** Lets the content reach from edge to edge of the screen, for example for a carousel. */
  isWide?: boolean;
  children: ReactNode;
}

export function PageSection({ title, titleTranslationKey, mark, onPress, isWide = false, children }: Props) {
  const heading = (
    <SectionTitle
      title={title}
      titleTranslationKey={titleTranslationKey}
      style={styles.heading}
      titleStyle={styles.title}
    >
      {mark}
    </SectionTitle>
  );
  const name = titleTranslationKey ? t(titleTranslationKey, title) : title;
  return (
    <View>
      {onPress ? (
        <DebouncedButton accessibilityLabel={name} onPress={onPress}>
          {heading}
        </DebouncedButton>
      ) : (
        heading
      )}
      <View style={!isWide && styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { paddingBottom: space.m, paddingHorizontal: space.page },
  title: { textTransform: 'uppercase' },
  content: { paddingHorizontal: space.page },
});
