import { type FaceStyles, scaledStyles } from '../scaledStyles';
import type { BlockStyle } from '../textStyles';
import type { Block } from './blocks';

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

type BlockStyles = Partial<Record<BlockName, BlockStyle>>;

export const blockStyles = (
  make: (fraction: (part: number) => number) => BlockStyles,
): FaceStyles<BlockStyles> => scaledStyles<BlockStyles>(make);

/** One card design, described by how it differs from the standard design of its card type. */
export interface LayeredDesign {
  /** Replaces blocks, or removes them with null. */
  blocks?: Partial<Record<BlockName, Block | null>>;
  /** Replaces the styles of blocks. */
  styles?: FaceStyles<BlockStyles>;
}

/** Designs of one card type, such as players, for large cards. Lists use `RenderedFamily` instead. */
export interface LayeredFamily {
  /** If a template lacks any of these, its cards aren't rendered. */
  needs: readonly ('player' | 'team' | 'streamer' | 'treatment')[];
  /** From the lowest block to the highest. A `zIndex` in a block's style overrides the order. */
  order: readonly BlockName[];
  blocks: Partial<Record<BlockName, Block | null>>;
  styles: FaceStyles<BlockStyles>;
  /** The designs, by the template's `treatment.variation`. All other variations have the family's standard face. */
  designs: Record<string, LayeredDesign>;
}
