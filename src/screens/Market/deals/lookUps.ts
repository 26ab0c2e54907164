import { type Ask, dataOf } from '@/core/slices/ask';
import type { Card, MarketCounterOffer, MarketListing, Pack, Sticker } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { MarketItem } from '@/routes/market';

/*
 * What the service says now of a deal whose answer was lost. Each gives undefined when it can't be asked.
 */

/** The listing as it is; null once it is sold or taken down. */
export async function readListing(ask: Ask, marketId: number): Promise<MarketListing | null | undefined> {
  const reply = await ask<MarketListing>({ url: `market/listed/${marketId}` });
  return 'refusal' in reply ? null : dataOf(reply);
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
  return pack && holdsPack(ask, pack);
}

/** The packs that can be opened are listed page by page, until an empty one. */
async function holdsPack(ask: Ask, { id, packTemplate: { categoryId } }: Pack): Promise<boolean | undefined> {
  for (let page = 1; ; page += 1) {
    const answer = dataOf(await ask<{ packs: Pack[] }>({ url: 'packs/user', query: { categoryId, page } }));
    if (!answer) return undefined;
    const packs = recordsOf(answer.packs);
    if (packs.length === 0) return false;
    if (packs.some((pack) => pack.id === id)) return true;
  }
}
