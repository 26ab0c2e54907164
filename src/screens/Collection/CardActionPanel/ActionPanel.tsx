import CardActionPanel from '.';
import { StickerActionPanel } from './StickerActionPanel';

interface Props {
  componentId: string;
  cardId?: number;
  stickerId?: number;
  /** Goes with the sticker. */
  stickerTemplateId?: number;
}

/** The panel of whichever item is given. */
export function ActionPanel({ componentId, cardId, stickerId, stickerTemplateId }: Props) {
  if (cardId) return <CardActionPanel componentId={componentId} cardId={cardId} />;
  if (!stickerId || !stickerTemplateId) return null;
  return <StickerActionPanel {...{ componentId, stickerId, stickerTemplateId }} />;
}
