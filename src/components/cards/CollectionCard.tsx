import type { CardTemplate, Sticker, StickerTemplate } from '@/data/records';
import { badgesOf } from './badges';
import Card, { type CardProps } from './Card';
import { StickerView } from './StickerView';
import type { ShownCard } from './types';

/** A sticker, or what stands for a missing one: its template alone. */
type ShownSticker = Partial<Sticker> & { stickerTemplate: StickerTemplate; isGhost?: boolean };

interface CollectionCardProps extends Omit<CardProps, 'card' | 'ghost' | 'onPress' | 'isSelected'> {
  /** A card or a sticker, owned or as a mere template. `isGhost` marks what the user lacks. */
  card: ShownCard | ShownSticker;
  handlePress?: () => void;
  /** What an owned card is busy with: the market, a roster … Stickers show only the market. */
  showBadges?: boolean;
  selected?: boolean;
}

const isSticker = (item: ShownCard | ShownSticker): item is ShownSticker => 'stickerTemplate' in item;

/** A tile of the user's collection, with its badges and how many copies there are; a button when it can be pressed. */
export function CollectionCard({
  card,
  handlePress,
  showBadges = false,
  selected,
  ...tile
}: CollectionCardProps) {
  if (isSticker(card)) {
    return (
      <StickerView
        {...tile}
        stickerTemplate={card.stickerTemplate}
        fullSticker={card}
        ghost={card.isGhost}
        selected={selected}
        handlePress={handlePress}
      />
    );
  }
  return (
    <Card
      badges={showBadges ? badgesOf(card) : undefined}
      {...tile}
      card={card}
      ghost={card.isGhost}
      isSelected={selected}
      onPress={handlePress}
    />
  );
}

interface TemplateProps extends Omit<CollectionCardProps, 'card'> {
  card?: CollectionCardProps['card'];
  /** With the ids of the user's cards of it; without any the card is missing. */
  cardTemplate: CardTemplate;
  /** One of those cards, to show in the template's place. */
  fullCard?: ShownCard;
}

/** The same for a template that knows the user's copies. */
export default function CollectionTemplateCard({ cardTemplate, fullCard, ...tile }: TemplateProps) {
  const { ownedCardIds = [] } = cardTemplate;
  const card = { cardTemplate, isGhost: ownedCardIds.length === 0, ...fullCard };
  return <CollectionCard card={card} count={ownedCardIds.length} {...tile} />;
}
