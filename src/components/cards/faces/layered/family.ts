import { type FaceStyles, scaledStyles } from '../scaledStyles';
import type { BlockStyle } from '../textStyles';
import type { Block } from './blocks';

/** The elements that faces are made of. */
type BlockName =
  | 'background'
  | 'video'
  | 'portrait'
  | 'portraitVideo'
  | 'logo'
  | 'border'
  | 'signature'
  | 'mint'
  | 'season'
  | 'handle'
  | 'details';

type Places = Partial<Record<BlockName, BlockStyle>>;

/** Where the blocks stand, as a style sheet that grows with the face. */
export const places = (make: (fraction: (part: number) => number) => Places): FaceStyles<Places> =>
  scaledStyles<Places>(make);

/** Where one face design differs from its family. */
export interface LayeredDesign {
  /** Replaces a block, or leaves it out with null. */
  blocks?: Partial<Record<BlockName, Block | null>>;
  /** Other places for blocks. */
  places?: FaceStyles<Places>;
}

/** The faces of one card type. */
export interface LayeredFamily {
  /** Without all of these parts a template is not drawn. */
  needs: readonly ('player' | 'team' | 'streamer' | 'treatment')[];
  /** From the lowest to the highest; a place's `zIndex` lifts a block out of the order. */
  order: readonly BlockName[];
  blocks: Partial<Record<BlockName, Block | null>>;
  places: FaceStyles<Places>;
  /** By the treatment's variation; any other has the family's own face. */
  designs: Record<string, LayeredDesign>;
}
