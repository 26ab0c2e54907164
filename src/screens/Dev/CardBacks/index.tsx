import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import type { Card } from '@/data/records';
import { loadItemComponents } from '@/screens/Collection/shared';
import { ExampleList } from '../PictureBook/ExampleList';
import { fetchCardBacks } from '../PictureBook/fetchPictureBook';
import { withLongNames, withoutOptionalData } from './states';

/** Width of a card on a phone with 390 × 844 points (LARGE), and on one with 320 × 568 points (SMALL). */
const LARGE = 347;
const SMALL = 262;

const fetchAll = async () => ({ cards: await fetchCardBacks(), ...(await loadItemComponents()) });

function entriesOf({ cards, CardBack, chooseCardBack }: Awaited<ReturnType<typeof fetchAll>>) {
  const examples = new Map<string, Card>();
  for (const card of cards) {
    const { name = '' } = chooseCardBack(card) ?? {};
    // Prefer player cards: they may have statistics.
    const isBetter = card.cardTemplate?.player && !examples.get(name)?.cardTemplate?.player;
    if (name && (isBetter || !examples.has(name))) examples.set(name, card);
  }
  const tabs = (card: Card, width: number) =>
    chooseCardBack(card)?.tabs.map(({ label }, index) => (
      <CardBack key={`${label} ${width}`} card={card} width={width} initialTab={index} />
    ));
  return [...examples].map(([title, card]) => ({
    title,
    content: (
      <View style={styles.row}>
        {tabs(card, LARGE)}
        {tabs(withLongNames(card), SMALL)}
        {tabs(withoutOptionalData(card), SMALL)}
      </View>
    ),
  }));
}

export default function CardBacks() {
  const { data, error, isLoading, refetch } = useQuery({ queryKey: ['cardBacks'], queryFn: fetchAll });
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(all) => <ExampleList entries={entriesOf(all)} />}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 } });
