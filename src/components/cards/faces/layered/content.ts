/*
 * Turns a card and its template into the content that the blocks of a face read: image and video
 * lookups, texts, the rating and the base for sizes. `layerUrls` uses the same lookups to list the
 * image URLs of a card without rendering it, so both pick the same image for a name. Videos aren't
 * part of that list.
 */
import { getImageUrlFromArray, imageSource, type RemoteImageSource } from '@/components/ui/images';
import type { CardTemplate, Image, Video } from '@/data/records';
import type { ShownCard } from '../../types';
import { flagOf } from '../flag';
import { baseRatioOf } from '../scaledStyles';
import { getRating } from '../statistics';
import { mintOf, seasonText } from '../texts';

/**
 * Null means that there is no such image, and the block that asked for it then draws nothing.
 */
type Lookup = (name: string) => RemoteImageSource | null;

export interface FaceContent {
  card: ShownCard;
  template: CardTemplate;
  baseRatio: number;
  /** Functions that find an image by its name, such as "background". */
  images: Record<'treatment' | 'player' | 'streamer' | 'insert' | 'team' | 'game', Lookup>;
  videos: Record<'treatment' | 'player' | 'streamer' | 'insert', Lookup>;
  /**
   * An empty text makes `textBlock` leave the block out.
   */
  mint: string;
  season: string;
  rating: number;
}

/** Moves entries for the card's own design to the front, since only the first entry of each name is used. */
function ownFirst<Entry extends Image | Video>(list: readonly Entry[] = [], treatmentId: number): Entry[] {
  const isOwn = (entry: Entry) => Number(entry.treatmentId === treatmentId);
  // Sorts a copy, because `sort` changes its array and the list belongs to the template. The sort
  // is stable: for design 7, entries of designs 3, 7, 7 become 7, 7, 3, with both sevens in their
  // old order.
  return [...list].sort((first, second) => isOwn(second) - isOwn(first));
}

/**
 * The template must have a `treatment`, which is read without a check. All other parts may be
 * missing.
 */
export function faceContent(
  card: ShownCard,
  template: CardTemplate,
  width: number,
  thumbnail = false,
): FaceContent {
  const { treatment, player, streamer, insert, team, game, cardType } = template;
  return {
    card,
    template,
    baseRatio: baseRatioOf(width),
    images: {
      treatment: getImageUrlFromArray(treatment.images, thumbnail),
      player: getImageUrlFromArray(ownFirst(player?.images, treatment.id), thumbnail),
      streamer: getImageUrlFromArray(ownFirst(streamer?.images, treatment.id), thumbnail),
      insert: getImageUrlFromArray(insert?.images, thumbnail),
      // Logos on player cards are small, so small versions of them are enough.
      team: getImageUrlFromArray(team?.images, thumbnail || cardType === 'player'),
      game: getImageUrlFromArray(game?.images, true),
    },
    videos: {
      treatment: getImageUrlFromArray(treatment.videos),
      player: getImageUrlFromArray(ownFirst(player?.videos, treatment.id)),
      streamer: getImageUrlFromArray(ownFirst(streamer?.videos, treatment.id)),
      insert: getImageUrlFromArray(insert?.videos),
    },
    mint: mintOf(card),
    season: seasonText(template.properties?.season),
    rating: getRating(template.playerStats),
  };
}

/**
 * `flatMap` drops the empty array that stands in for a missing source, so the result has no gaps.
 */
const urlsOf = (sources: (RemoteImageSource | null)[]) => sources.flatMap((source) => source?.uri ?? []);

export function layerUrls(card: ShownCard): { backgrounds: string[]; others: string[] } {
  const { cardTemplate: template } = card;
  if (!template?.treatment) return { backgrounds: [], others: [] };
  // The width can be 0 because only the image lookups are used, and they don't depend on it.
  const { images } = faceContent(card, template, 0);
  return {
    backgrounds: urlsOf([images.treatment('background'), images.insert('background')]),
    others: urlsOf([
      images.treatment('border'),
      images.player('portrait'),
      images.streamer('portrait'),
      images.insert('border'),
      images.team('team_logo'),
      images.game('logo'),
      flagOf(template.player?.country),
      imageSource(template.playerRole?.gameSideIcon),
      imageSource(card.signatureImage),
    ]),
  };
}
