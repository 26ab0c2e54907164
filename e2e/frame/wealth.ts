import type { Funds, OwnedCardIds, OwnedStickerIds, OwnUser } from '@service/records';
import type { Account, LocalService } from './LocalService';

/** What the service says that somebody has: balances, unopened packs, cards and stickers. */
export async function wealthOf(service: LocalService, account?: Account) {
  const { id } = await service.reads<OwnUser>('user/info', account);
  const [funds, packs, cards, stickers] = await Promise.all([
    service.reads<Funds>('user/funds', account),
    service.reads<{ total: number }>('packs/count?categoryId=1', account),
    service.reads<OwnedCardIds[]>(`collections/users/${id}/cardids?categoryId=1`, account),
    service.reads<OwnedStickerIds[]>(`collections/users/${id}/stickerids?categoryId=1`, account),
  ]);
  const items = [
    ...cards.flatMap(({ cardIds }) => cardIds),
    ...stickers.flatMap(({ stickerIds }) => stickerIds),
  ];
  return { ...funds, packs: packs.total, items: items.length };
}
