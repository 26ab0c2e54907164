/*
 * Defines the faces of team cards: a standard face and two designs, both without the season.
 * Images and videos come from the `treatment`. The one exception is the team's logo, which a
 * design has to switch on, while its position is already set in the standard styles.
 */
import { CENTERED, faceText, fromLeft, shadow } from '../textStyles';
import { box, imageBlock, signature, textBlock, videoBlock, WHOLE_CARD } from './blocks';
import { blockStyles, type LayeredFamily } from './family';

/**
 * Negative margins centre the logo on its 50% anchors. If `fraction(6)` is 110, the left margin is
 * -55, exactly half the width, but the bottom margin is -60, so the logo sits 5 below the middle.
 * Its level is 10, so the design that shows it gives the mint number 11 to keep it on top.
 */
export const teamFaces: LayeredFamily = {
  needs: ['team', 'treatment'],
  order: ['background', 'video', 'mint', 'season', 'border', 'logo', 'signature'],
  blocks: {
    background: imageBlock(({ images }) => images.treatment('background')),
    video: videoBlock(({ videos }) => videos.treatment('background'), { muted: true }),
    mint: textBlock(({ mint }) => mint),
    season: textBlock(({ season }) => season),
    border: imageBlock(({ images }) => images.treatment('border')),
    // Not needed by default: on most designs, the background image includes the team's logo.
    logo: null,
    signature,
  },
  styles: blockStyles((fraction) => ({
    background: box(0.5, -2, 99, 104),
    video: box(6, 3.5, 88, 93),
    mint: faceText(fraction(70), { ...CENTERED, ...shadow(fraction(350)), bottom: '6.5%' }),
    season: faceText(fraction(80), { ...CENTERED, ...shadow(fraction(350)), top: '6%' }),
    border: { ...WHOLE_CARD, zIndex: 2 },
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
      blocks: { logo: imageBlock(({ images }) => images.team('team_logo')), season: null },
      styles: blockStyles((fraction) => ({
        background: { ...WHOLE_CARD, zIndex: 0 },
        mint: faceText(fraction(100), { ...CENTERED, bottom: '21%', zIndex: 11 }),
      })),
    },
    full_2019: {
      blocks: { season: null },
      styles: blockStyles((fraction) => ({
        background: box(4, 2.85, 92, 93.8),
        mint: faceText(fraction(80), { ...fromLeft('14%'), bottom: '9%' }),
      })),
    },
  },
};
