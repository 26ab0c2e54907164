const NAMES = new Map([
  ['Tier 1 Superior', 'Superior'],
  ['Tier 2 Epic', 'Epic'],
  ['Tier 3 Legendary', 'Legendary'],
]);

/** Returns a tier or rarity as shown to the user, without the number that the service adds to some. */
export const tierName = (tier = ''): string => NAMES.get(tier) ?? tier;
