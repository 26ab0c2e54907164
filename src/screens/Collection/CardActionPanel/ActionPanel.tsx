/*
 * Picks the panel that fits the ids: a card's id wins, a sticker needs both of its ids, and
 * nothing is drawn otherwise. An id of 0 counts as absent.
 */
import CardActionPanel from '.';
import { StickerActionPanel } from './StickerActionPanel';

interface Props {
  componentId: string;
  cardId?: number;
  stickerId?: number;
  /** Required with `stickerId`. */
  stickerTemplateId?: number;
}

export function ActionPanel({ componentId, cardId, stickerId, stickerTemplateId }: Props) {
  if (cardId) return <CardActionPanel componentId={componentId} cardId={cardId} />;
  if (!stickerId || !stickerTemplateId) return null;
  return <StickerActionPanel {...{ componentId, stickerId, stickerTemplateId }} />;
}
