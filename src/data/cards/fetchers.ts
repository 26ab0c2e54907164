import { fetchData, refusalOf } from '../fetchData';
import type { Card, CardTemplate, Sticker, StickerTemplate, UpgradeLevelCosts } from '../records';
import { recordsOf } from '../recordsOf';

/** As many templates as the service gives in one answer. */
const TEMPLATES_A_REQUEST = 10;

interface Answer {
  templates: Map<number, CardTemplate>;
  /** Why the service hasn't given the others. */
  failures: Map<number, unknown>;
}

/** One request after another. If nothing comes at all, the rest isn't asked for. */
async function readCardTemplates(jwt: string, ids: readonly number[]): Promise<Answer> {
  const templates = new Map<number, CardTemplate>();
  const failures = new Map<number, unknown>();
  const isUnanswered = (id: number) => failures.has(id) && refusalOf(String(failures.get(id))) === undefined;
  const read = async (some: readonly number[]): Promise<void> => {
    try {
      const query = { ids: some.join(',') };
      const answer = await fetchData<CardTemplate[]>(jwt, 'card-template/', { query });
      for (const template of recordsOf(answer)) templates.set(template.id, template);
      for (const id of some) failures.delete(id);
    } catch (failure) {
      for (const id of some) failures.set(id, failure);
      if (some.length > 1) await readAlone(some);
    }
  };
  /**
   * One that the service can't give keeps all of them away. Two go first: a service that is down gives neither, and is
   * spared the others.
   */
  const readAlone = async (some: readonly number[]) => {
    const first = some.slice(0, 2);
    await Promise.all(first.map((id) => read([id])));
    if (!first.every(isUnanswered)) await Promise.all(some.slice(2).map((id) => read([id])));
  };
  for (let start = 0; start < ids.length; start += TEMPLATES_A_REQUEST) {
    await read(ids.slice(start, start + TEMPLATES_A_REQUEST));
    if (templates.size === 0 && failures.size > 0) break;
  }
  return { templates, failures };
}

/** The rows of a list ask for their templates one by one, but within this many milliseconds. */
const MOMENT = 10;

interface SharedRead {
  jwt: string;
  ids: Set<number>;
  answer: Promise<Answer>;
}

let upcoming: SharedRead | undefined;

/**
 * The templates in the order of their ids. What is asked for in one moment shares its requests. One that can't be had
 * among others is missing alone.
 */
export async function fetchCardTemplates(jwt: string, ids: readonly number[] = []): Promise<CardTemplate[]> {
  // No row waits for the templates of more than one request.
  if (upcoming?.jwt !== jwt || upcoming.ids.size + ids.length > TEMPLATES_A_REQUEST) {
    const wanted = new Set<number>();
    const answer = new Promise<void>((resolve) => setTimeout(resolve, MOMENT)).then(() => {
      if (upcoming?.ids === wanted) upcoming = undefined;
      return readCardTemplates(jwt, [...wanted]);
    });
    upcoming = { jwt, ids: wanted, answer };
  }
  for (const id of ids) upcoming.ids.add(id);
  const { templates, failures } = await upcoming.answer;
  const known = ids.flatMap((id) => templates.get(id) ?? []);
  const failed = ids.find((id) => failures.has(id));
  if (known.length === 0 && failed !== undefined) throw failures.get(failed);
  return known;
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
