/**
 * What screens import to load and change cached data: query hooks, and functions that return query keys, to invalidate
 * or update the cache. Fetchers are only for the hooks.
 */
// biome-ignore-all lint/performance/noBarrelFile: a single import for screens, and most of these modules load at startup anyway
export * from './achievements/hooks';
export * from './alerts/hooks';
export * from './calendar/hooks';
export * from './cards/hasCard';
export * from './cards/hooks';
export { type KnownCard, knownCard } from './cards/knownCard';
export * from './cards/templateHooks';
export * from './catalogue/hooks';
export type { OwnedIds } from './collections/fetchers';
export { COLLECTION_CORE_TIERS, COLLECTION_GROUPS_ORDER, type CollectionGroup } from './collections/groups';
export * from './collections/hooks';
export * from './crafting/hooks';
export type { Material } from './crafting/materials';
export * from './game/hooks';
export { logout, refreshJWT } from './jwt';
export * from './leaderboards/hooks';
export * from './market/hooks';
export * from './packs/hooks';
export type { ActivePackGroups, OwnedPackGroup } from './packs/selections';
export * from './requests';
export * from './rosters/hooks';
export * from './settings/hooks';
export * from './showcase/hooks';
export * from './trades/hooks';
export type { OpenTrades, TradesInOut } from './trades/selections';
export { useRefusal } from './useRefusal';
export * from './user/hooks';
export { itemsChangedAtService, userItemsChanged } from './userItems';
export * from './users/hooks';
