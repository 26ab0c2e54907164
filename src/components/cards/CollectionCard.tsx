import type { CardTemplate, Sticker, StickerTemplate } from '@/data/records';
import { badgesOf } from './badges';
import Card, { type CardProps } from './Card';
import { StickerView } from './StickerView';
import type { ShownCard } from './types';

type ShownSticker = Partial<Sticker> & { stickerTemplate: StickerTemplate; isGhost?: boolean };

interface CollectionCardProps extends Omit<CardProps, 'card' | 'ghost' | 'onPress' | 'isSelected'> {
  /** A card or sticker, or only its template. `isGhost` means that the user doesn't own it. */
  card: ShownCard | ShownSticker;
  handlePress?: () => void;
  /** Shows the badges of a card (see `badgesOf`). Stickers always show whether they are on the market. */
  showBadges?: boolean;
  selected?: boolean;
}

const isSticker = (item: ShownCard | ShownSticker): item is ShownSticker => 'stickerTemplate' in item;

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
  /** Shown as missing if its `ownedCardIds` is empty or absent, unless `fullCard` has `isGhost: false`. */
  cardTemplate: CardTemplate;
  /** One of the user's copies, to show instead of the template. */
  fullCard?: ShownCard;
}

export default function CollectionTemplateCard({ cardTemplate, fullCard, ...tile }: TemplateProps) {
  const { ownedCardIds = [] } = cardTemplate;
  const card = { cardTemplate, isGhost: ownedCardIds.length === 0, ...fullCard };
  return <CollectionCard card={card} count={ownedCardIds.length} {...tile} />;
}
