import type { CardTemplate, Relic } from '@service/records';

const SKINS = [
  { name: 'Night Rifle | Aurora', itemType: 'Rifle', rarityColor: '#eb4b4b', nameTag: 'First Light' },
  {
    name: 'Long Barrel | Copper Leaf',
    itemType: 'Sniper Rifle',
    rarityColor: '#d32ce6',
    nameTag: 'Old Faithful',
  },
  { name: 'Pocket Pistol | Tidal', itemType: 'Pistol', rarityColor: '#8847ff', nameTag: 'High Tide' },
];

/** Whether cards of this template come with an in-game item, such as a weapon skin. */
export const isRelic = ({ cardType, treatment }: CardTemplate) =>
  cardType === 'relic' || treatment.variation === 'relic_2019';

export function createRelic(cardId: number, { id, rarity, season }: CardTemplate): Relic {
  const skinId = (id % SKINS.length) + 1;
  const skin = SKINS[skinId - 1] ?? { name: '', itemType: '', rarityColor: '', nameTag: '' };
  const year = season.id;
  const created = `${year}-10-02T10:00:00.000Z`;
  const image = { id: skinId, name: 'customImage', url: `/art/skin/${skinId}/customImage.png` };
  return {
    id: cardId,
    name: skin.nameTag,
    type: 'csgo',
    typeId: 1,
    typeVars: {},
    status: 'active',
    createdByUserId: 1001,
    created,
    updated: created,
    csgo: {
      csgoItem: {
        id: cardId,
        relicId: cardId,
        assetId: String(20_000_000_000 + cardId),
        steamAccountId: 1,
        steamCsgoSkinId: skinId,
        wearQuality: 1,
        nameTag: skin.nameTag,
        created,
        updated: created,
        csgoSkin: {
          id: skinId,
          name: skin.name,
          wear: 'Factory New',
          rarity,
          marketName: skin.name,
          rarityColor: skin.rarityColor,
          itemType: skin.itemType,
          iconUrl: image.url,
          images: [{ ...image, parentType: 'skin', parentId: skinId }],
          videos: [],
        },
      },
      tournament: {
        id: Number(year),
        name: `Harbour Open ${year}`,
        gameId: 1,
        location: 'Harbour Arena',
        dateStart: `${year}-09-20T10:00:00.000Z`,
        dateEnd: `${year}-09-29T20:00:00.000Z`,
      },
    },
  };
}
