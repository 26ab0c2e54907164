import { ACROSS, fromLeft, overFace, shadow } from '../textStyles';
import { box, film, picture, signature, WHOLE, words } from './blocks';
import { type LayeredFamily, places } from './family';

export const teamFaces: LayeredFamily = {
  needs: ['team', 'treatment'],
  order: ['background', 'video', 'mint', 'season', 'border', 'logo', 'signature'],
  blocks: {
    background: picture(({ art }) => art.treatment('background')),
    video: film(({ films }) => films.treatment('background'), { muted: true }),
    mint: words(({ mint }) => mint),
    season: words(({ season }) => season),
    border: picture(({ art }) => art.treatment('border')),
    // Only one design shows it: the others have it in their ground.
    logo: null,
    signature,
  },
  places: places((fraction) => ({
    background: box(0.5, -2, 99, 104),
    video: box(6, 3.5, 88, 93),
    mint: overFace(fraction(70), { ...ACROSS, ...shadow(fraction(350)), bottom: '6.5%' }),
    season: overFace(fraction(80), { ...ACROSS, ...shadow(fraction(350)), top: '6%' }),
    border: { ...WHOLE, zIndex: 2 },
    logo: {
      position: 'absolute',
      left: '50%',
      marginLeft: -fraction(12),
      bottom: '50%',
      marginBottom: -fraction(11),
      width: fraction(6),
      height: fraction(6),
      zIndex: 10,
    },
  })),
  designs: {
    faceit_major_2018_team_card: {
      blocks: { logo: picture(({ art }) => art.team('team_logo')), season: null },
      places: places((fraction) => ({
        background: { ...WHOLE, zIndex: 0 },
        mint: overFace(fraction(100), { ...ACROSS, bottom: '21%', zIndex: 11 }),
      })),
    },
    full_2019: {
      blocks: { season: null },
      places: places((fraction) => ({
        background: box(4, 2.85, 92, 93.8),
        mint: overFace(fraction(80), { ...fromLeft('14%'), bottom: '9%' }),
      })),
    },
  },
};
