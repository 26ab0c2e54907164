import { SECOND } from '@/platform/time';
import { fetchData, fetchReply, type Reply } from '../fetchData';
import type { Card, CardTemplate, Sticker, StickerTemplate, UpgradeLevelCosts } from '../records';
import { recordsOf } from '../recordsOf';

/** The service returns at most this many templates per request. */
const MAX_TEMPLATES_PER_REQUEST = 10;

/** The latest reply for each template id. Ids that were requested together share a reply. */
type Replies = Map<number, Reply<CardTemplate[]>>;

async function requestTemplates(jwt: string, ids: readonly number[], replies: Replies) {
  const reply = await fetchReply<CardTemplate[]>(jwt, 'card-template/', { query: { ids: ids.join(',') } });
  for (const id of ids) replies.set(id, reply);
  return reply.failure;
}

/** Throws if the service seems to be down, even if some templates have loaded. */
async function fetchReplies(jwt: string, ids: readonly number[]): Promise<Replies> {
  const replies: Replies = new Map();
  for (let start = 0; start < ids.length; start += MAX_TEMPLATES_PER_REQUEST) {
    const batchIds = ids.slice(start, start + MAX_TEMPLATES_PER_REQUEST);
    const failure = await requestTemplates(jwt, batchIds, replies);
    if (!failure || batchIds.length === 1) continue;
    // If the service can't return one of the templates, the whole request may fail, so request each one alone. Begin
    // with two: if neither gets a usable response, the service seems to be down, so don't request the rest.
    const requestOne = (id: number) => requestTemplates(jwt, [id], replies);
    const [one, other] = await Promise.all(batchIds.slice(0, 2).map(requestOne));
    if (one?.isFinal === false && other?.isFinal === false) throw one.reason;
    await Promise.all(batchIds.slice(2).map(requestOne));
  }
  return replies;
}

const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** Each row of a list requests its own templates. Wait this many milliseconds, to combine them into one request. */
const BATCH_DELAY = 10;

interface Batch {
  jwt: string;
  ids: Set<number>;
  replies: Promise<Replies>;
}

let nextBatch: Batch | undefined;

function fetchTogether(jwt: string, ids: readonly number[]): Promise<Replies> {
  // Begin another batch when this one is full, so that their requests run at the same time.
  if (nextBatch?.jwt !== jwt || nextBatch.ids.size + ids.length > MAX_TEMPLATES_PER_REQUEST) {
    const batchIds = new Set<number>();
    const replies = wait(BATCH_DELAY).then(() => {
      if (nextBatch?.ids === batchIds) nextBatch = undefined;
      return fetchReplies(jwt, [...batchIds]);
    });
    nextBatch = { jwt, ids: batchIds, replies };
  }
  for (const id of ids) nextBatch.ids.add(id);
  return nextBatch.replies;
}

const findTemplate = (id: number, templates: readonly CardTemplate[] | undefined) =>
  recordsOf(templates).find((template) => template.id === id);

/**
 * Returns the templates in the order of `ids`. If some can't be loaded, uses those from an `earlier` result, or leaves
 * them out.
 */
export async function fetchCardTemplates(
  jwt: string,
  ids: readonly number[] = [],
  earlier?: readonly CardTemplate[],
): Promise<CardTemplate[]> {
  const replies = await fetchTogether(jwt, ids);
  const [failure] = ids.flatMap((id) => replies.get(id)?.failure ?? []);
  if (failure && !ids.some((id) => findTemplate(id, replies.get(id)?.data))) throw failure.reason;
  // Other templates have loaded, so the service is up. Retry those without a response, but only once: the service may
  // never return them.
  const withoutResponse = ids.filter((id) => replies.get(id)?.failure?.isFinal === false);
  if (withoutResponse.length > 0) {
    await wait(SECOND);
    await Promise.all(withoutResponse.map((id) => requestTemplates(jwt, [id], replies)));
  }
  return ids.flatMap((id) => findTemplate(id, replies.get(id)?.data ?? earlier) ?? []);
}

export const fetchCardTemplatesForCollection = async (jwt: string, collectionId: number) =>
  recordsOf(await fetchData<CardTemplate[]>(jwt, `collections/${collectionId}/card-templates`));

export const fetchStickerTemplatesForCollection = async (jwt: string, collectionId: number) =>
  recordsOf(await fetchData<StickerTemplate[]>(jwt, `collections/${collectionId}/sticker-templates`));

export const fetchCardTemplateForUuid = async (jwt: string, uuid: string) =>
  (await fetchData<{ cardTemplate: CardTemplate }>(jwt, `uuid/card-template/${encodeURIComponent(uuid)}`))
    .cardTemplate;

export const fetchCard = (jwt: string, cardId: number) => fetchData<Card>(jwt, `cards/${cardId}`);

export const fetchCardUpgradeLevelCosts = (jwt: string, cardId: number) =>
  fetchData<UpgradeLevelCosts>(jwt, `cards/${cardId}/upgrade-level-costs`);

export const fetchOwnedCardsForCardTemplate = async (jwt: string, userId: number, cardTemplateId: number) =>
  recordsOf((await fetchData<{ cards: Card[] }>(jwt, `cards/owned/${cardTemplateId}/users/${userId}`)).cards);

export const fetchOwnedStickersForStickerTemplate = async (
  jwt: string,
  userId: number,
  stickerTemplateId: number,
) =>
  recordsOf(
    await fetchData<Sticker[]>(
      jwt,
      `collections/users/${userId}/sticker-templates/${stickerTemplateId}/stickers`,
    ),
  );
