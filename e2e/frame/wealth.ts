import { DEMO } from '@service/world/seedUsers';
import type { LocalService } from './LocalService';

/** What the service says that somebody has: balances, unopened packs, cards and stickers. */
export async function wealthOf(service: LocalService, account = DEMO) {
  const session = await service.storedSession(account);
  const { id } = JSON.parse(session['new:user'] ?? '{}');
  const read = async (path: string) => {
    const headers = { 'X-User-JWT': session['new:jwt:token'] ?? '' };
    const response = await fetch(`${service.url}/api/v1/${path}`, { headers });
    return (await response.json()).data;
  };
  const [funds, packs, cards, stickers] = await Promise.all([
    read('user/funds'),
    read('packs/count?categoryId=1'),
    read(`collections/users/${id}/cardids?categoryId=1`),
    read(`collections/users/${id}/stickerids?categoryId=1`),
  ]);
  const count = (templates: { cardIds?: number[]; stickerIds?: number[] }[]) =>
    templates.flatMap(({ cardIds, stickerIds }) => cardIds ?? stickerIds ?? []).length;
  return { ...funds, packs: packs.total, items: count(cards) + count(stickers) };
}
