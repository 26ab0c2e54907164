/*
 * Creates the sticker templates of one category and season: one for each team, then some for
 * randomly chosen players and streamers. The three groups are built in this order from the same id
 * counter and random generator, so reordering them gives other ids and other choices for the same
 * seed.
 */
import type { StickerTemplate } from '@service/records';
import type { Random } from '../random';
import type { Frames } from './frames';
import type { ImageFactory } from './images';
import type { People } from './people';

const COMMON = { rarity: 'Common', inCirculation: 5000 };

/**
 * Stickers cycle through this list by their place. Common stands here twice, so it fills two of
 * every six places; place 6 starts again at Common.
 */
const STICKER_TIERS = [
  COMMON,
  COMMON,
  { rarity: 'Uncommon', inCirculation: 2500 },
  { rarity: 'Tier 1 Superior', inCirculation: 1000 },
  { rarity: 'Tier 2 Epic', inCirculation: 500 },
  { rarity: 'Tier 3 Legendary', inCirculation: 200 },
];

export function createStickerTemplates(
  categoryId: number,
  season: string,
  nextId: () => number,
  {
    random,
    people,
    frames,
    imageFactory,
  }: { random: Random; people: People; frames: Frames; imageFactory: ImageFactory },
): StickerTemplate[] {
  // The founder season's name is not a number, and a comparison with NaN is false, so it needs the
  // second check.
  if (Number(season) < 2020 || Number.isNaN(Number(season))) return [];

  function createBase(title: string, place: number): StickerTemplate {
    const id = nextId();
    // Only the last tier, with 200 copies, meets the `limitedEdition` condition below.
    const { rarity, inCirculation } = STICKER_TIERS[place % STICKER_TIERS.length] ?? COMMON;
    return {
      id,
      title,
      categoryId,
      rarity,
      inCirculation,
      properties: { season },
      limitedEdition: inCirculation <= 200,
      game: frames.game({ id: categoryId }, season),
      images: imageFactory.of('sticker', id, 'main_size200', 'main_size800'),
    };
  }

  const ofCategory = ({ categoryId: own }: { categoryId: number }) => own === categoryId;
  // Players start two places further on, so their first sticker is Uncommon and their fifth is
  // Common again: (4 + 2) % 6 is 0.
  return [
    ...people.teams.filter(ofCategory).map((team, place) => ({
      ...createBase(`${team.name} Sticker`, place),
      team: { name: team.name, shortName: team.shortName },
    })),
    ...random.some(people.players.filter(ofCategory), 8).map((player, place) => ({
      ...createBase(`${player.handle} Sticker`, place + 2),
      player: frames.player(player, season),
    })),
    ...random.some(people.streamers.filter(ofCategory), 8).map((streamer, place) => ({
      ...createBase(`${streamer.handle} Sticker`, place),
      streamer: frames.streamer(streamer, season),
    })),
  ];
}
