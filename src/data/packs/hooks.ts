import { skipToken, type UseQueryResult, useQuery } from '@tanstack/react-query';
import { CACHE_TIMES } from '../cacheTimes';
import { jwtQuery } from '../jwt';
import { queryClient } from '../queryClient';
import type { Pack, PackContents, PackTemplate } from '../records';
import {
  type CachedRead,
  type Reading,
  type RequestOptions,
  useInfiniteRequestWithJWT,
  useMutationWithJWT,
  usePostWithJWT,
  useRequestWithJWT,
} from '../requests';
import { SHOWS_ITEMS, userItemsChanged } from '../userItems';
import {
  fetchAllPackTemplates,
  fetchAllUserPacks,
  fetchPackTemplate,
  fetchPackTemplates,
  fetchPackTemplatesById,
  fetchUserPacks,
  fetchUserPacksCount,
  type PackTemplatesParams,
  postOpenPack,
} from './fetchers';
import { activePackGroups, groupOwnedPacks, type OwnedPackGroup } from './selections';

export { openingFailedText } from './fetchers';

export const allPackTemplatesKey = (...rest: [params?: PackTemplatesParams]) => ['allPackTemplates', ...rest];

/** The store's packs; what is no longer sold is left out. */
export const useActivePackTemplates = (params: PackTemplatesParams) =>
  useRequestWithJWT(allPackTemplatesKey(params), (jwt) => fetchAllPackTemplates(jwt, params), {
    ...CACHE_TIMES.catalogue,
    select: activePackGroups,
    // The same packs read again are looked at anew: a sale may have begun or ended meanwhile.
    structuralSharing: false,
  });

/** Every template, ended sales too: names and pictures of owned packs are looked up here. */
export const useAllPackTemplates = (
  params: PackTemplatesParams,
  options: RequestOptions<PackTemplate[]> = {},
) =>
  useRequestWithJWT(allPackTemplatesKey(params), (jwt) => fetchAllPackTemplates(jwt, params), {
    ...CACHE_TIMES.catalogue,
    ...options,
  });

export const packTemplatesKey = (...rest: [params?: PackTemplatesParams]) => ['packTemplates', ...rest];

/** Spare: screens use `useActivePackTemplates` or `useAllPackTemplates`. */
export const usePackTemplates = (params: PackTemplatesParams) =>
  useInfiniteRequestWithJWT(
    packTemplatesKey(params),
    (jwt, page) => fetchPackTemplates(jwt, page, params),
    CACHE_TIMES.catalogue,
  );

export const packTemplateKey = (...rest: [idOrIds?: number | readonly number[]]) => ['packTemplate', ...rest];

interface PackTemplateOptions<Result> {
  enabled?: boolean;
  /** What to show until the answer is there. */
  initialData?: Result;
  gcTime?: number;
  staleTime?: number;
}

/** One template by its id, without which nothing is asked for; or a list in the order of its ids. */
export function usePackTemplate(
  id: number | undefined,
  options?: PackTemplateOptions<PackTemplate>,
): UseQueryResult<PackTemplate, string>;
export function usePackTemplate(
  ids: readonly number[],
  options?: PackTemplateOptions<PackTemplate[]>,
): UseQueryResult<PackTemplate[], string>;
export function usePackTemplate(
  id: number | undefined | readonly number[],
  options: PackTemplateOptions<PackTemplate | PackTemplate[]> = {},
) {
  return useRequestWithJWT<PackTemplate | PackTemplate[]>(
    packTemplateKey(id),
    (jwt) => (typeof id === 'object' ? fetchPackTemplatesById(jwt, id) : fetchPackTemplate(jwt, Number(id))),
    { ...options, enabled: Boolean(id) && options.enabled },
  );
}

export const allOwnedPacksKey = (...rest: [categoryId?: number]) => ['allOwnedPacks', ...rest];

/** All unopened packs. Every opening asks for them in several places, which share what was read a moment ago. */
const useAllPacksOf = <Selected>(
  categoryId: number,
  select: (packs: Pack[]) => Selected,
  options: Reading = {},
) =>
  useRequestWithJWT(
    allOwnedPacksKey(categoryId),
    (jwt) =>
      fetchAllUserPacks(jwt, categoryId, (packs) => {
        // After a sign-out they would be the former user's.
        const isSignedIn = queryClient.getQueryData(jwtQuery.queryKey) === jwt;
        if (isSignedIn) queryClient.setQueryData(firstOwnedPacksKey(categoryId), packs);
      }),
    { ...CACHE_TIMES.progress, meta: SHOWS_ITEMS, select, ...options },
  );

/** Those of the pages that have come so far. */
const firstOwnedPacksKey = (categoryId: number) => ['firstOwnedPacks', categoryId];

/** The user's unopened packs by template name. */
export const useGroupedOwnedPacks = (categoryId: number) => useAllPacksOf(categoryId, groupOwnedPacks);

/** The groups that have come while many packs are still on their way. Each may get more. */
export function useFirstOwnedPacks(categoryId: number): OwnedPackGroup[] | undefined {
  const { data } = useQuery<Pack[]>(
    { queryKey: firstOwnedPacksKey(categoryId), queryFn: skipToken },
    queryClient,
  );
  return data && groupOwnedPacks(data);
}

/** Spare: screens use `useGroupedOwnedPacks`. */
export const useAllOwnedPacks = useGroupedOwnedPacks;

export const useAllOwnedPacksForTemplate = (categoryId: number, templateId: number, options?: Reading) =>
  useAllPacksOf(
    categoryId,
    (packs) => packs.filter(({ packTemplate }) => packTemplate?.id === templateId),
    options,
  );

export const ownedPacksKey = (...rest: [categoryId?: number]) => ['ownedPacks', ...rest];

/** Spare: screens use `useGroupedOwnedPacks`. */
export const useOwnedPacks = (categoryId: number) =>
  useInfiniteRequestWithJWT(ownedPacksKey(categoryId), (jwt, page) => fetchUserPacks(jwt, page, categoryId), {
    meta: SHOWS_ITEMS,
  });

export const userPacksCountKey = (...rest: [categoryId?: number]) => ['userPacksCount', ...rest];

export const userPacksCountRead = (categoryId: number): CachedRead<number> => [
  userPacksCountKey(categoryId),
  (jwt) => fetchUserPacksCount(jwt, categoryId),
  { ...CACHE_TIMES.start, meta: SHOWS_ITEMS },
];

export function useUserPacksCount(categoryId: number) {
  const [key, fetcher, options] = userPacksCountRead(categoryId);
  return useRequestWithJWT(key, fetcher, { ...options, placeholderData: (count) => count ?? 0 });
}

/** After a purchase, or an order whose outcome is unknown: the store's stock may have changed too. */
export function refreshBoughtPacks(): void {
  userItemsChanged();
  for (const queryKey of [packTemplateKey(), allPackTemplatesKey(), packTemplatesKey()]) {
    void queryClient.invalidateQueries({ queryKey });
  }
}

/** Asks anew whether the user still has a pack; a text says why there is no answer. */
export const useFindPack = (categoryId: number, packId: number) =>
  usePostWithJWT(async (jwt) => (await fetchAllUserPacks(jwt, categoryId)).some(({ id }) => id === packId));

/** Opens a pack and gives its contents. */
export const useOpenPackMutation = (packId: number) =>
  useMutationWithJWT<void, PackContents>((jwt) => postOpenPack(jwt, packId), {
    onSuccess: () => {
      // At once: nobody should be offered the opened pack while the lists are read again.
      queryClient.setQueriesData<Pack[]>({ queryKey: allOwnedPacksKey() }, (packs) =>
        packs?.filter(({ id }) => id !== packId),
      );
      userItemsChanged();
    },
  });
