/*
 * Shows a user's showcased cards and stickers in a carousel that advances by itself.
 * `ShowcaseBlock` merges both kinds into one list, cards first, and handles loading, failure and
 * an empty showcase. `Items` lays out the ring and tells the two kinds apart by the presence of
 * `cardTemplateId`, which selects the component, the height and the key. Pressing an item opens it
 * together with its template.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Card from '@/components/cards/Card';
import { StickerView } from '@/components/cards/StickerView';
import { cardHeight } from '@/components/cards/seasons';
import { Carousel } from '@/components/ui/Carousel';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PageSection } from '@/components/ui/PageSection';
import { useCardTemplates, type useShowcase } from '@/data/queryHooks';
import type { Card as CardRecord, ShowcaseSticker } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { openShowcaseItem } from '@/routes/profile';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';

interface Props {
  componentId: string;
  query: ReturnType<typeof useShowcase>;
}

/** How long each item stays in front, in milliseconds. */
const TIME_PER_ITEM = 2500;

export function ShowcaseBlock({ componentId, query }: Props) {
  const { data, error, isLoading, refetch } = query;
  const items = data && [...recordsOf(data.cards), ...recordsOf(data.stickers)];
  // Drops the section if the showcase is loaded and empty. `Items` relies on this: the maximum
  // height of no items would be -Infinity. While `items` is undefined, the loader or the retry is
  // shown.
  if (items?.length === 0) return null;
  return (
    <PageSection isWide title="Showcase" titleTranslationKey="label_showcase">
      <LoadedContent data={items} error={error} isLoading={isLoading} onRetry={refetch}>
        {(shown) => <Items items={shown} componentId={componentId} />}
      </LoadedContent>
    </PageSection>
  );
}

function Items({ items, componentId }: { items: (CardRecord | ShowcaseSticker)[]; componentId: string }) {
  const { width } = useWindowDimensions();
  // Two and a half items fit between the page margins. With a `space.page` of 20, a window of 390
  // gives floor(350 / 2.5) = 140.
  const itemWidth = Math.floor((width - 2 * space.page) / 2.5);
  /** `steps`: distance from the item in front. */
  const styleAt = (steps: number) => {
    'worklet';
    // Capped at 2, so that opacity stops at 1 - 0.45 * 2 = 0.1 instead of turning negative further
    // out. One step away, an item has opacity 0.55 and scale 0.75; beyond that the scale stays the
    // same. The position uses the uncapped `steps`, whose sign tells left from right.
    const distance = Math.min(2, Math.abs(steps));
    return {
      opacity: 1 - 0.45 * distance,
      transform: [{ translateX: steps * itemWidth }, { scale: 1 - 0.25 * Math.min(1, distance) }],
    };
  };
  // The glow comes before the carousel so that it lies behind it. Half an item wide, it starts at
  // the middle and is pulled back by half its own width: for 140, a width of 70 and a margin of
  // -35.
  return (
    <View>
      <View style={[styles.glow, { width: itemWidth / 2, marginLeft: -itemWidth / 4 }]} />
      <Carousel
        isRing
        autoplayInterval={TIME_PER_ITEM}
        items={items}
        // A card and a sticker may have the same id.
        keyOf={(item) => `${'cardTemplateId' in item} ${item.id}`}
        itemWidth={itemWidth}
        height={Math.max(...items.map((item) => heightOf(item, itemWidth)))}
        styleAt={styleAt}
        renderItem={(item) => (
          <View style={styles.item}>
            {'cardTemplateId' in item ? (
              <ShownCard card={item} width={itemWidth} componentId={componentId} />
            ) : (
              <ShownSticker sticker={item} width={itemWidth} componentId={componentId} />
            )}
          </View>
        )}
      />
    </View>
  );
}

/**
 * Stickers take a square. The tallest result sets the height of the carousel, and lower items are
 * centred in it.
 */
const heightOf = (item: CardRecord | ShowcaseSticker, width: number) =>
  'cardTemplateId' in item
    ? // Without a template, assume the tallest card.
      cardHeight(item.cardTemplate ?? { categoryId: 1 }, width)
    : width;

interface ItemProps {
  width: number;
  componentId: string;
}

function ShownCard({ card, width, componentId }: ItemProps & { card: CardRecord }) {
  // Asks for the template just when the card comes without one; otherwise the id list is empty.
  // The two defaults cover a result that is missing and one that is empty, and both fall back to
  // the card's own template.
  const { data: [template = card.cardTemplate] = [] } = useCardTemplates(
    card.cardTemplate ? [] : [card.cardTemplateId],
  );
  // Until a template is known, the card is drawn as it is and `onPress` is undefined, because
  // opening the item requires the template.
  return (
    <Card
      card={template ? { ...card, cardTemplate: template } : card}
      width={width}
      imageSize="large"
      onPress={template && (() => openShowcaseItem(componentId, card, template))}
    />
  );
}

/**
 * A sticker brings its template along, so nothing is fetched here. Batch and number are joined
 * without a space: A and 12 become "A12".
 */
const ShownSticker = ({ sticker, width, componentId }: ItemProps & { sticker: ShowcaseSticker }) => (
  <View>
    <StickerView
      stickerTemplate={sticker.stickerTemplate}
      fullSticker={sticker}
      width={width}
      handlePress={() => openShowcaseItem(componentId, sticker, sticker.stickerTemplate)}
    />
    <PrintedText style={styles.mint}>{`${sticker.mintBatch}${sticker.mintNumber}`}</PrintedText>
  </View>
);

/**
 * `mint` is positioned absolutely over the sticker's lower edge, so it adds nothing to the height
 * that `heightOf` reckons with.
 */
const styles = StyleSheet.create({
  glow: {
    position: 'absolute',
    top: '25%',
    bottom: '25%',
    left: '50%',
    borderRadius: corner.round,
    boxShadow: `0 0 90px 50px ${colors.darkPink40}`,
  },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mint: {
    ...texts.figure,
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    paddingHorizontal: space.s,
    overflow: 'hidden',
    borderRadius: corner.round,
    // Stickers have a white edge, on which the white text would be invisible.
    backgroundColor: colors.darkerPurple,
  },
});
