import type { CardTemplate } from '@/data/records';

/** What the service calls an item that was never used in a game and has not been redeemed. */
export const UNUSED_RELIC = 'non-game_used,_unredeemed_relics';

/** Whether a card's item was never used in a game. The rarity that tells it goes by three names. */
export const isUnusedRelic = ({ rarity, cardRarity, card_rarity }: CardTemplate): boolean =>
  [rarity, cardRarity, card_rarity].includes(UNUSED_RELIC);
