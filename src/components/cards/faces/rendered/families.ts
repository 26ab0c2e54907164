import plus from '@assets/images/icons/plus_circle_icon.png';
import magnifier from '@assets/images/icons/search_icon.png';
import { cdnURL } from '@/components/ui/images';
import type { CardTemplate } from '@/data/records';
import { bitmapOf } from '../../cardImages';
import type { ImageSize } from '../../types';
import type { MintPlace } from './mintPlaces';

/** What a face design writes on the finished picture. */
export interface RenderedDesign {
  /** Absent: no mint. */
  mint?: MintPlace;
  rating?: 'foot' | 'box';
  hidesSignature?: boolean;
}

/** What the designs of a card type have in common. */
export interface RenderedFamily {
  /** Without all of these parts a template is not drawn. */
  needs: readonly ('player' | 'team' | 'streamer' | 'treatment')[];
  /** The finished picture's address; not every family has all sizes. */
  picture: (template: CardTemplate, size: ImageSize) => string | undefined;
  ghostIcon: number;
  showsBlastScore?: boolean;
  /** For every variation without a design of its own. */
  standard: RenderedDesign;
  designs: Record<string, RenderedDesign>;
}

const RENDER_SIZES = { large: '402x670', medium: '201x335', small: '102x170' };

const renderOf = ({ uuid }: CardTemplate, size: ImageSize = 'medium') =>
  cdnURL(`/card-template/render/${RENDER_SIZES[size]}/${uuid}.png`);

const player: RenderedFamily = {
  needs: ['team', 'player', 'treatment'],
  picture: renderOf,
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
  picture: (template) => renderOf(template),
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
  picture: (template) => renderOf(template),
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
  picture: ({ images }, size) => bitmapOf(images, size),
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

/** The address of an old card's finished picture, which all cards of its kind share. */
export const sharedImage = (template: CardTemplate, size: ImageSize): string | undefined =>
  template.cardType === 'relic' ? undefined : RENDERED_FAMILIES[template.cardType]?.picture(template, size);
