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
import { each, formatProperties, ifThere, json } from './formatting';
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
  images: each(treatment.images, formatImage),
  videos: each(treatment.videos, formatVideo),
  role: json(treatment.role),
  categoryId: treatment.categoryId || 1,
});

export const formatPlayerRole = (role: PlayerRole) => ({ ...role, _id: String(role.name) });

export function formatPlayerStatProperty(axis: PlayerStatProperty & { playerId: number | undefined }) {
  const id = `${axis.playerId}_${axis.short}`;
  return { id, _id: id, ...axis };
}

export function formatPlayerStats({ id, ...stats }: PlayerStats & { id: number | undefined }) {
  const axis = (one: PlayerStatProperty | undefined) =>
    ifThere(one, (known) => formatPlayerStatProperty({ ...known, playerId: id }));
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
  ifThere(holder, ({ images }) => each(images, formatImage));

const formatWholeTemplate = (template: CardTemplate) => ({
  ...formatProperties(template),
  game: ifThere(template.game, formatGameFrame),
  player: ifThere(template.player, formatPlayerFrame),
  streamer: ifThere(template.streamer, formatStreamerFrame),
  insert: ifThere(template.insert, formatInsert),
  team: ifThere(template.team, formatTeamFrame),
  playerStats: json(template.playerStats),
  blastStats: json(template.blastStats),
  playerStatsBack: json(template.playerStatsBack),
  streamerTwitch: json(template.streamerTwitch),
  playerStatsV2: ifThere(template.playerStatsV2, (stats) =>
    formatPlayerStats({ id: template.player?.id, ...stats }),
  ),
  playerRole: ifThere(template.playerRole, formatPlayerRole),
  treatment: ifThere(template.treatment, formatTreatment),
  season: formatSeason(template.properties?.season),
  date_end: template.date_end || template.properties?.date_end,
  date_start: template.date_start || template.properties?.date_start,
  playerBack: imagesOf(template.playerBack),
  insertBack: imagesOf(template.insertBack),
  streamerBack: imagesOf(template.streamerBack),
  teamBack: imagesOf(template.teamBack),
  images: json(template.images) ?? '{}',
  level: json(template.level) ?? '{}',
});

export type FormattedCardTemplate = ReturnType<typeof formatWholeTemplate>;

/** An empty record when there is no template. */
export const formatCardTemplate = (
  template: CardTemplate | null | undefined,
): Partial<FormattedCardTemplate> => ifThere(template, formatWholeTemplate) ?? {};

export const formatStickerTemplate = (template: StickerTemplate) => ({
  ...formatProperties(template),
  images: each(template.images, formatImage),
  season: formatSeason(template.properties?.season),
});

export const formatAppliedSticker = (sticker: AppliedSticker) => ({
  ...sticker,
  _id: String(sticker.id),
  stickerTemplate: ifThere(sticker.stickerTemplate, formatStickerTemplate),
});

/** A card in its flat form: nested free-form values are JSON texts, and every part has a text key. */
export const formatCard = (card: Card) => ({
  ...card,
  _id: String(card.id),
  cardTemplate: formatCardTemplate(card.cardTemplate),
  ethTransactions: json(card.ethTransactions),
  images: json(card.images) ?? '{}',
  history: json(card.history) ?? '[]',
  render: card.images?.size402,
  relic: ifThere(card.relic, formatRelic),
  stickers: ifThere(card.stickers, (stickers) => each(stickers, formatAppliedSticker)),
});
