import type { SpinnerDetails, SpinnerItem } from '@service/records';
import { domainState } from '../../world/parts';
import { SPIN_PRICE } from '../settings';

interface WheelPrize {
  name: string;
  coins?: number;
  craftingcoins?: number;
  isJackpot?: boolean;
  cards?: { amount: number; tiers: string[] };
  /** The user wins a pack whose name contains this text. */
  pack?: string;
  weight: number;
}

const COMMON = ['Common', 'Team Tier'];

export const PRIZES: WheelPrize[] = [
  { name: '5 nuvcoins', coins: 5, weight: 10 },
  { name: '10 boosts', craftingcoins: 10, weight: 8 },
  { name: '10 nuvcoins', coins: 10, weight: 8 },
  { name: 'Common card', cards: { amount: 1, tiers: COMMON }, weight: 10 },
  { name: '15 nuvcoins', coins: 15, weight: 6 },
  { name: '20 boosts', craftingcoins: 20, weight: 5 },
  { name: 'Three cards', cards: { amount: 3, tiers: [...COMMON, 'Uncommon'] }, weight: 8 },
  { name: 'Wheel Pack', pack: 'Wheel', weight: 5 },
  { name: '25 nuvcoins', coins: 25, weight: 4 },
  { name: '5 boosts', craftingcoins: 5, weight: 8 },
  { name: '1,000 nuvcoins', coins: 1000, isJackpot: true, weight: 0.3 },
  { name: '15 boosts', craftingcoins: 15, weight: 6 },
  { name: '20 nuvcoins', coins: 20, weight: 5 },
  { name: 'Uncommon card', cards: { amount: 1, tiers: ['Uncommon', 'Roles'] }, weight: 6 },
  { name: '50 nuvcoins', coins: 50, weight: 2 },
  { name: '25 boosts', craftingcoins: 25, weight: 4 },
  { name: '30 nuvcoins', coins: 30, weight: 3 },
  { name: 'Epic card', cards: { amount: 1, tiers: ['Tier 2 Epic'] }, weight: 1.5 },
  { name: '100 nuvcoins', coins: 100, weight: 1 },
  { name: '50 boosts', craftingcoins: 50, weight: 2 },
];

function imageOf({ name, coins, craftingcoins }: WheelPrize): string {
  if (coins) return 'nuvcoins';
  return craftingcoins ? 'boosts' : name.toLowerCase().replace(' ', '-');
}

function createWheel(categoryId: number): SpinnerDetails {
  const items = PRIZES.map((prize, index): SpinnerItem => {
    const { name, coins = 0, craftingcoins = 0, isJackpot = false } = prize;
    const id = categoryId * 100 + index + 1;
    const url = `/art/prize/${imageOf(prize)}.png`;
    const images = [{ id, name: 'web_background', url, parentType: 'spinner_item', parentId: id }];
    return { id, name, isJackpot, properties: { coins, craftingcoins }, images };
  });
  const costType = categoryId === 1 ? 'deruduvi' : 'silvercoins';
  return { id: categoryId, costType, cost: SPIN_PRICE, items };
}

export const wheels = domainState(() => {
  const known = new Map<number, SpinnerDetails>();
  return (categoryId: number): SpinnerDetails => {
    const wheel = known.get(categoryId) ?? createWheel(categoryId);
    known.set(categoryId, wheel);
    return wheel;
  };
});
