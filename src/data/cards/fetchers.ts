import { SECOND } from '@/platform/time';
import { fetchData, fetchReply, type Reply } from '../fetchData';
import type { Card, CardTemplate, Sticker, StickerTemplate, UpgradeLevelCosts } from '../records';
import { recordsOf } from '../recordsOf';

/** As many templates as the service gives in one answer. */
const TEMPLATES_A_REQUEST = 10;

/** What the service said when each was last asked for, alone or among others. */
type Replies = Map<number, Reply<CardTemplate[]>>;

async function ask(jwt: string, ids: readonly number[], replies: Replies) {
  const reply = await fetchReply<CardTemplate[]>(jwt, 'card-template/', { query: { ids: ids.join(',') } });
  for (const id of ids) replies.set(id, reply);
  return reply.failure;
}

/** One request after another. Fails when the service seems to be down, however much has come before. */
async function readCardTemplates(jwt: string, ids: readonly number[]): Promise<Replies> {
  const replies: Replies = new Map();
  for (let start = 0; start < ids.length; start += TEMPLATES_A_REQUEST) {
    const some = ids.slice(start, start + TEMPLATES_A_REQUEST);
    const failure = await ask(jwt, some, replies);
    if (!failure || some.length === 1) continue;
    // One that the service can't give keeps all of them away. Two go first: a service that is down gives neither, and
    // is spared the others.
    const askAlone = (id: number) => ask(jwt, [id], replies);
    const [one, other] = await Promise.all(some.slice(0, 2).map(askAlone));
    if (one?.isFinal === false && other?.isFinal === false) throw one.reason;
    await Promise.all(some.slice(2).map(askAlone));
  }
  return replies;
}

const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** The rows of a list ask for their templates one by one, but within this many milliseconds. */
const MOMENT = 10;

interface SharedRead {
  jwt: string;
  ids: Set<number>;
  replies: Promise<Replies>;
}

let upcoming: SharedRead | undefined;

/** What is asked for in one moment shares its requests. */
function readTogether(jwt: string, ids: readonly number[]): Promise<Replies> {
  // No row waits for the templates of more than one request.
  if (upcoming?.jwt !== jwt || upcoming.ids.size + ids.length > TEMPLATES_A_REQUEST) {
    const wanted = new Set<number>();
    const replies = wait(MOMENT).then(() => {
      if (upcoming?.ids === wanted) upcoming = undefined;
      return readCardTemplates(jwt, [...wanted]);
    });
    upcoming = { jwt, ids: wanted, replies };
  }
  for (const id of ids) upcoming.ids.add(id);
  return upcoming.replies;
}

const findTemplate = (id: number, templates: readonly CardTemplate[] | undefined) =>
  recordsOf(templates).find((template) => template.id === id);

/**
 * The templates in the order of their ids. One that can't be had among others is missing alone, unless an `earlier`
 * read has given it.
 */
export async function fetchCardTemplates(
  jwt: string,
  ids: readonly number[] = [],
  earlier?: readonly CardTemplate[],
): Promise<CardTemplate[]> {
  const replies = await readTogether(jwt, ids);
  const [failure] = ids.flatMap((id) => replies.get(id)?.failure ?? []);
  if (failure && !ids.some((id) => findTemplate(id, replies.get(id)?.data))) throw failure.reason;
  // Others have come: either this was a moment's trouble, or it will never come.
  const lost = ids.filter((id) => replies.get(id)?.failure?.isFinal === false);
  if (lost.length > 0) {
    await wait(SECOND);
    await Promise.all(lost.map((id) => ask(jwt, [id], replies)));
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
