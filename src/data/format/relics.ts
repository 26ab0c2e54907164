import type { Relic, RelicCSGOItem, RelicTournament, RelicTypeCSGO, SteamCSGOSkin } from '../records';
import { formatEach, ifPresent, toJson } from './formatting';
import { formatImage, formatVideo } from './images';

const withKey = <Source extends { id: number }>(record: Source) => ({ ...record, _id: String(record.id) });

export const formatRelicTournament = (tournament: RelicTournament) => withKey(tournament);

export const formatSteamCSGOSkin = (skin: SteamCSGOSkin) => ({
  ...withKey(skin),
  images: formatEach(skin.images, formatImage),
  videos: formatEach(skin.videos, formatVideo),
});

export const formatRelicCSGOItem = (item: RelicCSGOItem) => ({
  ...withKey(item),
  inspectData: toJson(item.inspectData),
  steamAccount: toJson(item.steamAccount),
  csgoSkin: ifPresent(item.csgoSkin, formatSteamCSGOSkin),
  deleted: item.deleted === true,
});

let lastId = 0;

function createId(): string {
  lastId += 1;
  return `relicCSGO${lastId}`;
}

export function formatRelicTypeCSGO(type: RelicTypeCSGO) {
  const id = type.csgoItem?.relicId ?? createId();
  return {
    ...type,
    id,
    _id: String(id),
    csgoItem: ifPresent(type.csgoItem, formatRelicCSGOItem),
    tournament: ifPresent(type.tournament, formatRelicTournament),
  };
}

export const formatRelic = (relic: Relic) => ({
  ...withKey(relic),
  csgo: ifPresent(relic.csgo, formatRelicTypeCSGO),
  typeVars: toJson(relic.typeVars),
});
