import { FlashList } from '@shopify/flash-list';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Card from '@/components/cards/Card';
import { cardHeight } from '@/components/cards/seasons';
import type { CardTemplate } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { fetchAllTemplates } from '../PictureBook/fetchPictureBook';

const AMOUNT = 5000;
const COLUMNS = 4;
const GAP = 8;

const tilesOf = (templates: CardTemplate[]) =>
  Array.from({ length: AMOUNT }, (_, index) => templates[index % templates.length]);

const BOX_COLORS = [colors.superiorTier, colors.epicTier, colors.legendaryTier, colors.uncommonTier];

/** A plain box of the card's size, to measure the list without the cards. */
function Box({ template, width }: { template?: CardTemplate; width: number }) {
  if (!template) return null;
  const backgroundColor = BOX_COLORS[template.id % BOX_COLORS.length];
  return <View style={{ width, height: cardHeight(template, width), backgroundColor }} />;
}

/** For measuring performance: a list of thousands of cards, or of plain boxes. */
export default function CardGrid({ hasBoxes }: ShownScreenProps<'nuvra.screens.dev.cardGrid'>) {
  const { width } = useWindowDimensions();
  const { data: tiles } = useQuery({
    queryKey: ['allTemplates'],
    queryFn: fetchAllTemplates,
    select: tilesOf,
  });
  if (!tiles) return null;
  const tileWidth = width / COLUMNS - GAP;
  return (
    <FlashList
      testID="CARD_GRID"
      data={tiles}
      numColumns={COLUMNS}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => (
        <View style={styles.cell}>
          {hasBoxes ? (
            <Box template={item} width={tileWidth} />
          ) : (
            <Card card={{ cardTemplate: item }} width={tileWidth} />
          )}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ cell: { padding: GAP / 2 } });
