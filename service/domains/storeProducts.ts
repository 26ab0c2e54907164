/*
 * Builds the fixed product lists of the store: top-ups, bundles of packs, and coins that are
 * bought with nuvcoins. The first two share product(), which derives the store ids, image address
 * and description, while fundProduct() fills in the records of the third. The lists are created
 * once, when the module loads.
 */
import type { FundProduct, IapProduct } from '@service/records';

function product(
  id: number,
  title: string,
  cost: number,
  adds: Partial<IapProduct['properties']>,
  bonus = 0,
): IapProduct {
  // Each run of other characters becomes one underscore, so '500 Silver Coins' gives
  // 'nuvra.500_silver_coins'. Purchases are looked up by this id, so a new title also means a new
  // id.
  const productId = `nuvra.${title.toLowerCase().replaceAll(/[^a-z0-9]+/g, '_')}`;
  return {
    id,
    productIdApple: productId,
    productIdGoogle: productId,
    title,
    cost,
    bonus,
    description: bonus > 0 ? `${bonus}% more` : '',
    images: { background: { url: `/art/product/${id}/background.png` } },
    properties: { usd: 0, silvercoins: 0, ...adds },
  };
}

/**
 * The pack must be the exact name of a pack template, or the store can't deliver the bundle. The
 * category decides in which list the bundle appears.
 */
interface Contents {
  amount: number;
  pack: string;
  categoryId: number;
}

/**
 * Only the first 'Pack' is made plural, so three of 'Diamond Pack 2022' read '3 Diamond Packs
 * 2022'. The product's own funds stay at 0, since a bundle delivers packs.
 */
const bundle = (id: number, title: string, cost: number, contents: Contents) => {
  const description = `${contents.amount} ${contents.pack.replace('Pack', 'Packs')}`;
  return { ...contents, product: { ...product(id, title, cost, {}), description } };
};

/**
 * The bonus is only a label and isn't added on delivery. The amounts include it already: 25
 * dollars plus 5% is 26.25, and 50 plus 10% is 55.
 */
export const TOP_UPS = [
  product(1, '5 Dollars', 4.99, { usd: 5 }),
  product(2, '10 Dollars', 9.99, { usd: 10 }),
  product(3, '25 Dollars', 24.99, { usd: 26.25 }, 5),
  product(4, '50 Dollars', 49.99, { usd: 55 }, 10),
  product(5, '500 Silver Coins', 0.99, { silvercoins: 500 }),
  product(6, '3000 Silver Coins', 4.99, { silvercoins: 3000 }),
  product(7, '7500 Silver Coins', 9.99, { silvercoins: 7500 }, 25),
];

export const BUNDLES = [
  bundle(11, 'Starter Bundle', 4.99, { amount: 10, pack: 'Season 2022 Pack', categoryId: 1 }),
  bundle(12, 'Champion Bundle', 19.99, { amount: 3, pack: 'Diamond Pack 2022', categoryId: 1 }),
  bundle(13, 'Streamer Bundle', 9.99, { amount: 20, pack: 'Streamer Pack', categoryId: 2 }),
];

function fundProduct(
  id: number,
  name: string,
  fundCategory: FundProduct['fundCategory'],
  amount: number,
  nuvcoinCost: number,
  salePrice?: number,
): FundProduct {
  // The amount goes to one kind of coin and the other gets 0. A product counts as on sale as soon
  // as a sale price is passed, and without one both costs are equal.
  const isSilver = fundCategory === 'silvercoin';
  return {
    id,
    name,
    fundCategory,
    nuvcoinCost,
    deruduvIaleCost: salePrice ?? nuvcoinCost,
    onSale: salePrice !== undefined,
    silvercoins: isSilver ? amount : 0,
    craftingcoins: isSilver ? 0 : amount,
    images: [
      {
        id,
        name: 'background',
        url: `/art/fund-product/${id}/background.png`,
        parentType: 'fund_product',
        parentId: id,
      },
    ],
  };
}

/** Coins that are paid for with nuvcoins. */
export const FUND_PRODUCTS = [
  fundProduct(1, 'Pocketful of Silver', 'silvercoin', 250, 25),
  fundProduct(2, 'Bag of Silver', 'silvercoin', 1100, 100),
  fundProduct(3, 'Chest of Silver', 'silvercoin', 6000, 500, 425),
  fundProduct(4, 'Handful of Boosts', 'craftingcoin', 20, 20),
  fundProduct(5, 'Box of Boosts', 'craftingcoin', 110, 100),
  fundProduct(6, 'Crate of Boosts', 'craftingcoin', 600, 500, 450),
];
