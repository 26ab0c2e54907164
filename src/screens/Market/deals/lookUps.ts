import type { Card, MarketCounterOffer, MarketListing, Pack, Sticker } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { MarketItem } from '@/routes/market';
import type { Ask, Reply } from './makeDeal';

/*
 * What the service says now of a deal whose answer was lost. Each gives undefined when it can't be asked.
 */

const answerOf = <Data>(reply: Reply<Data>): Data | undefined => ('data' in reply ? reply.data : undefined);

/** The listing as it is; null once it is sold or taken down. */
export async function readListing(ask: Ask, marketId: number): Promise<MarketListing | null | undefined> {
  const reply = await ask<MarketListing>({ url: `market/listed/${marketId}` });
  return 'refusal' in reply ? null : answerOf(reply);
}

/** The offers that still wait: those that the user made, or received. */
export async function readOffers(ask: Ask, isMaker: boolean): Promise<MarketCounterOffer[] | undefined> {
  const offers = answerOf(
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
    const now = answerOf(await ask<Card>({ url: `cards/${card.id}` }));
    return now && now.userId === userId && !now.isMarketList;
  }
  if (sticker) {
    const url = `collections/users/${userId}/sticker-templates/${sticker.stickerTemplateId}/stickers`;
    const owned = answerOf(await ask<Sticker[]>({ url }));
    return owned?.some(({ id, isMarketList }) => id === sticker.id && !isMarketList);
  }
  return pack && holdsPack(ask, pack);
}

/** The packs that can be opened are listed page by page, until an empty one. */
async function holdsPack(ask: Ask, { id, packTemplate: { categoryId } }: Pack): Promise<boolean | undefined> {
  for (let page = 1; ; page += 1) {
    const answer = answerOf(await ask<{ packs: Pack[] }>({ url: 'packs/user', query: { categoryId, page } }));
    if (!answer) return undefined;
    const packs = recordsOf(answer.packs);
    if (packs.length === 0) return false;
    if (packs.some((pack) => pack.id === id)) return true;
  }
}
