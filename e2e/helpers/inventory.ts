import type { Funds, OwnedCardIds, OwnedStickerIds, OwnUser } from '@service/records';
import type { Account, LocalService } from './LocalService';

/** An account's balances, and its number of packs and of items (cards and stickers) in the app's default category. */
export async function fetchInventory(service: LocalService, account?: Account) {
  const { id } = await service.get<OwnUser>('user/info', account);
  const [funds, packs, cards, stickers] = await Promise.all([
    service.get<Funds>('user/funds', account),
    service.get<{ total: number }>('packs/count?categoryId=1', account),
    service.get<OwnedCardIds[]>(`collections/users/${id}/cardids?categoryId=1`, account),
    service.get<OwnedStickerIds[]>(`collections/users/${id}/stickerids?categoryId=1`, account),
  ]);
  const items = [
    ...cards.flatMap(({ cardIds }) => cardIds),
    ...stickers.flatMap(({ stickerIds }) => stickerIds),
  ];
  return { ...funds, packs: packs.total, items: items.length };
}
