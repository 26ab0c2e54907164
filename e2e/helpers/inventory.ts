import type { Funds, OwnedCardIds, OwnedStickerIds, OwnUser } from '@service/records';
import type { Account, LocalService } from './LocalService';

/** The balances of an account, and how many unopened packs and items (cards and stickers) it has in category 1. */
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
