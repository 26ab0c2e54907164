import { FlashList } from '@shopify/flash-list';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { CardExamples, PackExamples, StickerExamples } from './examples';
import { type PictureBook as Book, fetchPictureBook } from './fetchPictureBook';

const entriesOf = ({ cards, stickers, packs }: Book) => [
  ...cards.map(({ face, card }) => ({ title: face, content: <CardExamples card={card} /> })),
  ...stickers.map((template) => ({
    title: `sticker ${template.rarity}`,
    content: <StickerExamples template={template} />,
  })),
  ...packs.map((template) => ({
    title: `pack ${template.name}`,
    content: <PackExamples template={template} />,
  })),
];

/** Every face that a card can have, every sticker and every pack: owned and missing, small and large. */
export default function PictureBook() {
  const { data, error, isLoading, refetch } = useQuery({
    queryKey: ['pictureBook'],
    queryFn: fetchPictureBook,
  });
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(book) => (
        <FlashList
          testID="PICTURE_BOOK"
          data={entriesOf(book)}
          keyExtractor={({ title }) => title}
          // A film or a web page handed on to another card would flash up there.
          getItemType={({ title }) => title}
          renderItem={({ item }) => (
            <View style={styles.entry}>
              <Text style={styles.title}>{item.title}</Text>
              {item.content}
            </View>
          )}
        />
      )}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({
  entry: { padding: 16, gap: 12, borderBottomWidth: 1, borderBottomColor: colors.lightPurple },
  title: { ...fontWeightBold(), color: colors.white },
});
