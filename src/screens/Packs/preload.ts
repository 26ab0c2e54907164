import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { getCardImageUrls } from '@/components/cards/cardImages';
import { imageUrlFromList } from '@/components/ui/images';
import type { CardTemplate } from '@/data/records';
import { isSticker, type RevealedItem, templateOf } from './items';

/** The finished picture that an item is drawn with; older cards are put together and have none. */
export function pictureOf(item: RevealedItem, templates?: readonly CardTemplate[]): string | undefined {
  if (isSticker(item)) {
    return imageUrlFromList(item.stickerTemplate.images, { name: 'main_size800' }) ?? undefined;
  }
  return getCardImageUrls({ ...item, cardTemplate: templateOf(item, templates) }, 'large').bitmap;
}

const fetched = new Set<string>();

export async function preload(address: string): Promise<void> {
  if (await Image.prefetch(address)) fetched.add(address);
}

/** Longer than this nobody waits for a picture. */
const LIMIT = 4000;

/** Whether a picture has been fetched, or there is none to wait for. */
export function useIsLoaded(address: string | undefined): boolean {
  const [loaded, setLoaded] = useState<string>();
  useEffect(() => {
    if (!address) return;
    const finish = () => setLoaded(address);
    const limit = setTimeout(finish, LIMIT);
    preload(address).then(finish, finish);
    return () => clearTimeout(limit);
  }, [address]);
  return !address || loaded === address || fetched.has(address);
}
