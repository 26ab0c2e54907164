import type { Card, PackTemplate, StickerTemplate } from '@/data/records';
import { WEB_URL } from '@/platform/config';
import { transport } from '@/platform/http';

export interface PictureBook {
  cards: { face: string; card: Card }[];
  stickers: StickerTemplate[];
  packs: PackTemplate[];
}

/** One example of everything that can be collected, from the local service. */
export async function fetchPictureBook(): Promise<PictureBook> {
  const answer = await transport.fetch(`${WEB_URL}/dev/picture-book.json`);
  if (!answer.ok) throw new Error('Only the local service has a picture book.');
  return answer.json();
}
