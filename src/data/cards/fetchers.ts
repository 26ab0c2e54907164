import { fetchData } from '../fetchData';
import type { Card, CardTemplate, Sticker, StickerTemplate, UpgradeLevelCosts } from '../records';
import { recordsOf } from '../recordsOf';

/** As many templates as the service gives in one answer. */
const TEMPLATES_A_REQUEST = 10;

/** One request after another: a failure ends the rest. */
async function readCardTemplates(jwt: string, ids: readonly number[]): Promise<Map<number, CardTemplate>> {
  const templates = new Map<number, CardTemplate>();
  for (let start = 0; start < ids.length; start += TEMPLATES_A_REQUEST) {
    const chunk = ids.slice(start, start + TEMPLATES_A_REQUEST).join(',');
    const answer = await fetchData<CardTemplate[]>(jwt, 'card-template/', { query: { ids: chunk } });
    for (const template of recordsOf(answer)) templates.set(template.id, template);
  }
  return templates;
}

/** The rows of a list ask for their templates one by one, but within this many milliseconds. */
const MOMENT = 10;

interface SharedRead {
  jwt: string;
  ids: Set<number>;
  answer: Promise<Map<number, CardTemplate>>;
}

let upcoming: SharedRead | undefined;

/** The templates in the order of their ids. What is asked for in one moment shares its requests. */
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
  const templates = await upcoming.answer;
  return ids.flatMap((id) => templates.get(id) ?? []);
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
