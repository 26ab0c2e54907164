import { type Ask, askAllPages, dataOf } from '@/core/slices/ask';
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
 * Requests for reconciling a deal whose response was lost. All return undefined if the service can't be reached.
 */

/** One of the user's listings; null if it has been sold or removed. */
export async function readListing(ask: Ask, marketId: number): Promise<ListedPrice | null | undefined> {
  const reply = await ask<ListedPrice>({ url: `market/listed/${marketId}` });
  if ('data' in reply) return reply.data ?? null;
  return 'refusal' in reply && !isUnavailable(reply.status) ? null : undefined;
}

/** The open offers that the user has made (`isMaker`) or received. */
export async function readOffers(ask: Ask, isMaker: boolean): Promise<MarketCounterOffer[] | undefined> {
  const offers = dataOf(
    await ask<MarketCounterOffer[]>({ url: 'market/counter-offers', query: { self: isMaker } }),
  );
  return offers && recordsOf(offers);
}

/** Whether a user owns an item, and if so, whether it is for sale. */
type Place = 'free' | 'listed' | 'gone';

function placeAmong(copies: readonly { id: number; isMarketList: boolean }[], id: number): Place {
  const copy = copies.find((one) => one.id === id);
  if (!copy) return 'gone';
  return copy.isMarketList ? 'listed' : 'free';
}

interface Holder {
  id: number;
  /** Set if this isn't the signed-in user. */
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

/** Packs have no field that says whether they are listed, and lists of packs need a category. */
async function placeOfPack(
  ask: Ask,
  holder: Holder,
  packId: number,
  templateId: number,
): Promise<Place | undefined> {
  const template = dataOf(await ask<PackTemplate>({ url: `packs/template/${templateId}/` }));
  if (!template) return undefined;
  const { categoryId } = template;
  const listed = await askAllPages(
    ask,
    { url: `market/listed/users/${holder.id}/`, query: { categoryId, type: 'pack' } },
    ({ market }: UserListingsPage) => market,
  );
  if (listed?.some(({ pack }) => pack?.id === packId)) return 'listed';
  const unopened = await readPacks(ask, holder, categoryId);
  if (!listed || !unopened) return undefined;
  return unopened.some(({ id }) => id === packId) ? 'free' : 'gone';
}

/** Other users' packs aren't paged. */
async function readPacks(ask: Ask, { id, isOther }: Holder, categoryId: number): Promise<Pack[] | undefined> {
  const query = { categoryId };
  const packsOf = ({ packs }: { packs: Pack[] }) => recordsOf(packs);
  if (!isOther) return askAllPages(ask, { url: 'packs/user', query }, packsOf);
  const answer = dataOf(await ask<{ packs: Pack[] }>({ url: `packs/user/${id}`, query }));
  return answer && packsOf(answer);
}
