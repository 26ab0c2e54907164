import { userCardIdsForCollectionKey } from '../collections/hooks';
import { queryClient } from '../queryClient';
import type { Card, CardTemplate } from '../records';
import { userCardsKey } from './hooks';
import { cardTemplatesForCollectionKey, cardTemplatesKey } from './templateHooks';

export type KnownCard = Pick<Card, 'id'> & Partial<Card>;

/** How deep to search cached data for cards. Enough to find those in rosters. */
const MAX_DEPTH = 4;

function findCard(data: unknown, cardId: number, depth = MAX_DEPTH): Card | undefined {
  if (typeof data !== 'object' || data === null || depth < 0) return;
  if ('cardTemplateId' in data) {
    const card = data as Card;
    return card.id === cardId && card.uuid ? card : undefined;
  }
  for (const part of Object.values(data)) {
    const card = findCard(part, cardId, depth - 1);
    if (card) return card;
  }
}

const cachedDataOf = <Data>(...keys: unknown[][]) =>
  keys.flatMap((queryKey) =>
    queryClient.getQueriesData<Data>({ queryKey }).flatMap(([, data]) => data ?? []),
  );

/**
 * Finds out which template a card belongs to. The data cached for grids contains no cards, only the ids of the user's
 * copies, by template.
 */
function findCardInGrids(cardId: number): KnownCard | undefined {
  const owned = cachedDataOf<Record<string, unknown>>(userCardsKey(), userCardIdsForCollectionKey());
  for (const [templateId, ids] of owned.flatMap(Object.entries)) {
    if (Array.isArray(ids) && ids.includes(cardId)) return { id: cardId, cardTemplateId: Number(templateId) };
  }
}

/**
 * Returns what the cache has of a card: its record from a list, or only its template. Shown until the card itself has
 * loaded.
 */
export function knownCard(cardId: number): KnownCard | undefined {
  const lists = queryClient.getQueryCache().findAll({ predicate: ({ meta }) => meta?.showsItems === true });
  let card: KnownCard | undefined;
  for (const { state } of lists) card ??= findCard(state.data, cardId);
  card ??= findCardInGrids(cardId);
  if (!card || card.cardTemplate) return card;
  const templates = cachedDataOf<CardTemplate | CardTemplate[]>(
    cardTemplatesKey(),
    cardTemplatesForCollectionKey(),
  );
  return { ...card, cardTemplate: templates.flat().find(({ id }) => id === Number(card.cardTemplateId)) };
}
