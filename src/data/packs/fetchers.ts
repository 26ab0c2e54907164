/*
 * Loads pack templates and the user's own packs, and sends the requests that buy and open packs.
 * The page loaders fetch one page each, and the loaders of whole lists pass them to
 * `fetchAllPages`. Opening a pack only sends the request: the hook that calls it updates the
 * cached lists.
 */
import { t } from '@/translations/t';
import { fetchAllPages, fetchData } from '../fetchData';
import { formatSeasonsParam } from '../format/seasons';
import type { Pack, PackContents, PackTemplate } from '../records';
import { recordsOf } from '../recordsOf';

export interface PackTemplatesParams {
  categoryId: number;
  /** If absent, packs of all seasons. */
  season?: string;
}

export const fetchPackTemplates = async (
  jwt: string,
  page: number | undefined,
  { categoryId, season }: PackTemplatesParams,
) => {
  // The season is formatted even if it is absent, and a missing page means page 1.
  const query = { categoryId, season: formatSeasonsParam(season), page: page ?? 1 };
  return recordsOf(await fetchData<PackTemplate[]>(jwt, 'packs', { query }));
};

/**
 * Wraps each page in an object with `items`, the shape in which `fetchAllPages` takes its pages.
 */
export const fetchAllPackTemplates = (jwt: string, params: PackTemplatesParams) =>
  fetchAllPages(async (page) => ({ items: await fetchPackTemplates(jwt, page, params) }), {
    initialPageCount: 2,
  });

export const fetchPackTemplate = (jwt: string, id: number) =>
  fetchData<PackTemplate>(jwt, `packs/template/${id}/`);

/** Returns the templates in the order of `ids`. Leaves out those that can't be loaded, but fails if none can. */
export async function fetchPackTemplatesById(jwt: string, ids: readonly number[]): Promise<PackTemplate[]> {
  // Waits for every request, so one failure doesn't discard the templates that did load.
  const results = await Promise.allSettled(ids.map((id) => fetchPackTemplate(jwt, id)));
  // `allSettled` keeps the order of its input. For ids 4, 9 and 6, if 9 fails, the result is 4 and
  // then 6.
  const templates = recordsOf(
    results.flatMap((result) => (result.status === 'fulfilled' ? result.value : [])),
  );
  const failure = results.find((result) => result.status === 'rejected');
  // An empty `ids` has no failure, so it returns an empty list. If several requests failed, the
  // error of the first in the order of `ids` is thrown.
  if (failure && templates.length === 0) throw failure.reason;
  return templates;
}

export const fetchUserPacks = async (jwt: string, page: number | undefined, categoryId: number) =>
  recordsOf(
    (await fetchData<{ packs: Pack[] }>(jwt, 'packs/user', { query: { categoryId, page: page ?? 1 } })).packs,
  );

/**
 * `onProgress` receives packs before the whole list is complete, so its caller must not treat them
 * as all that the user owns.
 */
export const fetchAllUserPacks = (jwt: string, categoryId: number, onProgress?: (packs: Pack[]) => void) =>
  fetchAllPages(async (page) => ({ items: await fetchUserPacks(jwt, page, categoryId) }), {
    initialPageCount: 2,
    onProgress,
  });

/**
 * A response without a total counts as 0.
 */
export const fetchUserPacksCount = async (jwt: string, categoryId: number) =>
  (await fetchData<{ total?: number }>(jwt, 'packs/count', { query: { categoryId } })).total ?? 0;

/**
 * Returns a list that begins with the id of the first new pack.
 * @deprecated Doesn't handle lost responses. Use `buyPack`.
 */
export const postBuyPacks = (jwt: string, packTemplateId: number, amount: number) =>
  fetchData<number[]>(jwt, 'packs/buy', { method: 'POST', body: { packTemplateId, amount } });

/**
 * A function, so the text is looked up at each call instead of once when the module loads.
 */
export const openingFailedText = () => t('label_connectionLost', 'Connection lost.');

/**
 * The text is passed along for the case that no response arrives, when the pack may or may not
 * have been opened.
 */
export const postOpenPack = (jwt: string | null | undefined, packId: number) =>
  fetchData<PackContents>(jwt, 'packs/open2', {
    method: 'POST',
    body: { packId },
    noResponseText: openingFailedText(),
  });
