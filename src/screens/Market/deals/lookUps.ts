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
import { isUnavailable } from '@/platform/http';
import type { MarketItem } from '@/routes/market';

/*
 * Requests for finding out whether a deal has gone through, for example after its response was lost. All return
 * undefined if the service can't be reached.
 */

/** Returns null if the listing has been sold or removed. */
export async function readListing(ask: Ask, marketId: number): Promise<ListedPrice | null | undefined> {
  const reply = await ask<ListedPrice>({ url: `market/listed/${marketId}` });
  if ('data' in reply) return reply.data ?? null;
  return 'refusal' in reply && !isUnavailable(reply.status) ? null : undefined;
}

export async function readOffers(ask: Ask, isOutgoing: boolean): Promise<MarketCounterOffer[] | undefined> {
  const offers = dataOf(
    await ask<MarketCounterOffer[]>({ url: 'market/counter-offers', query: { self: isOutgoing } }),
  );
  return offers && recordsOf(offers);
}

type Ownership = 'unlisted' | 'listed' | 'notOwned';

function ownershipAmong(copies: readonly { id: number; isMarketList: boolean }[], id: number): Ownership {
  const copy = copies.find((one) => one.id === id);
  if (!copy) return 'notOwned';
  return copy.isMarketList ? 'listed' : 'unlisted';
}

interface Owner {
  id: number;
  /** The service has a different request for other users' packs. */
  isOther?: boolean;
}

export async function readOwnership(
  ask: Ask,
  owner: Owner,
  { card, sticker, pack }: MarketItem,
): Promise<Ownership | undefined> {
  if (card) {
    const url = `cards/owned/${card.cardTemplateId}/users/${owner.id}`;
    const owned = dataOf(await ask<{ cards: Card[] }>({ url }));
    return owned && ownershipAmong(recordsOf(owned.cards), card.id);
  }
  if (sticker) {
    const url = `collections/users/${owner.id}/sticker-templates/${sticker.stickerTemplate.id}/stickers`;
    const owned = dataOf(await ask<Sticker[]>({ url }));
    return owned && ownershipAmong(recordsOf(owned), sticker.id);
  }
  return pack?.id ? readPackOwnership(ask, owner, pack.id, pack.packTemplate.id) : undefined;
}

/**
 * Packs have no field that says whether they are listed, so this looks for the pack in the owner's listings and
 * unopened packs. Both requests take a category, which the template has.
 */
async function readPackOwnership(
  ask: Ask,
  owner: Owner,
  packId: number,
  templateId: number,
): Promise<Ownership | undefined> {
  const template = dataOf(await ask<PackTemplate>({ url: `packs/template/${templateId}/` }));
  if (!template) return undefined;
  const { categoryId } = template;
  const listed = await askAllPages(
    ask,
    { url: `market/listed/users/${owner.id}/`, query: { categoryId, type: 'pack' } },
    ({ market }: UserListingsPage) => market,
  );
  if (listed?.some(({ pack }) => pack?.id === packId)) return 'listed';
  const unopened = await readPacks(ask, owner, categoryId);
  if (!listed || !unopened) return undefined;
  return unopened.some(({ id }) => id === packId) ? 'unlisted' : 'notOwned';
}

/** The service splits only the signed-in user's packs into pages. */
async function readPacks(ask: Ask, { id, isOther }: Owner, categoryId: number): Promise<Pack[] | undefined> {
  const query = { categoryId };
  const packsOf = ({ packs }: { packs: Pack[] }) => recordsOf(packs);
  if (!isOther) return askAllPages(ask, { url: 'packs/user', query }, packsOf);
  const answer = dataOf(await ask<{ packs: Pack[] }>({ url: `packs/user/${id}`, query }));
  return answer && packsOf(answer);
}
