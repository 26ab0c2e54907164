/*
 * Defines the faces of player cards: the standard face, a few designs of its own and those from
 * `players2019`. Most blocks pick one image, video or text from the content and take their style
 * from the table. Others hand the whole content to a component that arranges several parts itself.
 * Drawing follows `order`, except where a style sets a `zIndex`.
 */
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { CENTERED, faceText, fromRight, russoOne, shadow } from '../textStyles';
import { BlastDetails, BlastHandle, BlastPortrait } from './BlastBlocks';
import { box, imageBlock, signature, textBlock, videoBlock, WHOLE_CARD } from './blocks';
import { FaceitDetails } from './FaceitDetails';
import { blockStyles, type LayeredFamily } from './family';
import { players2019 } from './players2019';
import { RatingStrip } from './RatingStrip';

/** Style of a text that reads upwards along the card's side. Its maximum length is the card's width. */
const upright = (fraction: (part: number) => number) =>
  ({ transform: [{ rotate: '-90deg' }], width: fraction(3.5) }) as const;

/**
 * Only the background video has sound. `season` and `handle` are turned around the centre of their
 * box, so `left` moves that centre: on a card 184 wide with a box just as wide, -70 puts it at 22
 * and 70 puts it at 162, each 22 from an edge. After the turn, the right end of a text is at the
 * top. Where a design raises the portrait to level 10, `mint` and `handle` need 11, because they
 * come earlier in the order.
 */
export const playerFaces: LayeredFamily = {
  needs: ['team', 'player', 'treatment'],
  order: [
    'background',
    'video',
    'mint',
    'season',
    'handle',
    'portrait',
    'portraitVideo',
    'signature',
    'border',
    'details',
  ],
  blocks: {
    background: imageBlock(({ images }) => images.treatment('background')),
    video: videoBlock(({ videos }) => videos.treatment('background'), { muted: false }),
    mint: textBlock(({ mint }) => mint),
    season: textBlock(({ season }) => season),
    handle: textBlock(({ template }) => template.player?.handle ?? ''),
    portrait: imageBlock(({ images }) => images.player('portrait')),
    portraitVideo: videoBlock(({ videos }) => videos.player('portrait'), { muted: true }),
    signature,
    border: imageBlock(({ images }) => images.treatment('border')),
    // This block ignores the style it is given, so an entry for `details` in a style table would
    // have no effect.
    details: (content) => <RatingStrip content={content} />,
  },
  styles: blockStyles((fraction) => ({
    background: box(0.9, 2, 98.2, 70),
    video: box(1.2, 0.8, 97.6, 98.4, { borderRadius: 20, overflow: 'hidden', zIndex: 0 }),
    // The mint number is between the rating and the flag.
    mint: faceText(fraction(70), {
      ...shadow(fraction(350)),
      left: '37.5%',
      width: fraction(14),
      bottom: '6.5%',
      textAlign: 'center',
    }),
    season: faceText(fraction(60), {
      ...upright(fraction),
      ...shadow(fraction(350)),
      left: -fraction(9.2),
      top: fraction(6.05),
      textAlign: 'right',
    }),
    handle: faceText(fraction(38), {
      ...upright(fraction),
      ...shadow(1, colors.transblack40, 0.5),
      left: fraction(9.2),
      top: fraction(6.05),
      textAlign: 'right',
    }),
    portrait: { width: '100%', height: '63%', marginTop: '8%' },
    portraitVideo: box(0, 4.8, 100, 63),
    border: { ...WHOLE_CARD, zIndex: 3 },
  })),
  designs: {
    ...players2019,
    full: {
      blocks: { details: null },
      styles: blockStyles((fraction) => {
        // Shared by the season and the handle. Once turned, the left end of a text is at the
        // bottom, so 'left' together with `bottom` makes both texts start at the same height and
        // grow upwards.
        const edge = {
          ...upright(fraction),
          ...shadow(fraction(350)),
          bottom: fraction(5.85),
          textAlign: 'left',
        } as const;
        // With no rating strip in this design, the mint number can be centred. The portrait's
        // height follows from its width: 98% divided by 0.61 is about 161% of the card's width.
        return {
          background: box(0.9, -2, 98.2, 104),
          mint: faceText(fraction(55), { ...CENTERED, ...shadow(fraction(350)), bottom: '6.5%' }),
          season: faceText(fraction(38), { ...edge, left: -fraction(9.2) }),
          handle: faceText(fraction(38), {
            ...edge,
            left: fraction(9.2),
            marginBottom: 4,
            letterSpacing: 1,
            zIndex: 3,
          }),
          portrait: {
            position: 'absolute',
            alignSelf: 'center',
            width: '98%',
            aspectRatio: 0.61,
            bottom: '1.5%',
          },
        };
      }),
    },
    blast_istanbul_2018_player_card: {
      blocks: {
        // Like the two components below, it gets no style and is placed without the table's help.
        // The standard `handle` style therefore doesn't apply to it.
        handle: (content) => <BlastHandle content={content} />,
        portrait: (content) => <BlastPortrait content={content} />,
        details: (content) => <BlastDetails content={content} />,
        season: null,
        border: null,
      },
      styles: blockStyles((fraction) => ({
        background: box(0.9, 2, 98.2, 96),
        mint: faceText(fraction(70), { right: '13%', top: '8%' }, fontWeightExtraBold()),
      })),
    },
    faceit_major_2018_player_card: {
      blocks: { details: (content) => <FaceitDetails content={content} />, season: null },
      styles: blockStyles((fraction) => ({
        background: WHOLE_CARD,
        portrait: {
          position: 'absolute',
          left: 0,
          top: 0,
          width: '100%',
          aspectRatio: 0.61,
          zIndex: 10,
        },
        mint: faceText(fraction(100), { ...fromRight('10.25%'), bottom: '5.25%', zIndex: 11 }),
        handle: faceText(
          fraction(45),
          {
            left: '8%',
            width: fraction(4.15),
            bottom: '13%',
            marginBottom: 4,
            textAlign: 'center',
            zIndex: 11,
          },
          russoOne,
        ),
      })),
    },
  },
};
