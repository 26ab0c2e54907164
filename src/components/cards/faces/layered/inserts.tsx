/*
 * Defines the faces of insert cards, which show neither a player nor a team. The standard face
 * takes its background and border from the `treatment` and lays the insert's own image over them.
 * The 2019 designs use the insert's background and frame instead. Each design lists only what
 * differs from the standard face.
 */
import { fontWeightBlack } from '@/theme/fonts';
import { CENTERED, faceText, fromLeft, shadow } from '../textStyles';
import { box, imageBlock, signature, textBlock, videoBlock, WHOLE_CARD } from './blocks';
import { blockStyles, type LayeredDesign, type LayeredFamily } from './family';

/**
 * Serves as the background in the 2019 designs, but as the `logo` block in the standard face,
 * where it comes last in the order.
 */
const insertBackground = imageBlock(({ images }) => images.insert('background'));
const insertFrame = imageBlock(({ images }) => images.insert('border'));
/**
 * Level 10 instead of the standard border's 2.
 */
const FRAME = { ...WHOLE_CARD, zIndex: 10 };

/** Takes the background and frame from the template's `insert`, not from its `treatment`. */
const design2019: LayeredDesign = {
  blocks: { background: insertBackground, border: insertFrame, season: null, logo: null },
  styles: blockStyles((fraction) => ({
    background: WHOLE_CARD,
    border: FRAME,
    mint: faceText(fraction(65), { ...CENTERED, top: '6%' }),
  })),
};

/**
 * Only the `treatment` is needed: without an insert, its lookups have nothing to search. The
 * standard background starts at -2% and is 104% high, so it extends past the card by 2% at the top
 * and bottom. `currency_2019` spreads the blocks of `design2019` again, because a new `blocks`
 * object with only `mint` would lose the 2019 background and frame.
 */
export const insertFaces: LayeredFamily = {
  needs: ['treatment'],
  order: ['background', 'video', 'signature', 'mint', 'season', 'border', 'logo'],
  blocks: {
    background: imageBlock(({ images }) => images.treatment('background')),
    video: videoBlock(({ videos }) => videos.insert('background'), { muted: true }),
    signature,
    mint: textBlock(({ mint }) => mint),
    season: textBlock(({ season }) => season),
    border: imageBlock(({ images }) => images.treatment('border')),
    logo: insertBackground,
  },
  styles: blockStyles((fraction) => ({
    background: box(1, -2, 98, 104),
    video: box(6, 3.5, 88, 93),
    mint: faceText(fraction(70), { ...CENTERED, ...shadow(fraction(350)), bottom: '6.5%' }),
    season: faceText(fraction(80), { ...CENTERED, ...shadow(fraction(350)), top: '6%' }),
    border: { ...WHOLE_CARD, zIndex: 2 },
    logo: box(0.9, 2, 98.2, 96),
  })),
  designs: {
    base_2019: design2019,
    insert2019: design2019,
    currency_2019: { ...design2019, blocks: { ...design2019.blocks, mint: null } },
    full_minimal: {
      blocks: {
        video: videoBlock(({ videos }) => videos.treatment('background'), { muted: true }),
        season: null,
      },
      styles: blockStyles((fraction) => ({
        background: WHOLE_CARD,
        video: box(6, 3.5, 88, 93, { zIndex: 1 }),
        signature: box(3.5, 2, 93, 96, { zIndex: 10 }),
        mint: faceText(fraction(80), { ...fromLeft('14%'), bottom: '9%' }, fontWeightBlack()),
        logo: { ...WHOLE_CARD, zIndex: 0 },
      })),
    },
    streamer_mintBottomMiddle: {
      blocks: { background: null, signature: null },
      styles: blockStyles((fraction) => ({
        mint: faceText(fraction(65), { ...CENTERED, ...shadow(fraction(350)), bottom: '6%' }),
      })),
    },
  },
};
