import type { CraftingPlan, Funds } from '@/data/records';

export type Coin = Exclude<keyof Funds, 'usd'>;

export type Prices = [costType: Coin, price: number][];

/** Returns the price of a craft and, if the plan includes it, the price of opening the craft right away. */
export const pricesOf = ({ silvercoinCost, craftingcoinInstantCost }: CraftingPlan): Prices => [
  ['silvercoins', silvercoinCost],
  ...(craftingcoinInstantCost === undefined ? [] : ([['craftingcoins', craftingcoinInstantCost]] as Prices)),
];
