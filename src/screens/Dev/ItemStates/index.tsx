import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { cardHeight } from '@/components/cards/seasons';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { loadItemPieces } from '@/screens/Collection/shared';
import { colors } from '@/theme/colors';
import { Text } from '@/theme/Text';
import { fetchItemStates } from '../PictureBook/fetchPictureBook';
import { Pages } from '../PictureBook/Pages';

/** Windows, and how wide a card is in them. */
const PHONES = [
  { width: 390, height: 844, cardWidth: 347 },
  { width: 320, height: 568, cardWidth: 262 },
];

const fetchAll = async () => ({ ...(await fetchItemStates()), ...(await loadItemPieces()) });

function entriesOf({
  cards,
  stickers,
  CardInHand,
  CardBack,
  StickerInHand,
}: Awaited<ReturnType<typeof fetchAll>>) {
  const row = (name: string, draw: (state: string, cardWidth: number) => ReactNode, states: string[]) =>
    PHONES.map(({ cardWidth, ...phone }) => ({
      title: `${name}, ${phone.width} × ${phone.height}`,
      content: (
        <View style={styles.row}>
          {states.map((state) => (
            <View key={state}>
              <Text>{state}</Text>
              <View style={[styles.phone, phone]}>{draw(state, cardWidth)}</View>
            </View>
          ))}
        </View>
      ),
    }));

  const drawCard = (state: string, width: number) => {
    const { card, costs } = cards[state] ?? {};
    return (
      card && (
        <CardInHand
          componentId=""
          card={card}
          costs={costs}
          width={width}
          back={<CardBack card={card} width={width} frontHeight={cardHeight(card.cardTemplate, width)} />}
        />
      )
    );
  };
  const drawSticker = (state: string, cardWidth: number) =>
    stickers[state] && <StickerInHand componentId="" sticker={stickers[state]} cardWidth={cardWidth} />;
  return [
    ...row('Cards', drawCard, Object.keys(cards)),
    ...row('Stickers', drawSticker, Object.keys(stickers)),
  ];
}

/** An item's screen in every state that the item can be in. */
export default function ItemStates() {
  const { data, error, isLoading, refetch } = useQuery({ queryKey: ['itemStates'], queryFn: fetchAll });
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(all) => <Pages entries={entriesOf(all)} />}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  phone: { overflow: 'hidden', backgroundColor: colors.black },
});
