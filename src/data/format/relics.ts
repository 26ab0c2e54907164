import type { Relic, RelicCSGOItem, RelicTournament, RelicTypeCSGO, SteamCSGOSkin } from '../records';
import { each, ifThere, json } from './formatting';
import { formatImage, formatVideo } from './images';

const withKey = <Source extends { id: number }>(record: Source) => ({ ...record, _id: String(record.id) });

export const formatRelicTournament = (tournament: RelicTournament) => withKey(tournament);

export const formatSteamCSGOSkin = (skin: SteamCSGOSkin) => ({
  ...withKey(skin),
  images: each(skin.images, formatImage),
  videos: each(skin.videos, formatVideo),
});

export const formatRelicCSGOItem = (item: RelicCSGOItem) => ({
  ...withKey(item),
  inspectData: json(item.inspectData),
  steamAccount: json(item.steamAccount),
  csgoSkin: ifThere(item.csgoSkin, formatSteamCSGOSkin),
  deleted: item.deleted === true,
});

let made = 0;

function newId(): string {
  made += 1;
  return `relicCSGO${made}`;
}

export function formatRelicTypeCSGO(type: RelicTypeCSGO) {
  const id = type.csgoItem?.relicId ?? newId();
  return {
    ...type,
    id,
    _id: String(id),
    csgoItem: ifThere(type.csgoItem, formatRelicCSGOItem),
    tournament: ifThere(type.tournament, formatRelicTournament),
  };
}

export const formatRelic = (relic: Relic) => ({
  ...withKey(relic),
  csgo: ifThere(relic.csgo, formatRelicTypeCSGO),
  typeVars: json(relic.typeVars),
});
