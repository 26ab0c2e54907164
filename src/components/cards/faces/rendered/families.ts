import plus from '@assets/images/icons/plus_circle_icon.png';
import magnifier from '@assets/images/icons/search_icon.png';
import { cdnURL } from '@/components/ui/images';
import type { CardTemplate } from '@/data/records';
import { bitmapOf } from '../../cardImages';
import type { ImageSize } from '../../types';
import type { MintPosition } from './mintStyles';

/** One card design, described by what the app adds to the image that the service has rendered. */
export interface RenderedDesign {
  /** Without it, the mint number isn't shown. */
  mint?: MintPosition;
  rating?: 'foot' | 'box';
  hidesSignature?: boolean;
}

/** Designs of one card type, such as players, for cards in lists. Large cards use `LayeredFamily` instead. */
export interface RenderedFamily {
  /** If a template lacks any of these, its cards aren't rendered. */
  needs: readonly ('player' | 'team' | 'streamer' | 'treatment')[];
  /** For some card types, every size has the same URL. */
  imageUrl: (template: CardTemplate, size: ImageSize) => string | undefined;
  ghostIcon: number;
  showsBlastScore?: boolean;
  /** The design of all variations that aren't in `designs`. */
  standard: RenderedDesign;
  /** The designs, by the template's `treatment.variation`. */
  designs: Record<string, RenderedDesign>;
}

const RENDER_SIZES = { large: '402x670', medium: '201x335', small: '102x170' };

const renderUrl = ({ uuid }: CardTemplate, size: ImageSize = 'medium') =>
  cdnURL(`/card-template/render/${RENDER_SIZES[size]}/${uuid}.png`);

const player: RenderedFamily = {
  needs: ['team', 'player', 'treatment'],
  imageUrl: renderUrl,
  ghostIcon: plus,
  showsBlastScore: true,
  standard: { mint: 'standard', rating: 'foot' },
  designs: {
    full: { mint: 'footLine' },
    full_2019: { mint: 'headLine' },
    full_2019_both: { mint: 'lowerHeadLine' },
    full_2019_role: { mint: 'lowerHeadLine' },
    full_minimal: { mint: 'footLeft' },
    base_2019: { mint: 'footRight' },
    blast_istanbul_2018_player_card: { mint: 'headRight' },
    faceit_major_2018_player_card: { mint: 'smallFootRight', rating: 'box' },
  },
};

const insert: RenderedFamily = {
  needs: ['treatment'],
  imageUrl: (template) => renderUrl(template),
  ghostIcon: magnifier,
  standard: { mint: 'standard' },
  designs: {
    full_minimal: { mint: 'insertFootLeft' },
    base_2019: {},
    insert2019: {},
    currency_2019: {},
    streamer_mintBottomMiddle: { mint: 'footMiddle', hidesSignature: true },
  },
};

const team: RenderedFamily = {
  needs: ['team', 'treatment'],
  imageUrl: (template) => renderUrl(template),
  ghostIcon: magnifier,
  standard: { mint: 'standard' },
  designs: {
    faceit_major_2018_team_card: { mint: 'underTeam' },
    full_2019: { mint: 'footLeft' },
    base_2019: { mint: 'footLeft' },
  },
};

const streamer: RenderedFamily = {
  needs: ['streamer', 'treatment'],
  imageUrl: ({ images }, size) => bitmapOf(images, size),
  ghostIcon: magnifier,
  standard: { mint: 'standard' },
  designs: {
    streamer_full: {},
    tier2_streamer: {},
    tier3_streamer: {},
    artwork_streamer: {},
    streamer_clips: { mint: 'footMiddle' },
    streamer_millions: { mint: 'footMiddle' },
    streamer_mintBottomMiddle: { mint: 'footMiddle' },
    streamer_mintBottomRight: { mint: 'streamerFootRight' },
  },
};

export const RENDERED_FAMILIES = { player, insert, team, streamer };

/** Returns the URL of an older card's rendered image, which all cards of the template share. */
export const templateImageUrl = (template: CardTemplate, size: ImageSize): string | undefined =>
  template.cardType === 'relic' ? undefined : RENDERED_FAMILIES[template.cardType]?.imageUrl(template, size);
