import { skipToken, type UseQueryResult, useQuery } from '@tanstack/react-query';
import { CACHE_TIMES } from '../cacheTimes';
import { jwtQuery } from '../jwt';
import { queryClient } from '../queryClient';
import type { Pack, PackContents, PackTemplate } from '../records';
import {
  type HookOptions,
  type RequestOptions,
  type SharedQuery,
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

/** Leaves out packs whose sale has ended, and starter, limited and legacy packs. */
export const useActivePackTemplates = (params: PackTemplatesParams) =>
  useRequestWithJWT(allPackTemplatesKey(params), (jwt) => fetchAllPackTemplates(jwt, params), {
    ...CACHE_TIMES.catalogue,
    select: activePackGroups,
    // Filter the packs again after every refetch, even if they haven't changed: a sale may have ended.
    structuralSharing: false,
  });

/** Pack templates, including those that the store no longer sells. */
export const useAllPackTemplates = (
  params: PackTemplatesParams,
  options: RequestOptions<PackTemplate[]> = {},
) =>
  useRequestWithJWT(allPackTemplatesKey(params), (jwt) => fetchAllPackTemplates(jwt, params), {
    ...CACHE_TIMES.catalogue,
    ...options,
  });

export const packTemplatesKey = (...rest: [params?: PackTemplatesParams]) => ['packTemplates', ...rest];

/** Not used yet: screens use `useActivePackTemplates` or `useAllPackTemplates`. */
export const usePackTemplates = (params: PackTemplatesParams) =>
  useInfiniteRequestWithJWT(
    packTemplatesKey(params),
    (jwt, page) => fetchPackTemplates(jwt, page, params),
    CACHE_TIMES.catalogue,
  );

export const packTemplateKey = (...rest: [idOrIds?: number | readonly number[]]) => ['packTemplate', ...rest];

interface PackTemplateOptions<Result> {
  enabled?: boolean;
  initialData?: Result;
  gcTime?: number;
  staleTime?: number;
}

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

const useAllPacksOf = <Selected>(
  categoryId: number,
  select: (packs: Pack[]) => Selected,
  options: HookOptions = {},
) =>
  useRequestWithJWT(
    allOwnedPacksKey(categoryId),
    (jwt) =>
      fetchAllUserPacks(jwt, categoryId, (packs) => {
        // If the user has signed out since, don't cache the packs: the next user would see them.
        const isSignedIn = queryClient.getQueryData(jwtQuery.queryKey) === jwt;
        if (isSignedIn) queryClient.setQueryData(firstOwnedPacksKey(categoryId), packs);
      }),
    { ...CACHE_TIMES.progress, meta: SHOWS_ITEMS, select, ...options },
  );

/** Query key for the packs that have loaded while more are still loading. */
const firstOwnedPacksKey = (categoryId: number) => ['firstOwnedPacks', categoryId];

export const useGroupedOwnedPacks = (categoryId: number) => useAllPacksOf(categoryId, groupOwnedPacks);

/** The user's pack groups while more packs are loading. Any group may still grow. */
export function useFirstOwnedPacks(categoryId: number): OwnedPackGroup[] | undefined {
  const { data } = useQuery<Pack[]>(
    { queryKey: firstOwnedPacksKey(categoryId), queryFn: skipToken },
    queryClient,
  );
  return data && groupOwnedPacks(data);
}

/** Not used yet: screens use `useGroupedOwnedPacks`. */
export const useAllOwnedPacks = useGroupedOwnedPacks;

export const useAllOwnedPacksForTemplate = (categoryId: number, templateId: number, options?: HookOptions) =>
  useAllPacksOf(
    categoryId,
    (packs) => packs.filter(({ packTemplate }) => packTemplate?.id === templateId),
    options,
  );

export const ownedPacksKey = (...rest: [categoryId?: number]) => ['ownedPacks', ...rest];

/** Not used yet: screens use `useGroupedOwnedPacks`. */
export const useOwnedPacks = (categoryId: number) =>
  useInfiniteRequestWithJWT(ownedPacksKey(categoryId), (jwt, page) => fetchUserPacks(jwt, page, categoryId), {
    meta: SHOWS_ITEMS,
  });

export const userPacksCountKey = (...rest: [categoryId?: number]) => ['userPacksCount', ...rest];

export const userPacksCountQuery = (categoryId: number): SharedQuery<number> => [
  userPacksCountKey(categoryId),
  (jwt) => fetchUserPacksCount(jwt, categoryId),
  { ...CACHE_TIMES.start, meta: SHOWS_ITEMS },
];

export function useUserPacksCount(categoryId: number) {
  const [key, fetcher, options] = userPacksCountQuery(categoryId);
  return useRequestWithJWT(key, fetcher, { ...options, placeholderData: (count) => count ?? 0 });
}

/** Call after a purchase, even if its outcome is unknown. The store's stock may have changed too. */
export function refreshBoughtPacks(): void {
  userItemsChanged();
  for (const queryKey of [packTemplateKey(), allPackTemplatesKey(), packTemplatesKey()]) {
    void queryClient.invalidateQueries({ queryKey });
  }
}

/** Returns a callback that checks whether the user still has a pack. If that fails, it resolves with an error text. */
export const useFindPack = (categoryId: number, packId: number) =>
  usePostWithJWT(async (jwt) => (await fetchAllUserPacks(jwt, categoryId)).some(({ id }) => id === packId));

export const useOpenPackMutation = (packId: number) =>
  useMutationWithJWT<void, PackContents>((jwt) => postOpenPack(jwt, packId), {
    onSuccess: () => {
      // Remove the pack immediately: during the refetch, the user could try to open it again.
      queryClient.setQueriesData<Pack[]>({ queryKey: allOwnedPacksKey() }, (packs) =>
        packs?.filter(({ id }) => id !== packId),
      );
      userItemsChanged();
    },
  });
