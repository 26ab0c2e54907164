const NAMES = new Map([
  ['Tier 1 Superior', 'Superior'],
  ['Tier 2 Epic', 'Epic'],
  ['Tier 3 Legendary', 'Legendary'],
]);

/** A treatment's tier or a sticker's rarity as people call it; the service numbers some. */
export const tierName = (tier = ''): string => NAMES.get(tier) ?? tier;
