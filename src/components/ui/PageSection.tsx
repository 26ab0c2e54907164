import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { DebouncedButton } from './DebouncedButton';
import { SectionTitle } from './SectionTitle';

interface Props {
  /** Shown in capitals. */
  title: string;
  titleTranslationKey?: string;
  /** At the heading's right end, such as a flag. */
  mark?: ReactNode;
  /** A press on the heading. */
  onPress?: () => void;
  /** The content reaches from side to side of the screen, as carousels do. */
  isWide?: boolean;
  children: ReactNode;
}

/** A part of a page that has several: its heading, and what stands under it. */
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
