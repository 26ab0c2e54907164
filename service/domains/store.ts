/*
 * Lists what can be bought and turns purchases into funds or packs. Apple and Google receipts both
 * go through credit, which looks up the order number, lets deliver hand over the product and then
 * stores the result, so that a repeated receipt delivers nothing. Fund products take another path:
 * they are paid for from the user's own balance and need no receipt.
 */
import type { IapProducts } from '@service/records';
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { domainState } from '../world/parts';
import type { World } from '../world/World';
import { BUNDLES, FUND_PRODUCTS, TOP_UPS } from './storeProducts';

/**
 * The outcome of a credited order, kept so that a repeated receipt can be answered without
 * delivering again. For bundles and dollar top-ups, coins is 0.
 */
interface Credit {
  userId: number;
  coins: number;
}

/** Receipts that have been credited, by order number. */
const credits = domainState(() => new Map<string, Credit>());

/**
 * Matches the full name exactly. The result is undefined if no template has that name, so callers
 * must handle a missing pack.
 */
const packNamed = ({ catalogue }: World, packName?: string) =>
  catalogue.packTemplates.find(({ name }) => name === packName);

/** Returns the number of silver coins in the product. */
function deliver(world: World, userId: number, productId: string): number {
  // Top-ups are searched before bundles. Comparing with the Apple id works for Google purchases
  // too, because product() gives both stores the same id.
  const { alerts, funds, items } = world;
  const topUp = TOP_UPS.find(({ productIdApple }) => productIdApple === productId);
  if (topUp) {
    funds.change(userId, topUp.properties, 'Topped up', topUp.title);
    return topUp.properties.silvercoins;
  }
  const bundle = BUNDLES.find(({ product }) => product.productIdApple === productId);
  const packTemplate = packNamed(world, bundle?.pack);
  if (!bundle || !packTemplate) return refuse('This product isn’t available.');
  // Packs are added one by one, so the Starter Bundle makes ten separate packs. The alert below is
  // sent once for the whole bundle.
  for (let count = 0; count < bundle.amount; count += 1) items.addPack(packTemplate.id, userId);
  alerts.add(userId, 'pack-purchased', { packTemplate: { name: packTemplate.name }, amount: bundle.amount });
  return 0;
}

/** Credits a receipt only once, even if it is sent again or by another user. */
function credit(world: World, userId: number, order: string, productId: string): { coins: number } {
  // Without this check, receipts that lack a number would share one key, and the second of them
  // would count as already credited.
  if (order === '') refuse('The receipt has no order number.');
  const earlier = credits(world).get(order);
  if (earlier) return { coins: earlier.userId === userId ? earlier.coins : 0 };
  // The order is stored only after delivery. If deliver refuses the product, the order number
  // stays unused and the same receipt can be sent again.
  const coins = deliver(world, userId, productId);
  credits(world).set(order, { userId, coins });
  return { coins };
}

export const store: Domain = ({ api, world }) => {
  api.get('iaps', ({ query }): IapProducts => {
    const categoryId = query.number('categoryId') || 1;
    const { streamers } = world.catalogue;
    return {
      funds: TOP_UPS,
      bundles: BUNDLES.filter((bundle) => bundle.categoryId === categoryId).map(({ product, pack }) => ({
        ...product,
        images: { background: { url: `/art/bundle/${packNamed(world, pack)?.id}/background.png` } },
      })),
      streamers:
        categoryId === 2
          ? streamers
              .filter((streamer) => streamer.categoryId === categoryId)
              .map(({ id, handle, images }) => ({
                streamerId: id,
                username: handle,
                isLive: id % 3 === 0,
                images: images.map((image) => ({ ...image, name: 'icon' })),
              }))
          : [],
    };
  });

  // The local service can't ask Apple or Google whether a receipt is genuine, so it doesn't check that.
  api.post('balance/apple/iap', ({ user, body }) => {
    // The product id is the part of the receipt before the first colon. The rest is ignored.
    const [productId = ''] = body.text('transactionReceipt').split(':');
    return credit(world, user.id, body.text('transactionIdentifier'), productId);
  });

  // The purchase token takes the place of a missing order id. These keys share one map with
  // Apple's transaction identifiers.
  api.post('balance/google/iap', ({ user, body }) =>
    credit(world, user.id, body.text('orderId') || body.text('purchaseToken'), body.text('productId')),
  );

  api.get('balance/fund-costs', () => FUND_PRODUCTS);

  api.post('balance/fund-costs/:fundProductId', ({ user, path, body }) => {
    const product = FUND_PRODUCTS.find(({ id }) => id === path.id('fundProductId'));
    if (!product) return refuse('This product is no longer available.');
    const { name, onSale, deruduvIaleCost, nuvcoinCost, silvercoins, craftingcoins } = product;
    const price = onSale ? deruduvIaleCost : nuvcoinCost;
    // The app sends the price that it showed. Chest of Silver costs 425 while on sale, so a
    // request with 500 is refused and nothing is charged.
    if (body.number('deruduvi') !== price) refuse(`The price has changed. It’s now ${price} nuvcoins.`);
    // The payment comes first, so if it throws, no coins are added.
    world.funds.change(user.id, { deruduvi: -price }, 'Bought', name);
    world.funds.change(user.id, { silvercoins, craftingcoins }, 'Received', name);
    return world.funds.of(user.id);
  });
};
