import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { Panel } from '@/components/ui/Panel';
import { space, texts } from '@/theme/scale';
import { Text, useFontScale } from '@/theme/Text';

export const SLIDE_HEIGHT = 174;

interface Props {
  title: string;
  image: ReactNode;
  onPress: () => void;
  badge?: ReactNode;
  children: ReactNode;
}

export function EventSlide({ title, image, onPress, badge, children }: Props) {
  return (
    <DebouncedButton onPress={onPress}>
      <Panel style={styles.slide}>
        <View style={styles.image}>{image}</View>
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
  // On small phones, or with a large font size, the image shrinks to leave room for the text.
  image: { width: 90, minWidth: 48, flexShrink: 100 },
  words: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-start', gap: space.s },
  title: { ...texts.name, maxWidth: '100%' },
});
