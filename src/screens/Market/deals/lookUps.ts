import { type Ask, askForAll, dataOf } from '@/core/slices/ask';
import type { Card, MarketCounterOffer, MarketListing, Pack, Sticker } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { isUnavailable } from '@/network/ApiError';
import type { MarketItem } from '@/routes/market';

/*
 * What the service says now of a deal whose answer was lost. Each gives undefined when it can't be asked.
 */

/** The listing as it is; null once it is sold or taken down. */
export async function readListing(ask: Ask, marketId: number): Promise<MarketListing | null | undefined> {
  const reply = await ask<MarketListing>({ url: `market/listed/${marketId}` });
  return 'refusal' in reply && !isUnavailable(reply.status) ? null : dataOf(reply);
}

/** The offers that still wait: those that the user made, or received. */
export async function readOffers(ask: Ask, isMaker: boolean): Promise<MarketCounterOffer[] | undefined> {
  const offers = dataOf(
    await ask<MarketCounterOffer[]>({ url: 'market/counter-offers', query: { self: isMaker } }),
  );
  return offers && recordsOf(offers);
}

/** Whether the user has this very item, free of any listing. */
export async function holdsItem(
  ask: Ask,
  userId: number,
  { card, sticker, pack }: MarketItem,
): Promise<boolean | undefined> {
  if (card) {
    const now = dataOf(await ask<Card>({ url: `cards/${card.id}` }));
    return now && now.userId === userId && !now.isMarketList;
  }
  if (sticker) {
    const url = `collections/users/${userId}/sticker-templates/${sticker.stickerTemplateId}/stickers`;
    const owned = dataOf(await ask<Sticker[]>({ url }));
    return owned?.some(({ id, isMarketList }) => id === sticker.id && !isMarketList);
  }
  if (!pack) return undefined;
  const question = { url: 'packs/user', query: { categoryId: pack.packTemplate.categoryId } };
  const unopened = await askForAll(ask, question, ({ packs }: { packs: Pack[] }) => packs);
  return unopened?.some(({ id }) => id === pack.id);
}
