import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenReaderButton } from '@/components/ui/ScreenReaderButton';
import { t } from '@/translations/t';
import { SwipeCard } from './SwipeCard';

/** What a card of the deck is doing. */
export type CardPlace = 'leaving' | 'top' | 'coming';

interface Props<Item> {
  items: readonly Item[];
  /** The one on top; all have gone when it is the number of items. */
  index: number;
  /** A coming card is drawn unseen, so that it is complete when its turn comes. */
  renderItem: (item: Item, place: CardPlace) => ReactNode;
  /** Told the next index as soon as the top card has been thrown. */
  onSwiped: (nextIndex: number) => void;
}

const PLACES: CardPlace[] = ['leaving', 'top', 'coming'];

/** Cards one upon the other, swiped away in any direction. */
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
          <View aria-hidden={place !== 'top'} style={place === 'coming' && styles.unseen}>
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
  // Not quite nothing: the browser unpacks only those pictures that it draws.
  unseen: { opacity: 0.01 },
});
