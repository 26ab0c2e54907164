import { type Ask, askForAll, dataOf } from '@/core/slices/ask';
import type {
  Card,
  ListedPrice,
  MarketCounterOffer,
  Pack,
  PackTemplate,
  Sticker,
  UserListingsPage,
} from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { isUnavailable } from '@/network/ApiError';
import type { MarketItem } from '@/routes/market';

/*
 * What the service says now of a deal whose answer was lost. Each gives undefined when it can't be asked.
 */

/** One of the user's listings as it is; null once it is sold or taken down. */
export async function readListing(ask: Ask, marketId: number): Promise<ListedPrice | null | undefined> {
  const reply = await ask<ListedPrice>({ url: `market/listed/${marketId}` });
  if ('data' in reply) return reply.data ?? null;
  return 'refusal' in reply && !isUnavailable(reply.status) ? null : undefined;
}

/** The offers that still wait: those that the user made, or received. */
export async function readOffers(ask: Ask, isMaker: boolean): Promise<MarketCounterOffer[] | undefined> {
  const offers = dataOf(
    await ask<MarketCounterOffer[]>({ url: 'market/counter-offers', query: { self: isMaker } }),
  );
  return offers && recordsOf(offers);
}

/** Whether somebody has an item, and if so, whether it is for sale. */
type Place = 'free' | 'listed' | 'gone';

function placeAmong(copies: readonly { id: number; isMarketList: boolean }[], id: number): Place {
  const copy = copies.find((one) => one.id === id);
  if (!copy) return 'gone';
  return copy.isMarketList ? 'listed' : 'free';
}

interface Holder {
  id: number;
  /** Not the signed-in user. */
  isOther?: boolean;
}

export async function placeOf(
  ask: Ask,
  holder: Holder,
  { card, sticker, pack }: MarketItem,
): Promise<Place | undefined> {
  if (card) {
    const url = `cards/owned/${card.cardTemplateId}/users/${holder.id}`;
    const owned = dataOf(await ask<{ cards: Card[] }>({ url }));
    return owned && placeAmong(recordsOf(owned.cards), card.id);
  }
  if (sticker) {
    const url = `collections/users/${holder.id}/sticker-templates/${sticker.stickerTemplate.id}/stickers`;
    const owned = dataOf(await ask<Sticker[]>({ url }));
    return owned && placeAmong(recordsOf(owned), sticker.id);
  }
  return pack?.id ? placeOfPack(ask, holder, pack.id, pack.packTemplate.id) : undefined;
}

/** A pack doesn't tell whether it is listed, and lists of packs go by category. */
async function placeOfPack(
  ask: Ask,
  holder: Holder,
  packId: number,
  templateId: number,
): Promise<Place | undefined> {
  const template = dataOf(await ask<PackTemplate>({ url: `packs/template/${templateId}/` }));
  if (!template) return undefined;
  const { categoryId } = template;
  const listed = await askForAll(
    ask,
    { url: `market/listed/users/${holder.id}/`, query: { categoryId, type: 'pack' } },
    ({ market }: UserListingsPage) => market,
  );
  if (listed?.some(({ pack }) => pack?.id === packId)) return 'listed';
  const unopened = await readPacks(ask, holder, categoryId);
  if (!listed || !unopened) return undefined;
  return unopened.some(({ id }) => id === packId) ? 'free' : 'gone';
}

/** Those of others come all at once. */
async function readPacks(ask: Ask, { id, isOther }: Holder, categoryId: number): Promise<Pack[] | undefined> {
  const query = { categoryId };
  const packsOf = ({ packs }: { packs: Pack[] }) => recordsOf(packs);
  if (!isOther) return askForAll(ask, { url: 'packs/user', query }, packsOf);
  const answer = dataOf(await ask<{ packs: Pack[] }>({ url: `packs/user/${id}`, query }));
  return answer && packsOf(answer);
}
