import type { CraftingPlan, Funds } from '@/data/records';

export type Coin = Exclude<keyof Funds, 'usd'>;

export type Prices = [costType: Coin, price: number][];

export const pricesOf = ({ silvercoinCost, craftingcoinInstantCost }: CraftingPlan): Prices => [
  ['silvercoins', silvercoinCost],
  ...(craftingcoinInstantCost === undefined ? [] : ([['craftingcoins', craftingcoinInstantCost]] as Prices)),
];
