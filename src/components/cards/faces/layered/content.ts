import { getImageUrlFromArray, imageSource, type PictureSource } from '@/components/ui/images';
import type { CardTemplate, Image, Video } from '@/data/records';
import type { ShownCard } from '../../types';
import { flagOf } from '../flag';
import { baseRatioOf } from '../scaledStyles';
import { getRating } from '../statistics';
import { mintOf, seasonText } from '../texts';

type Lookup = (role: string) => PictureSource | null;

/** What the blocks of a face draw from. */
export interface FaceContent {
  card: ShownCard;
  template: CardTemplate;
  baseRatio: number;
  /** Pictures and films by their role. */
  art: Record<'treatment' | 'player' | 'streamer' | 'insert' | 'team' | 'game', Lookup>;
  films: Record<'treatment' | 'player' | 'streamer' | 'insert', Lookup>;
  mint: string;
  season: string;
  rating: number;
}

/** A list can hold pictures of one role for several treatments: the card's own come first, then the general ones. */
function ownFirst<Entry extends Image | Video>(list: readonly Entry[] = [], treatmentId: number): Entry[] {
  const isOwn = (entry: Entry) => Number(entry.treatmentId === treatmentId);
  return [...list].sort((one, other) => isOwn(other) - isOwn(one));
}

/** Team and game logos beside a player are always small, so they come in their small variants. */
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
    art: {
      treatment: getImageUrlFromArray(treatment.images, thumbnail),
      player: getImageUrlFromArray(ownFirst(player?.images, treatment.id), thumbnail),
      streamer: getImageUrlFromArray(ownFirst(streamer?.images, treatment.id), thumbnail),
      insert: getImageUrlFromArray(insert?.images, thumbnail),
      team: getImageUrlFromArray(team?.images, thumbnail || cardType === 'player'),
      game: getImageUrlFromArray(game?.images, true),
    },
    films: {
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

const addressesOf = (sources: (PictureSource | null)[]) => sources.flatMap((source) => source?.uri ?? []);

/** The addresses of all pictures that a card's face may be put together from. */
export function layersOf(card: ShownCard): { grounds: string[]; others: string[] } {
  const { cardTemplate: template } = card;
  if (!template?.treatment) return { grounds: [], others: [] };
  const { art } = faceContent(card, template, 0);
  return {
    grounds: addressesOf([art.treatment('background'), art.insert('background')]),
    others: addressesOf([
      art.treatment('border'),
      art.player('portrait'),
      art.streamer('portrait'),
      art.insert('border'),
      art.team('team_logo'),
      art.game('logo'),
      flagOf(template.player?.country),
      imageSource(template.playerRole?.gameSideIcon),
      imageSource(card.signatureImage),
    ]),
  };
}
