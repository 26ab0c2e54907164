import { getImageUrlFromArray, imageSource, type PictureSource } from '@/components/ui/images';
import type { ShownCard } from '../types';

const UNUSED_RARITY = 'non-game_used,_unredeemed_relics';

interface RelicParts {
  /** The item was used in a game by the card's player: then the card names both. */
  isGameUsed: boolean;
  /** The name tag between quotes; where the item isn't known, the player's handle. */
  title: string;
  background: PictureSource | null;
  border: PictureSource | null;
  /** The item; where it isn't known, the player. */
  skin: PictureSource | null;
  /** Path of the item's film. */
  film?: string;
  playerImage: PictureSource;
  handle: string;
  tournament: string;
  wearQuality?: number;
}

/**
 * What a card tells of its relic; a template that nobody owns knows no more than its rarity. `thumb` takes the
 * small variants of the pictures.
 */
export function relicParts(
  { relic, cardTemplate: template }: ShownCard,
  thumb: boolean,
): RelicParts | undefined {
  if (!template?.team || !template.player || !template.treatment) return undefined;
  const item = relic?.csgo?.csgoItem;
  const skin = item?.csgoSkin;
  const art = getImageUrlFromArray(template.treatment.images, thumb);
  const { handle = '', image } = template.player;
  const player = imageSource(image, thumb);
  return {
    isGameUsed: (skin ? skin.rarity : template.rarity) !== UNUSED_RARITY,
    title: relic?.name ? `"${relic.name}"` : handle,
    background: art('background'),
    border: art('border'),
    skin: skin ? getImageUrlFromArray(skin.images, thumb)('customImage') : player,
    film: skin?.videos?.[0]?.url,
    playerImage: player,
    handle,
    tournament: relic?.csgo?.tournament?.name ?? '',
    wearQuality: item?.wearQuality,
  };
}
