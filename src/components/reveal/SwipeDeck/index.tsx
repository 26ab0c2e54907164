import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenReaderButton } from '@/components/ui/ScreenReaderButton';
import { t } from '@/translations/t';
import { SwipeCard } from './SwipeCard';

export type CardPlace = 'leaving' | 'top' | 'coming';

interface Props<Item> {
  items: readonly Item[];
  /** Index of the top card. It equals the number of items once all have been swiped away. */
  index: number;
  /** Also renders the next card, out of sight, so that it is ready in time. */
  renderItem: (item: Item, place: CardPlace) => ReactNode;
  /** Called with the next index as soon as the top card has been swiped. */
  onSwiped: (nextIndex: number) => void;
}

const PLACES: CardPlace[] = ['leaving', 'top', 'coming'];

export function SwipeDeck<Item>({ items, index, renderItem, onSwiped }: Props<Item>) {
  const shown = PLACES.flatMap((place, offset) => {
    const position = index + offset - 1;
    const item = items[position];
    return item === undefined ? [] : [{ item, place, position }];
  });
  return (
    <View style={styles.deck}>
      {shown.reverse().map(({ item, place, position }) => (
        <SwipeCard
          key={position}
          isTop={place === 'top'}
          isLeaving={place === 'leaving'}
          onSwiped={() => onSwiped(index + 1)}
        >
          <View aria-hidden={place !== 'top'} style={place === 'coming' && styles.hidden}>
            {renderItem(item, place)}
          </View>
        </SwipeCard>
      ))}
      {index < items.length && (
        <ScreenReaderButton label={t('button_nextItem', 'Next item')} onPress={() => onSwiped(index + 1)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  deck: { flex: 1, alignSelf: 'stretch' },
  // Not 0, since browsers only decode images that they render.
  hidden: { opacity: 0.01 },
});
