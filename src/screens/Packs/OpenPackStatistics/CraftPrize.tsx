/*
 * Shows the crafted item in the summary, as a sticker or as a card, at the same width.
 */
import { useWindowDimensions } from 'react-native';
import Card from '@/components/cards/Card';
import { ItemFace } from '@/components/cards/ItemFace';
import { isSticker, type RevealedItem, templateOf } from '@/components/reveal/items';
import type { CardTemplate } from '@/data/records';

interface Props {
  prize: RevealedItem;
  templates: readonly CardTemplate[] | undefined;
}

export function CraftPrize({ prize, templates }: Props) {
  // A window of 360 points gives 200.
  const width = useWindowDimensions().width / 1.8;
  if (isSticker(prize)) {
    return <ItemFace stickerTemplate={prize.stickerTemplate} fullSticker={prize} width={width} />;
  }
  const cardTemplate = templateOf(prize, templates);
  // A card needs its template to be drawn, so nothing appears until the template is found.
  return cardTemplate ? <Card card={{ ...prize, cardTemplate }} width={width} /> : null;
}
