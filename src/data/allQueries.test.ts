/*
 * Runs the query hooks against a local service. The first test renders each entry of `QUERIES`
 * alone and waits for content without an error. The second renders them all together, changes what
 * the user owns through a separate client, triggers one refresh, and then refetches everything to
 * find entries that were still out of date. Both share one service world and one `queryClient`,
 * and the parameters below are picked from that world. The second test changes the world, so it
 * comes last.
 */
import { configureStore } from '@reduxjs/toolkit';
import { circuitPlans } from '@service/domains/circuits/book';
import { craftingPlans } from '@service/domains/crafting/plans';
import { marketBook } from '@service/domains/market/book';
import { signIn } from '@service/testClient';
import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createBareStore } from '@/testing/createBareStore';
import { startService } from '@/testing/startService';
import { queryClient } from './queryClient';
import * as hooks from './queryHooks';
import type { CraftingPlan, TradesPage } from './records';

const connection = startService();
const { catalogue, items, users } = connection.world;
/**
 * Read before `beforeAll` replaces the defaults, so that the app's other query options stay in
 * force during the tests.
 */
const queries = queryClient.getDefaultOptions().queries;

const userId = users.named('collector').id;
const categoryId = 1;
const season = '2022';
const current = catalogue.collections.filter((one) => one.categoryId === categoryId && one.season === season);
const collectionId = current[0]?.collection.id ?? 0;
/**
 * Must be a collection with stickers, because the first test rejects an empty result from the
 * sticker hooks.
 */
const stickerCollectionId = current.find((one) => one.stickerTemplateIds.length > 0)?.collection.id ?? 0;
/**
 * The card's template must have a level, because the second test upgrades this card.
 */
const card = items.cards
  .of(userId)
  .find(({ cardTemplateId }) => catalogue.cardTemplate(cardTemplateId).level);
const sticker = items.stickers.of(userId)[0];
// Stops early with a clear message, and lets TypeScript treat both as defined from here on.
if (!card || !sticker) throw new Error('The demonstration user owns too little.');
const { id: cardId, cardTemplateId } = card;
const { id: stickerId, stickerTemplateId } = sticker;
const uuid = catalogue.cardTemplate(cardTemplateId).uuid;
const collections = { categoryId, userId, seasons: [season] };
const today = new Date();
const listing = { type: 'card', categoryId, userId } as const;
/**
 * A card that is on the market. Its market id, template and own id are the parameters of several
 * market hooks below.
 */
const listed = items.cards.of(userId).find(({ marketId }) => marketId);
/**
 * Taken from a pack the user owns in this category, so that looking up owned packs by this
 * template finds at least one.
 */
const packTemplateId =
  items.packs.of(userId).find(({ packTemplate }) => packTemplate.categoryId === categoryId)?.packTemplateId ??
  0;
/**
 * Takes the first key of the sticker shelf, or undefined if the shelf is empty.
 */
const [stickerOnSale] = marketBook(connection.world).shelf('sticker').keys();
const rosterId = 1;
const opponentId = circuitPlans(connection.world)[0]?.stages[0]?.rosters[0]?.ut_pve_roster_id ?? 0;

/** Every query hook, with parameters for which the local service has data. */
const QUERIES: Record<string, () => { data: unknown; error: unknown }> = {
  // Each hook is wrapped in a function because hooks may run only while a component renders. The
  // key is the test's name, and is also what `MAY_BE_EMPTY` refers to.
  useAchievements: () => hooks.useAchievements({ categoryId, userId }),
  useNextAchievement: () => hooks.useNextAchievement({ categoryId, userId }),
  useAlerts: () => hooks.useAlerts(categoryId),
  useAlertsCount: () => hooks.useAlertsCount(categoryId),
  // `getMonth()` counts from 0, so January gives 0 + 1 = 1, as the calendar expects.
  useContentCalendar: () => hooks.useContentCalendar(categoryId, today.getFullYear(), today.getMonth() + 1),
  useCard: () => hooks.useCard(cardId),
  useCardUpgradeLevelCosts: () => hooks.useCardUpgradeLevelCosts(cardId),
  useOwnedCardsForTemplate: () => hooks.useOwnedCardsForTemplate(userId, cardTemplateId),
  useOwnedStickersForTemplate: () => hooks.useOwnedStickersForTemplate(userId, stickerTemplateId),
  useSticker: () => hooks.useSticker({ userId, stickerId, stickerTemplateId }),
  useCardTemplates: () => hooks.useCardTemplates([cardTemplateId]),
  useCardTemplatesForCollection: () => hooks.useCardTemplatesForCollection(collectionId),
  useCardTemplatesForUuid: () => hooks.useCardTemplatesForUuid(uuid),
  useStickerTemplatesForCollection: () => hooks.useStickerTemplatesForCollection(stickerCollectionId),
  useAllPlayers: () => hooks.useAllPlayers(categoryId),
  usePlayer: () => hooks.usePlayer(categoryId, 1),
  usePaginatedPlayers: () => hooks.usePaginatedPlayers(categoryId, 2),
  usePlayerRoles: () => hooks.usePlayerRoles(categoryId),
  useAllStreamers: () => hooks.useAllStreamers(2),
  useStreamer: () => hooks.useStreamer(2, catalogue.streamers[0]?.id ?? 0),
  usePaginatedStreamers: () => hooks.usePaginatedStreamers(2),
  useAllTeams: () => hooks.useAllTeams({ categoryId }),
  useAllTeamsById: () => hooks.useAllTeamsById({ categoryId }),
  useTeam: () => hooks.useTeam({ categoryId, teamId: 1 }),
  useCollections: () => hooks.useCollections(collections),
  useCollection: () => hooks.useCollection({ ...collections, collectionId }),
  useUserCollections: () => hooks.useUserCollections(collections),
  useUserCollection: () => hooks.useUserCollection({ ...collections, collectionId }),
  useGroupedCollections: () => hooks.useGroupedCollections(collections),
  useGroupedCollection: () => hooks.useGroupedCollection({ ...collections, group: 'Core' }),
  useUserOwnedCardIdsForCollection: () => hooks.useUserOwnedCardIdsForCollection(userId, collectionId),
  useUserOwnedStickerIdsForCollection: () =>
    hooks.useUserOwnedStickerIdsForCollection(userId, stickerCollectionId),
  useUserOwnedCardIdsForTemplates: () => hooks.useUserOwnedCardIdsForTemplates(userId, [cardTemplateId]),
  useUserOwnedStickerIdsForTemplates: () =>
    hooks.useUserOwnedStickerIdsForTemplates(userId, [stickerTemplateId]),
  useCraftingPlans: () => hooks.useCraftingPlans(categoryId),
  useCraftingPlanPrizes: () => hooks.useCraftingPlanPrizes(1),
  useCraftingPlanRequirements: () => hooks.useCraftingPlanRequirements(1),
  useCraftingPlanRequirementsUserCount: () => hooks.useCraftingPlanRequirementsUserCount(1, 1),
  useCraftingMaterials: () => hooks.useCraftingMaterials(craftingPlans(connection.world)[0] as CraftingPlan),
  useCraftingSlotTypes: () => hooks.useCraftingSlotTypes(categoryId),
  useCraftingUserSlots: () => hooks.useCraftingUserSlots(categoryId),
  useCraftingUserCards: () => hooks.useCraftingUserCards(cardTemplateId),
  useCraftingUserStickers: () => hooks.useCraftingUserStickers(stickerTemplateId),
  usePveCircuits: () => hooks.usePveCircuits(categoryId),
  usePveCircuit: () => hooks.usePveCircuit(1),
  usePveGames: () => hooks.usePveGames({ categoryId, rosterId, userId }),
  usePveRosters: () => hooks.usePveRosters({ categoryId, ids: [opponentId] }),
  useTeamsOfTheWeek: () => hooks.useTeamsOfTheWeek(categoryId),
  useLeaderboardRewards: () => hooks.useLeaderboardRewards(categoryId),
  useLeaderboard: () => hooks.useLeaderboard(),
  useUserLeaderboard: () => hooks.useUserLeaderboard(categoryId, userId),
  useCollectionLeaderboard: () => hooks.useCollectionLeaderboard(collectionId),
  useUserCollectionLeaderboard: () => hooks.useUserCollectionLeaderboard(collectionId, userId),
  useUserPveLeaderboard: () => hooks.useUserPveLeaderboard(categoryId, userId),
  useUser: () => hooks.useUser(userId, categoryId),
  useFollowers: () => hooks.useFollowers({ userId, type: 'following', categoryId }),
  useUserBadges: () => hooks.useUserBadges({ userId, categoryId, season }),
  useMarketResults: () => hooks.useMarketResults({ type: 'card', templateId: listed?.cardTemplateId }),
  useMarketCounterOffers: () => hooks.useMarketCounterOffers({ self: false }),
  useMarketResultsByTemplate: () =>
    hooks.useMarketResultsByTemplate({ type: 'card', categoryId, price: 'asc' }),
  useStickerOnSale: () => hooks.useStickerOnSale(stickerOnSale, categoryId),
  useMarketUserListings: () => hooks.useMarketUserListings(listing),
  useMarketUserListingsTotal: () => hooks.useMarketUserListingsTotal(listing),
  useAskingPrice: () =>
    hooks.useAskingPrice({ type: 'card', templateId: listed?.cardTemplateId, id: listed?.id }),
  useMarketListing: () => hooks.useMarketListing(listed?.marketId ?? 0),
  useMarketPriceHistory: () => hooks.useMarketPriceHistory(cardTemplateId),
  useActivePackTemplates: () => hooks.useActivePackTemplates({ categoryId }),
  useAllPackTemplates: () => hooks.useAllPackTemplates({ categoryId, season }),
  usePackTemplates: () => hooks.usePackTemplates({ categoryId }),
  usePackTemplate: () => hooks.usePackTemplate(1),
  useGroupedOwnedPacks: () => hooks.useGroupedOwnedPacks(categoryId),
  useAllOwnedPacksForTemplate: () => hooks.useAllOwnedPacksForTemplate(categoryId, packTemplateId),
  useOwnedPacks: () => hooks.useOwnedPacks(categoryId),
  useUserPacksCount: () => hooks.useUserPacksCount(categoryId),
  useAllUserOwnedCards: () => hooks.useAllUserOwnedCards({ userId, categoryId, season, playerIds: [1, 2] }),
  usePlayersSummary: () => hooks.usePlayersSummary({ userId, categoryId, season }),
  useMaps: () => hooks.useMaps(categoryId),
  useMap: () => hooks.useMap({ categoryId, mapId: 1 }),
  useUTPlayers: () => hooks.useUTPlayers(categoryId),
  useUserRosters: () => hooks.useUserRosters({ categoryId, userId }),
  useUserRoster: () => hooks.useUserRoster({ categoryId, userId, rosterId }),
  useCategories: () => hooks.useCategories(),
  useCategory: () => hooks.useCategory(categoryId),
  useSettings: () => hooks.useSettings(categoryId),
  useSeasons: () => hooks.useSeasons(categoryId),
  useSeason: () => hooks.useSeason(categoryId, season),
  useSpotlights: () => hooks.useSpotlights(categoryId),
  useShowcase: () => hooks.useShowcase(userId),
  useIsCardInShowcase: () => hooks.useIsCardInShowcase(userId, cardId),
  useShowcaseShelves: () => hooks.useShowcaseShelves(userId),
  usePacksOfUser: () => hooks.usePacksOfUser(userId),
  useOpenTradesTotal: () => hooks.useOpenTradesTotal(),
  useRecentTradingPartners: () => hooks.useRecentTradingPartners(),
  useTrade: () => hooks.useTrade(1),
  useTrades: () => hooks.useTrades('accepted'),
  useTradesInOut: () => hooks.useTradesInOut(userId),
  useUserFunds: () => hooks.useUserFunds(),
  useUserInfo: () => hooks.useUserInfo(),
};

/** Returns the data of a query, or of its first page. */
const contentOf = (data: unknown): unknown =>
  typeof data === 'object' && data !== null && 'pages' in data && Array.isArray(data.pages)
    ? data.pages[0]
    : data;

/**
 * These hooks may return an empty list or object. They must still load without an error and return
 * something other than null or undefined.
 */
const MAY_BE_EMPTY = [
  'useCraftingUserSlots',
  'useCraftingUserCards',
  'useCraftingUserStickers',
  'useSpotlights',
];

/** `useRecentTradingPartners` needs the username. No other query uses the store. */
const store = configureStore({ reducer: () => ({ auth: { user: { username: 'collector' } } }) });
/**
 * Uses `createElement` because a `.ts` file can't contain JSX.
 */
const wrapper = ({ children }: PropsWithChildren) => createElement(Provider, { store, children });

beforeAll(async () => {
  // Without retries, a failed request shows up in `error` after its first attempt, instead of
  // keeping the test waiting.
  queryClient.setDefaultOptions({ queries: { ...queries, retry: false } });
  createBareStore();
  await connection.signIn();
});

// Unmounts the hooks of each test, so that they don't go on observing queries during the next one.
afterEach(cleanup);

test.each(Object.entries(QUERIES))('%s loads data', async (name, callHook) => {
  // TanStack Query rerenders a component only for the result fields it has read. The spread reads
  // them all while rendering, so later changes to `data` or `error` reach `result.current`.
  const { result } = renderHook(() => ({ ...callHook() }), { wrapper });
  await waitFor(() => {
    expect(result.current.error).toBeFalsy();
    const content = contentOf(result.current.data);
    // `??` turns null into undefined, so either one fails here and `waitFor` tries again.
    expect(content ?? undefined).toBeDefined();
    // `Object.keys` covers arrays as well as objects: both `[]` and `{}` have 0 keys. Numbers,
    // strings and booleans are not counted as empty here.
    const isEmpty = typeof content === 'object' && Object.keys(content ?? {}).length === 0;
    // A count of 0 fails too. `useAlertsCount` starts with 0 as its initial data, so this makes
    // the test wait for the real count. Comparing pairs puts the hook's name into the failure
    // message.
    if (!MAY_BE_EMPTY.includes(name)) expect([name, isEmpty || content === 0]).toEqual([name, false]);
  });
});

/**
 * Keys of the queries that are expected to be out of date after the refresh. Their order matters:
 * the cache lists entries in the order they were created, which follows `QUERIES`, and `toEqual`
 * compares arrays in order.
 */
const UPDATED_BY_LIVE_EVENTS = ['alerts', 'alertsCount', 'userFunds'];

test('after the user’s items have changed, all queries that show them are refetched', async () => {
  // Drops the entries that the first test left behind, so that only queries rendered below are
  // compared.
  queryClient.clear();
  // The cache is empty now, so the token has to be stored again before any hook renders.
  queryClient.setQueryData(['jwt'], (await connection.signIn()).jwt);
  // A function, because the list has to be read afresh after each step.
  const entries = () => queryClient.getQueryCache().getAll();
  // Waits until no query is fetching or paused. Disabled queries are idle, so they don't hold this
  // up. Comparing with an empty list shows the unfinished queries when it fails.
  const allHaveLoaded = () =>
    waitFor(() => expect(entries().filter(({ state }) => state.fetchStatus !== 'idle')).toEqual([]));
  // All hooks run in one component. `Object.values` gives the same order on each render, as React
  // requires. The component stays mounted until the test ends, so its queries remain active and
  // can be refetched.
  renderHook(() => Object.values(QUERIES).map((callHook) => callHook().data), { wrapper });
  await allHaveLoaded();

  // The changes below go through this client rather than the app's hooks, so no mutation callback
  // of the app updates the cache along the way.
  const me = await signIn(connection.service);
  // Not the card with `cardId`, because that one is upgraded below. This one is put on the market,
  // so it has to be available.
  const freeCard = items.cards.of(userId).find(({ id, status }) => id !== cardId && status === 'available');
  const pack = items.packs.of(userId).find(({ packTemplate }) => packTemplate.categoryId === categoryId);
  // The upgrade request sends these costs back along with the card's id, so they are loaded first.
  const levelCosts = (await me.get<object>(`cards/${cardId}/upgrade-level-costs`)).data;
  const offers = (await me.get<TradesPage>('trade/?status=open&page=1')).data.trades;
  // The elements of an array literal are evaluated in order, so each request finishes before the
  // next begins.
  const responses = [
    await me.post('packs/buy', { packTemplateId, amount: 1 }),
    await me.post('packs/open2', { packId: pack?.id }),
    await me.post('cards/upgrade-level', { id: cardId, ...levelCosts }),
    await me.post('market/list', { id: freeCard?.id, type: 'card', price: '3', minOffer: null }),
    await me.post('qr-codes/claim/BOX-FREE-1'),
    await me.patch('showcase/update2', { cardIds: [cardId], stickerIds: [] }),
    await me.patch('trade/accept-offer', {
      tradeId: offers.find(({ offeredBy }) => offeredBy !== userId)?.id,
    }),
  ];
  // Makes sure that every change went through. If one had failed, its queries would look up to
  // date without having been tested. Comparing the failed responses with an empty list shows them
  // in the message.
  expect(responses.filter(({ success }) => !success)).toEqual([]);
  // Otherwise, on a slow machine, the card might reach its new level between the two requests.
  connection.world.clock.finish();

  // This single call has to bring the cache up to date after all seven changes.
  act(hooks.refreshBoughtPacks);
  await allHaveLoaded();
  // Keeps the data as text, because a refetch may produce new objects with equal content.
  // `queryHash` identifies an entry by its whole key, so queries with the same name but different
  // parameters stay apart.
  const shown = new Map(entries().map(({ queryHash, state }) => [queryHash, JSON.stringify(state.data)]));
  // Loads everything again except the token. Whatever differs afterwards was out of date on screen
  // after the refresh.
  await act(() => queryClient.refetchQueries({ predicate: ({ queryKey }) => queryKey[0] !== 'jwt' }));
  // An entry that appeared only after the snapshot has no text in `shown`, so it counts as out of
  // date too.
  const outOfDate = entries().filter(
    ({ queryHash, state }) => shown.get(queryHash) !== JSON.stringify(state.data),
  );
  // Compares only the first part of each key. If the refresh missed the user's packs, for example,
  // the name of their query would appear here as an extra element and fail the test.
  expect(outOfDate.map(({ queryKey: [name] }) => name)).toEqual(UPDATED_BY_LIVE_EVENTS);
});
