import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { Panel } from '@/components/ui/Panel';
import { space, texts } from '@/theme/scale';
import { Text, useFontScale } from '@/theme/Text';

export const SLIDE_HEIGHT = 174;

interface Props {
  title: string;
  picture: ReactNode;
  onPress: () => void;
  /** Over the title. */
  badge?: ReactNode;
  /** Under the title. */
  children: ReactNode;
}

/** A picture and what there is to tell of it. The whole slide is the button. */
export function EventSlide({ title, picture, onPress, badge, children }: Props) {
  return (
    <DebouncedButton onPress={onPress}>
      <Panel style={styles.slide}>
        <View style={styles.picture}>{picture}</View>
        <View style={[styles.words, { flexBasis: 114 * useFontScale() }]}>
          {badge}
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {children}
        </View>
      </Panel>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  slide: {
    height: SLIDE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.s,
  },
  // On a small phone, or with large letters, the words need the room more.
  picture: { width: 90, minWidth: 48, flexShrink: 100 },
  words: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-start', gap: space.s },
  title: { ...texts.name, maxWidth: '100%' },
});
