import type { CardTemplate } from '@/data/records';

/** The service's name for an item that was never used in a game and hasn't been redeemed. */
export const UNUSED_RELIC = 'non-game_used,_unredeemed_relics';

/** Whether a card's item was never used in a game. Depending on the record, one of three fields says so. */
export const isUnusedRelic = ({ rarity, cardRarity, card_rarity }: CardTemplate): boolean =>
  [rarity, cardRarity, card_rarity].includes(UNUSED_RELIC);
