import { useQuery } from '@tanstack/react-query';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { ExampleList } from './ExampleList';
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

export default function PictureBook() {
  const { data, error, isLoading, refetch } = useQuery({
    queryKey: ['pictureBook'],
    queryFn: fetchPictureBook,
  });
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(book) => <ExampleList entries={entriesOf(book)} />}
    </LoadedContent>
  );
}
