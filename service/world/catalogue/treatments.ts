/*
 * Turns a design into the treatment record that its card templates refer to, deriving the side and
 * artist from the id, so that they vary but stay the same for a given id.
 */
import type { Treatment } from '@service/records';
import { lookOf } from '../../art/looks';
import type { Design } from './designs';
import type { ImageFactory } from './images';
import { isRendered } from './seasons';

const ARTISTS = ['Ines Duarte', 'Otto Falk', 'Priya Raman', 'Studio Nordlys'];

export function createTreatment(
  id: number,
  categoryId: number,
  season: string,
  { tier, name = tier, variation, designation }: Design,
  imageFactory: ImageFactory,
): Treatment {
  // Clips get no video. Other Tier 3 Legendary treatments get one if their season is not rendered,
  // which includes the founder season.
  const isClip = variation === 'csgo_clip';
  return {
    id,
    name,
    categoryId,
    active: true,
    tier,
    season,
    variation,
    designation: designation ?? 'Player',
    gameSide: id % 2 === 0 ? 'T' : 'CT',
    accentColor: lookOf(tier).accent,
    artistName: ARTISTS[id % ARTISTS.length],
    description: `${name} cards of this season.`,
    images: imageFactory.of('treatment', id, 'background', 'border', 'backBackground', 'backBorder'),
    videos:
      tier === 'Tier 3 Legendary' && !isRendered(season) && !isClip
        ? [imageFactory.entry('treatment', id, 'background', `/art/video/legendary.mp4`)]
        : [],
  };
}
