import type { CraftingPlan, Funds } from '@/data/records';

export type Coin = Exclude<keyof Funds, 'usd'>;

export type Prices = [costType: Coin, price: number][];

/** What a plan takes beside its materials: for the craft, and for opening it at once, as far as that is known. */
export const pricesOf = ({ silvercoinCost, craftingcoinInstantCost }: CraftingPlan): Prices => [
  ['silvercoins', silvercoinCost],
  ...(craftingcoinInstantCost === undefined ? [] : ([['craftingcoins', craftingcoinInstantCost]] as Prices)),
];
