import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { cardHeight } from '@/components/cards/seasons';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { loadItemComponents } from '@/screens/Collection/shared';
import { colors } from '@/theme/colors';
import { Text } from '@/theme/Text';
import { ExampleList } from '../PictureBook/ExampleList';
import { fetchItemStates } from '../PictureBook/fetchPictureBook';

const PHONES = [
  { width: 390, height: 844, cardWidth: 347 },
  { width: 320, height: 568, cardWidth: 262 },
];

const fetchAll = async () => ({ ...(await fetchItemStates()), ...(await loadItemComponents()) });

function entriesOf({
  cards,
  stickers,
  CardWithActions,
  CardBack,
  StickerWithActions,
}: Awaited<ReturnType<typeof fetchAll>>) {
  const row = (name: string, render: (state: string, cardWidth: number) => ReactNode, states: string[]) =>
    PHONES.map(({ cardWidth, ...phone }) => ({
      title: `${name}, ${phone.width} × ${phone.height}`,
      content: (
        <View style={styles.row}>
          {states.map((state) => (
            <View key={state}>
              <Text>{state}</Text>
              <View style={[styles.phone, phone]}>{render(state, cardWidth)}</View>
            </View>
          ))}
        </View>
      ),
    }));

  const renderCard = (state: string, width: number) => {
    const { card, costs } = cards[state] ?? {};
    return (
      card && (
        <CardWithActions
          componentId=""
          card={card}
          costs={costs}
          width={width}
          back={<CardBack card={card} width={width} frontHeight={cardHeight(card.cardTemplate, width)} />}
        />
      )
    );
  };
  const renderSticker = (state: string, cardWidth: number) =>
    stickers[state] && <StickerWithActions componentId="" sticker={stickers[state]} cardWidth={cardWidth} />;
  return [
    ...row('Cards', renderCard, Object.keys(cards)),
    ...row('Stickers', renderSticker, Object.keys(stickers)),
  ];
}

export default function ItemStates() {
  const { data, error, isLoading, refetch } = useQuery({ queryKey: ['itemStates'], queryFn: fetchAll });
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(all) => <ExampleList entries={entriesOf(all)} />}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  phone: { overflow: 'hidden', backgroundColor: colors.black },
});
