import type { Image, ImageSizes } from '../../records';
import { cdnAddress } from '../addresses';

export type ImageFactory = ReturnType<typeof createImageFactory>;

/**
 * Creates the entries of `images` and `videos` lists. An image's path names its owner and role, as in
 * '/art/team/3/team_logo.png', and `service/art` draws the image from that.
 */
export function createImageFactory(firstId = 1) {
  let id = firstId - 1;

  function entry(
    parentType: string,
    parentId: number,
    name: string,
    url: string,
    treatmentId?: number,
  ): Image {
    id += 1;
    return { id, name, url, parentType, parentId, treatmentId };
  }

  return {
    entry,
    of: (parentType: string, parentId: number, ...names: string[]) =>
      names.map((name) => entry(parentType, parentId, name, `/art/${parentType}/${parentId}/${name}.png`)),
  };
}

const SIZES = { size102: '102x170', size201: '201x335', size402: '402x670' };

export const templateSizes = (uuid: string): ImageSizes => ({
  size102: cdnAddress(`/card-template/render/${SIZES.size102}/${uuid}.png`),
  size201: cdnAddress(`/card-template/render/${SIZES.size201}/${uuid}.png`),
  size402: cdnAddress(`/card-template/render/${SIZES.size402}/${uuid}.png`),
});

/** The URLs contain the level, because the image shows it. */
export function cardSizes(cardId: number, level: number, hasVector: boolean): ImageSizes {
  const address = (file: string) => cdnAddress(`/card/${cardId}/${level}/${file}`);
  return {
    size102: address(`${SIZES.size102}.png`),
    size201: address(`${SIZES.size201}.png`),
    size402: address(`${SIZES.size402}.png`),
    svg: hasVector
      ? {
          size200: address('size200.svg'),
          size400: address('size400.svg'),
          size600: address('size600.svg'),
          full: address('full.svg'),
        }
      : undefined,
  };
}
