/*
 * Shows the points that a new item adds, fading in when the item is the current one.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { isNew, type RevealedItem } from '@/components/reveal/items';
import { pointsEntrance } from '@/components/reveal/motion';
import { pointsOf } from '@/data/format/points';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  item: RevealedItem;
  isCurrent: boolean;
}

/**
 * The text is empty for owned or waiting items, but the line keeps its height of 34, so the title
 * below doesn't move.
 */
export function ScoreGain({ item, isCurrent }: Props) {
  return (
    <Animated.View style={[styles.line, isCurrent && pointsEntrance]}>
      <Text style={styles.text}>{isCurrent && isNew(item) ? `+${pointsOf(item)}` : ''}</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  line: { height: 34, justifyContent: 'center' },
  text: texts.title,
});
