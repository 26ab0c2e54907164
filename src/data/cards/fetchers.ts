import { fetchData } from '../fetchData';
import type { Card, CardTemplate, Sticker, StickerTemplate, UpgradeLevelCosts } from '../records';
import { recordsOf } from '../recordsOf';

/** As many templates as the service gives in one answer. */
const TEMPLATES_A_REQUEST = 10;

/** One request after another: a failure ends the rest. */
export async function fetchCardTemplates(jwt: string, ids: readonly number[] = []): Promise<CardTemplate[]> {
  const templates: CardTemplate[] = [];
  for (let start = 0; start < ids.length; start += TEMPLATES_A_REQUEST) {
    const chunk = ids.slice(start, start + TEMPLATES_A_REQUEST).join(',');
    templates.push(
      ...recordsOf(await fetchData<CardTemplate[]>(jwt, 'card-template/', { query: { ids: chunk } })),
    );
  }
  return templates;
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
