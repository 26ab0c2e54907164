import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import type { Card } from '@/data/records';
import { loadItemPieces } from '@/screens/Collection/shared';
import { fetchCardBacks } from '../PictureBook/fetchPictureBook';
import { Pages } from '../PictureBook/Pages';
import { withLongNames, withoutStory } from './states';

/** As wide as cards are on phones of 390 and of 320 points. */
const LARGE = 347;
const SMALL = 262;

const fetchAll = async () => ({ cards: await fetchCardBacks(), ...(await loadItemPieces()) });

function entriesOf({ cards, CardBack, chooseCardBack }: Awaited<ReturnType<typeof fetchAll>>) {
  const examples = new Map<string, Card>();
  for (const card of cards) {
    const { name = '' } = chooseCardBack(card) ?? {};
    // Players have the most to tell.
    const isBetter = card.cardTemplate?.player && !examples.get(name)?.cardTemplate?.player;
    if (name && (isBetter || !examples.has(name))) examples.set(name, card);
  }
  const tabs = (card: Card, width: number) =>
    chooseCardBack(card)?.tabs.map(({ label }, place) => (
      <CardBack key={`${label} ${width}`} card={card} width={width} initialTab={place} />
    ));
  return [...examples].map(([title, card]) => ({
    title,
    content: (
      <View style={styles.row}>
        {tabs(card, LARGE)}
        {tabs(withLongNames(card), SMALL)}
        {tabs(withoutStory(card), SMALL)}
      </View>
    ),
  }));
}

/** Every back that a card can have: all panes, then the same with long names, then with hardly any. */
export default function CardBacks() {
  const { data, error, isLoading, refetch } = useQuery({ queryKey: ['cardBacks'], queryFn: fetchAll });
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(all) => <Pages entries={entriesOf(all)} />}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 } });
