import type { Card, CardTemplate, Sticker } from '../records';
import type { Catalogue } from './catalogue/createCatalogue';
import { tierOf } from './catalogue/tiers';
import { createMints, type TakenMints } from './mints';
import type { Random } from './random';
import { createRelic, isRelic } from './relics';

/** Lets new items continue with unused ids and mint numbers. */
export interface Numbering {
  nextId: number;
  /** First part of the uuid of each card and sticker. The rest is the item's id, in hexadecimal. */
  uuidStart: string;
  random: Random;
  taken: TakenMints;
}

/** A player's or streamer's name as it appears in the path of their signature's image. */
export const signedName = ({ handle }: { handle: string }) => handle.replace(/\W/g, '');

/** In special and limited editions, about one in four cards of players and streamers is signed. */
function signatureOf(id: number, { treatment, player, streamer }: CardTemplate): string | undefined {
  if (id % 4 !== 0 || !treatment.tier.endsWith('Editions')) return undefined;
  const person = player ?? streamer;
  return person && `/art/signature/${signedName(person)}.png`;
}

const ratingOf = (strength: number, tier: string, quality: number) =>
  Math.min(99, Math.round(strength + tierOf(tier).rating + quality * 2)) / 10;

export function createItemFactory(catalogue: Catalogue, { nextId, uuidStart, random, taken }: Numbering) {
  const mints = createMints(random, taken);
  let lastId = nextId - 1;

  const newId = () => {
    lastId += 1;
    return lastId;
  };
  const uuidOf = (id: number) => `${uuidStart}${id.toString(16).padStart(12, '0')}`;

  return {
    newId,
    count: mints.count,
    taken: mints.taken,

    card(cardTemplateId: number, userId?: number): Card {
      const template = catalogue.cardTemplate(cardTemplateId);
      const { mintBatch, mintNumber, quality } = mints.next(cardTemplateId, template.inCirculation);
      const id = newId();
      const strength = catalogue.findPlayer(template.player?.id ?? 0)?.strength ?? 75;
      return {
        id,
        uuid: uuidOf(id),
        userId,
        cardTemplateId,
        status: 'available',
        ethStatus: 'none',
        mintBatch,
        mintNumber,
        rating: ratingOf(strength, template.treatment.tier, quality),
        level: template.level && 1,
        levelBonus: 0,
        isMarketList: false,
        isTradeList: false,
        active: true,
        type: template.cardType,
        isGhost: false,
        signatureImage: signatureOf(id, template),
        relic: isRelic(template) ? createRelic(id, template) : undefined,
        history: [],
        // Declare these fields although they are set later: in V8, adding a field to a copied object is slow.
        marketId: undefined,
        images: undefined,
        cardTemplate: undefined,
      };
    },

    sticker(stickerTemplateId: number, userId?: number): Sticker {
      const stickerTemplate = catalogue.stickerTemplate(stickerTemplateId);
      const { mintBatch, mintNumber, quality } = mints.next(stickerTemplateId, stickerTemplate.inCirculation);
      const id = newId();
      return {
        id,
        uuid: uuidOf(id),
        userId,
        stickerTemplateId,
        stickerTemplate,
        status: 'available',
        ethStatus: 'none',
        isMarketList: false,
        mintBatch,
        mintNumber,
        rating: ratingOf(70, stickerTemplate.rarity, quality),
        history: [],
        marketId: undefined,
      };
    },
  };
}
