import type { AchievementRewards } from '@service/records';

export type QuestAction =
  | 'spin'
  | 'openPack'
  | 'buyPack'
  | 'craft'
  | 'trade'
  | 'sell'
  | 'buyOnMarket'
  | 'playMatch'
  | 'winMatch'
  | 'levelUp'
  | 'follow'
  | 'visit';

export type Round = 'daily' | 'weekly' | 'general';

/** A quest's reward. `pack`: a part of the pack's name. `card`: a tier, from which the reward is the first card. */
export interface PlannedReward
  extends Partial<Pick<AchievementRewards, 'coins' | 'silvercoins' | 'craftingcoins'>> {
  pack?: string;
  card?: string;
}

export interface QuestPlan {
  round: Round;
  action: QuestAction;
  title: string;
  /** `#` is replaced by the quest's target: 'Play # matches'. */
  description: string;
  /** One target for a quest without levels. Otherwise twelve: four levels with three stars each. */
  targets: number[];
  reward: PlannedReward;
  /** Set for actions that don't belong to a category, such as following a user: all categories share the quest. */
  isShared?: boolean;
  /** The demo user's progress at the start. */
  demo?: { done?: number; tier?: number; isCompleted?: boolean; isClaimed?: boolean };
}

/** Returns the twelve targets of a quest with levels, which increase up to `last`. */
const upTo = (last: number) =>
  [0.01, 0.03, 0.06, 0.1, 0.15, 0.22, 0.3, 0.4, 0.52, 0.66, 0.82, 1].map((part, star) =>
    Math.max(star + 1, Math.round(last * part)),
  );

const daily = { round: 'daily' } as const;
const weekly = { round: 'weekly' } as const;
const general = { round: 'general' } as const;

/** Quests that aren't about the game. The first category also has `GAME_QUESTS`. */
export const QUESTS: QuestPlan[] = [
  {
    ...daily,
    action: 'visit',
    title: 'Good morning',
    description: 'Check in today',
    targets: [1],
    reward: { silvercoins: 50 },
    demo: { done: 1, isClaimed: true },
  },
  {
    ...daily,
    action: 'spin',
    title: 'Take a chance',
    description: 'Spin the prize wheel # times',
    targets: [2],
    reward: { coins: 10 },
    demo: { done: 1 },
  },
  {
    ...daily,
    action: 'openPack',
    title: 'Fresh air',
    description: 'Open # packs',
    targets: [3],
    reward: { silvercoins: 150, craftingcoins: 5 },
  },
  {
    ...weekly,
    action: 'trade',
    title: 'Good neighbors',
    description: 'Complete # trades',
    targets: [5],
    reward: { coins: 40, pack: 'Champion' },
    isShared: true,
    demo: { done: 2 },
  },
  {
    ...weekly,
    action: 'craft',
    title: 'Workbench',
    description: 'Craft # times',
    targets: [3],
    reward: { craftingcoins: 30 },
    demo: { done: 3 },
  },
  {
    ...general,
    action: 'openPack',
    title: 'Unwrapper',
    description: 'Open # packs',
    targets: upTo(1000),
    reward: { coins: 25, card: 'Uncommon' },
    demo: { tier: 7, done: 371 },
  },
  {
    ...general,
    action: 'sell',
    title: 'Market stall',
    description: 'Sell # items on the market',
    targets: upTo(300),
    reward: { silvercoins: 400 },
    demo: { tier: 4, done: 38 },
  },
  {
    ...general,
    action: 'spin',
    title: 'Regular at the wheel',
    description: 'Spin the prize wheel # times',
    targets: upTo(365),
    reward: { coins: 20, craftingcoins: 10 },
    demo: { tier: 9, done: 190 },
  },
  {
    ...general,
    action: 'follow',
    title: 'Good company',
    description: 'Follow # collectors',
    targets: [5],
    reward: { coins: 15 },
    isShared: true,
    demo: { done: 3 },
  },
  {
    ...general,
    action: 'buyPack',
    title: 'First purchase',
    description: 'Buy a pack in the store',
    targets: [1],
    reward: { coins: 50, pack: 'Champion' },
    demo: { done: 1, isCompleted: true },
  },
  {
    ...general,
    action: 'levelUp',
    title: 'Polished',
    description: 'Level up a card',
    targets: [1],
    reward: { craftingcoins: 10 },
    demo: { done: 1, isClaimed: true },
  },
  {
    ...general,
    action: 'buyOnMarket',
    title: 'Bargain hunter',
    description: 'Buy # items on the market',
    targets: upTo(200),
    reward: { silvercoins: 300, craftingcoins: 5 },
  },
];

export const GAME_QUESTS: QuestPlan[] = [
  {
    ...daily,
    action: 'playMatch',
    title: 'Warm-up',
    description: 'Play # matches',
    targets: [3],
    reward: { silvercoins: 100 },
    demo: { done: 1 },
  },
  {
    ...weekly,
    action: 'winMatch',
    title: 'On a roll',
    description: 'Win # matches',
    targets: [10],
    reward: { coins: 60 },
    demo: { done: 4 },
  },
  {
    ...general,
    action: 'winMatch',
    title: 'Champion',
    description: 'Win # matches',
    targets: upTo(500),
    reward: { coins: 30, pack: 'Champion' },
    demo: { tier: 2, done: 24 },
  },
  {
    ...daily,
    action: 'winMatch',
    title: 'First win',
    description: 'Win a match',
    targets: [1],
    reward: { coins: 15 },
    demo: { done: 1 },
  },
  {
    ...daily,
    action: 'playMatch',
    title: 'Kick-off',
    description: 'Play a match',
    targets: [1],
    reward: { silvercoins: 50 },
    demo: { done: 1, isClaimed: true },
  },
  {
    ...daily,
    action: 'levelUp',
    title: 'Sharpened',
    description: 'Level up # cards',
    targets: [3],
    reward: { craftingcoins: 10 },
  },
  {
    ...weekly,
    action: 'playMatch',
    title: 'Match week',
    description: 'Play # matches',
    targets: [20],
    reward: { craftingcoins: 25 },
    demo: { done: 20 },
  },
];

/** The id of a category, or 'shared' for quests that all categories share. */
export type QuestList = number | 'shared';

/** Only the first category has quests about the game and crafting. */
export function plansOf(list: QuestList): QuestPlan[] {
  const plans = list === 1 ? [...QUESTS, ...GAME_QUESTS] : QUESTS.filter(({ action }) => action !== 'craft');
  return plans.filter(({ isShared = false }) => isShared === (list === 'shared'));
}
