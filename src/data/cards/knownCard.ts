import { userCardIdsForCollectionKey } from '../collections/hooks';
import { queryClient } from '../queryClient';
import type { Card, CardTemplate } from '../records';
import { userCardsKey } from './hooks';
import { cardTemplatesForCollectionKey, cardTemplatesKey } from './templateHooks';

export type KnownCard = Pick<Card, 'id'> & Partial<Card>;

/** Lists hold their cards at most so deep: pages of records with a card in each. */
const DEPTH = 4;

function cardIn(data: unknown, cardId: number, depth = DEPTH): Card | undefined {
  if (typeof data !== 'object' || data === null || depth < 0) return;
  if ('cardTemplateId' in data) {
    const card = data as Card;
    return card.id === cardId && card.uuid ? card : undefined;
  }
  for (const part of Object.values(data)) {
    const card = cardIn(part, cardId, depth - 1);
    if (card) return card;
  }
}

const answersOf = <Data>(...keys: unknown[][]) =>
  keys.flatMap((queryKey) =>
    queryClient.getQueriesData<Data>({ queryKey }).flatMap(([, data]) => data ?? []),
  );

/** Grids know no cards, but which ones the user has of each template. */
function cardOfGrid(cardId: number): KnownCard | undefined {
  const owned = answersOf<Record<string, unknown>>(userCardsKey(), userCardIdsForCollectionKey());
  for (const [templateId, ids] of owned.flatMap(Object.entries)) {
    if (Array.isArray(ids) && ids.includes(cardId)) return { id: cardId, cardTemplateId: Number(templateId) };
  }
}

/**
 * What has been shown of a card before: the card as a list has it, or only its template. It is there at once, for
 * the moment until the card itself has come.
 */
export function knownCard(cardId: number): KnownCard | undefined {
  const lists = queryClient.getQueryCache().findAll({ predicate: ({ meta }) => meta?.showsItems === true });
  let card: KnownCard | undefined;
  for (const { state } of lists) card ??= cardIn(state.data, cardId);
  card ??= cardOfGrid(cardId);
  if (!card || card.cardTemplate) return card;
  const templates = answersOf<CardTemplate | CardTemplate[]>(
    cardTemplatesKey(),
    cardTemplatesForCollectionKey(),
  );
  return { ...card, cardTemplate: templates.flat().find(({ id }) => id === Number(card.cardTemplateId)) };
}
