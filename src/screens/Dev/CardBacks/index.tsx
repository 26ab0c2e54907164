import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import type { Card } from '@/data/records';
import { CardBack, chooseCardBack } from '@/screens/Collection/shared';
import { fetchCardBacks } from '../PictureBook/fetchPictureBook';
import { Pages } from '../PictureBook/Pages';
import { withLongNames, withoutStory } from './states';

/** As wide as cards are on phones of 390 and of 320 points. */
const LARGE = 347;
const SMALL = 262;

/** Every tab of a card's back. */
const Tabs = ({ card, width }: { card: Card; width: number }) =>
  chooseCardBack(card)?.tabs.map(({ label }, place) => (
    <CardBack key={label} card={card} width={width} initialTab={place} />
  ));

function entriesOf(cards: Card[]) {
  const examples = new Map<string, Card>();
  for (const card of cards) {
    const { name = '' } = chooseCardBack(card) ?? {};
    // Players have the most to tell.
    const isBetter = card.cardTemplate?.player && !examples.get(name)?.cardTemplate?.player;
    if (name && (isBetter || !examples.has(name))) examples.set(name, card);
  }
  return [...examples].map(([title, card]) => ({
    title,
    content: (
      <View style={styles.row}>
        <Tabs card={card} width={LARGE} />
        <Tabs card={withLongNames(card)} width={SMALL} />
        <Tabs card={withoutStory(card)} width={SMALL} />
      </View>
    ),
  }));
}

/** Every back that a card can have: all panes, then the same with long names, then with hardly any. */
export default function CardBacks() {
  const { data, error, isLoading, refetch } = useQuery({ queryKey: ['cardBacks'], queryFn: fetchCardBacks });
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(cards) => <Pages entries={entriesOf(cards)} />}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 } });
