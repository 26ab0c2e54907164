/*
 * Reads a user's main shelf or a page of shelves, and writes a shelf back. `patchShowcase` takes a
 * shelf as `fetchShowcase` returns it: the path needs its `id`, and its other fields are sent back
 * unchanged.
 */
import { fetchData } from '../fetchData';
import type { Showcase } from '../records';
import { recordsOf } from '../recordsOf';

export const fetchShowcase = (jwt: string | null | undefined, userId: number) =>
  fetchData<Showcase>(jwt, `showcase/${userId}/main`);

export const fetchShowcaseShelves = async (
  jwt: string,
  page: number | undefined,
  userId: number,
  minimized?: boolean,
) => {
  // Pages count from 1, which is also used when no page is given.
  const query = { page: page ?? 1, minimized };
  return recordsOf(
    (await fetchData<{ showcases: Showcase[] }>(jwt, `showcase/${userId}/shelves`, { query })).showcases,
  );
};

/** Replaces all items on a shelf with these cards. */
export const patchShowcase = (
  jwt: string | null | undefined,
  { cards: _cards, stickers: _stickers, ...shelf }: Showcase,
  cardIds: readonly number[],
) =>
  fetchData<unknown>(jwt, `showcase/shelf/${shelf.id}`, {
    method: 'PATCH',
    body: { ...shelf, cardIds, stickerIds: [] },
  });
