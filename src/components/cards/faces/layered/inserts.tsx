import { fontWeightBlack } from '@/theme/fonts';
import { ACROSS, fromLeft, overFace, shadow } from '../textStyles';
import { box, film, picture, signature, WHOLE, words } from './blocks';
import { type LayeredDesign, type LayeredFamily, places } from './family';

const insertGround = picture(({ art }) => art.insert('background'));
const insertFrame = picture(({ art }) => art.insert('border'));
const FRAME = { ...WHOLE, zIndex: 10 };

/** The insert brings its own ground and frame. */
const design2019: LayeredDesign = {
  blocks: { background: insertGround, border: insertFrame, season: null, logo: null },
  places: places((fraction) => ({
    background: WHOLE,
    border: FRAME,
    mint: overFace(fraction(65), { ...ACROSS, top: '6%' }),
  })),
};

export const insertFaces: LayeredFamily = {
  needs: ['treatment'],
  order: ['background', 'video', 'signature', 'mint', 'season', 'border', 'logo'],
  blocks: {
    background: picture(({ art }) => art.treatment('background')),
    video: film(({ films }) => films.insert('background'), { muted: true }),
    signature,
    mint: words(({ mint }) => mint),
    season: words(({ season }) => season),
    border: picture(({ art }) => art.treatment('border')),
    logo: insertGround,
  },
  places: places((fraction) => ({
    background: box(1, -2, 98, 104),
    video: box(6, 3.5, 88, 93),
    mint: overFace(fraction(70), { ...ACROSS, ...shadow(fraction(350)), bottom: '6.5%' }),
    season: overFace(fraction(80), { ...ACROSS, ...shadow(fraction(350)), top: '6%' }),
    border: { ...WHOLE, zIndex: 2 },
    logo: box(0.9, 2, 98.2, 96),
  })),
  designs: {
    base_2019: design2019,
    insert2019: design2019,
    currency_2019: { ...design2019, blocks: { ...design2019.blocks, mint: null } },
    full_minimal: {
      blocks: { video: film(({ films }) => films.treatment('background'), { muted: true }), season: null },
      places: places((fraction) => ({
        background: WHOLE,
        video: box(6, 3.5, 88, 93, { zIndex: 1 }),
        signature: box(3.5, 2, 93, 96, { zIndex: 10 }),
        mint: overFace(fraction(80), { ...fromLeft('14%'), bottom: '9%' }, fontWeightBlack()),
        logo: { ...WHOLE, zIndex: 0 },
      })),
    },
    streamer_mintBottomMiddle: {
      blocks: { background: null, signature: null },
      places: places((fraction) => ({
        mint: overFace(fraction(65), { ...ACROSS, ...shadow(fraction(350)), bottom: '6%' }),
      })),
    },
  },
};
