import type {
  AppliedSticker,
  Card,
  CardTemplate,
  PlayerRole,
  PlayerStatProperty,
  PlayerStats,
  StickerTemplate,
  Treatment,
} from '../records';
import { formatEach, formatProperties, ifPresent, toJson } from './formatting';
import {
  formatGameFrame,
  formatInsert,
  formatPlayerFrame,
  formatStreamerFrame,
  formatTeamFrame,
} from './frames';
import { formatImage, formatVideo } from './images';
import { formatRelic } from './relics';
import { formatSeason } from './seasons';

export const formatTreatment = (treatment: Treatment) => ({
  ...formatProperties(treatment),
  images: formatEach(treatment.images, formatImage),
  videos: formatEach(treatment.videos, formatVideo),
  role: toJson(treatment.role),
  categoryId: treatment.categoryId || 1,
});

export const formatPlayerRole = (role: PlayerRole) => ({ ...role, _id: String(role.name) });

export function formatPlayerStatProperty(axis: PlayerStatProperty & { playerId: number | undefined }) {
  const id = `${axis.playerId}_${axis.short}`;
  return { id, _id: id, ...axis };
}

export function formatPlayerStats({ id, ...stats }: PlayerStats & { id: number | undefined }) {
  const axis = (one: PlayerStatProperty | undefined) =>
    ifPresent(one, (known) => formatPlayerStatProperty({ ...known, playerId: id }));
  return {
    ...stats,
    id,
    _id: String(id),
    rating: axis(stats.rating),
    accuracy: axis(stats.accuracy),
    impact: axis(stats.impact),
    assists: axis(stats.assists),
    entry: axis(stats.entry),
    utility: axis(stats.utility),
    experience: axis(stats.experience),
  };
}

const imagesOf = (holder: { images: CardTemplate['treatment']['images'] } | undefined) =>
  ifPresent(holder, ({ images }) => formatEach(images, formatImage));

const formatWholeTemplate = (template: CardTemplate) => ({
  ...formatProperties(template),
  game: ifPresent(template.game, formatGameFrame),
  player: ifPresent(template.player, formatPlayerFrame),
  streamer: ifPresent(template.streamer, formatStreamerFrame),
  insert: ifPresent(template.insert, formatInsert),
  team: ifPresent(template.team, formatTeamFrame),
  playerStats: toJson(template.playerStats),
  blastStats: toJson(template.blastStats),
  playerStatsBack: toJson(template.playerStatsBack),
  streamerTwitch: toJson(template.streamerTwitch),
  playerStatsV2: ifPresent(template.playerStatsV2, (stats) =>
    formatPlayerStats({ id: template.player?.id, ...stats }),
  ),
  playerRole: ifPresent(template.playerRole, formatPlayerRole),
  treatment: ifPresent(template.treatment, formatTreatment),
  season: formatSeason(template.properties?.season),
  date_end: template.date_end || template.properties?.date_end,
  date_start: template.date_start || template.properties?.date_start,
  playerBack: imagesOf(template.playerBack),
  insertBack: imagesOf(template.insertBack),
  streamerBack: imagesOf(template.streamerBack),
  teamBack: imagesOf(template.teamBack),
  images: toJson(template.images) ?? '{}',
  level: toJson(template.level) ?? '{}',
});

export type FormattedCardTemplate = ReturnType<typeof formatWholeTemplate>;

export const formatCardTemplate = (
  template: CardTemplate | null | undefined,
): Partial<FormattedCardTemplate> => ifPresent(template, formatWholeTemplate) ?? {};

export const formatStickerTemplate = (template: StickerTemplate) => ({
  ...formatProperties(template),
  images: formatEach(template.images, formatImage),
  season: formatSeason(template.properties?.season),
});

export const formatAppliedSticker = (sticker: AppliedSticker) => ({
  ...sticker,
  _id: String(sticker.id),
  stickerTemplate: ifPresent(sticker.stickerTemplate, formatStickerTemplate),
});

/** Formats a card and its template: some nested values become JSON text, and `_id` contains the id as text. */
export const formatCard = (card: Card) => ({
  ...card,
  _id: String(card.id),
  cardTemplate: formatCardTemplate(card.cardTemplate),
  ethTransactions: toJson(card.ethTransactions),
  images: toJson(card.images) ?? '{}',
  history: toJson(card.history) ?? '[]',
  render: card.images?.size402,
  relic: ifPresent(card.relic, formatRelic),
  stickers: ifPresent(card.stickers, (stickers) => formatEach(stickers, formatAppliedSticker)),
});
