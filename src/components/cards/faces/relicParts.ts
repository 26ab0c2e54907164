import { getImageUrlFromArray, imageSource, type RemoteImageSource } from '@/components/ui/images';
import type { ShownCard } from '../types';

const UNUSED_RARITY = 'non-game_used,_unredeemed_relics';

interface RelicParts {
  /** Whether the card's player has used the item in a game. If so, the card shows the player too. */
  isGameUsed: boolean;
  /** The custom name on the item's name tag, in quotes, or the player's handle if there is none. */
  title: string;
  background: RemoteImageSource | null;
  border: RemoteImageSource | null;
  /** Image of the item, or of the player if the item isn't known. */
  skin: RemoteImageSource | null;
  /** Path of the item's video. */
  video?: string;
  playerImage: RemoteImageSource;
  handle: string;
  tournament: string;
  wearQuality?: number;
}

/** If there is only a template, only the rarity of the in-game item is known. */
export function relicParts(
  { relic, cardTemplate: template }: ShownCard,
  thumb: boolean,
): RelicParts | undefined {
  if (!template?.team || !template.player || !template.treatment) return undefined;
  const item = relic?.csgo?.csgoItem;
  const skin = item?.csgoSkin;
  const imageOf = getImageUrlFromArray(template.treatment.images, thumb);
  const { handle = '', image } = template.player;
  const player = imageSource(image, thumb);
  return {
    isGameUsed: (skin ? skin.rarity : template.rarity) !== UNUSED_RARITY,
    title: relic?.name ? `"${relic.name}"` : handle,
    background: imageOf('background'),
    border: imageOf('border'),
    skin: skin ? getImageUrlFromArray(skin.images, thumb)('customImage') : player,
    video: skin?.videos?.[0]?.url,
    playerImage: player,
    handle,
    tournament: relic?.csgo?.tournament?.name ?? '',
    wearQuality: item?.wearQuality,
  };
}
