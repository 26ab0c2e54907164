const NAMES = new Map([
  ['Tier 1 Superior', 'Superior'],
  ['Tier 2 Epic', 'Epic'],
  ['Tier 3 Legendary', 'Legendary'],
]);

/** Returns a tier or rarity as shown to the user, such as "Epic" for "Tier 2 Epic". */
export const tierName = (tier = ''): string => NAMES.get(tier) ?? tier;
