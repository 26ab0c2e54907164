import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightExtraBold } from '@/theme/fonts';
import { ACROSS, fromLeft, fromRight, overFace, shadow } from '../textStyles';
import { box, picture, WHOLE } from './blocks';
import { Details2019 } from './Details2019';
import { type LayeredDesign, places } from './family';
import { NameAndHandle } from './NameAndHandle';
import { Portrait2019 } from './Portrait2019';

/** Inside the frame that the designs of this year share. */
const INSET = box(6, 3.5, 88, 88);
const FILM = box(6, 3.5, 88, 93);
const SIGNATURE = box(3.5, 2, 93, 96, { zIndex: 10 });
const black = fontWeightBlack();

const ground = picture(({ art }) => art.treatment('background'));

/** The handle large across the foot, the mint and the season across the head. */
const full = (handleSize: number, mintTop: `${number}%`) =>
  places((fraction) => ({
    background: INSET,
    video: FILM,
    border: { ...WHOLE, zIndex: 2 },
    signature: SIGNATURE,
    mint: overFace(fraction(80), { ...ACROSS, top: mintTop, zIndex: 12 }, black),
    season: overFace(
      fraction(100),
      { ...ACROSS, top: '4%', color: colors.grey, textTransform: 'uppercase' },
      fontWeightExtraBold(),
    ),
    handle: overFace(
      fraction(handleSize),
      // The font's own line is so high that it would reach into the rating above it.
      {
        // Between the team and the flag.
        left: '27%',
        width: fraction(7.6),
        textAlign: 'center',
        bottom: fraction(13.5),
        marginBottom: 4,
        lineHeight: 1.1 * fraction(handleSize),
        zIndex: 3,
      },
      black,
    ),
  }));

/** Nothing but the portrait, the frame and the mint. */
const bare = (background: typeof INSET, frameLevel: number): LayeredDesign => ({
  blocks: {
    portrait: (content) => <Portrait2019 content={content} opening="open" />,
    season: null,
    handle: null,
    details: null,
  },
  places: places((fraction) => ({
    background,
    video: FILM,
    border: { ...WHOLE, zIndex: frameLevel },
    signature: SIGNATURE,
    mint: overFace(fraction(80), { ...fromLeft('14%'), bottom: '9%' }, black),
  })),
});

const bothPlaces = full(50, '7.5%');

/** The designs of 2019. */
export const players2019: Record<string, LayeredDesign> = {
  base_2019: {
    blocks: {
      handle: (content) => <NameAndHandle content={content} />,
      portrait: (content) => <Portrait2019 content={content} opening="window" />,
      details: (content) => <Details2019 content={content} arrangement="columns" />,
    },
    places: places((fraction) => ({
      background: WHOLE,
      border: { ...WHOLE, zIndex: 3 },
      signature: { ...WHOLE, zIndex: 10 },
      mint: overFace(
        fraction(80),
        { ...fromRight('11%'), ...shadow(fraction(350), colors.transblack, 0), bottom: '6%' },
        black,
      ),
      season: overFace(
        fraction(80),
        { ...fromLeft('11%'), bottom: '6%', color: colors.grey, textTransform: 'uppercase' },
        fontWeightExtraBold(),
      ),
    })),
  },
  full_2019: {
    blocks: {
      portrait: (content) => <Portrait2019 content={content} opening="card" />,
      details: (content) => <Details2019 content={content} arrangement="row" />,
    },
    places: full(38, '7%'),
  },
  full_2019_both: {
    blocks: {
      // An event's ground is made for the whole card.
      background: (content, place) =>
        ground(content, content.template.treatment.designation === 'Event' ? WHOLE : place),
      portrait: (content) => <Portrait2019 content={content} opening="card" />,
      details: (content) => <Details2019 content={content} arrangement="row" icon="middle" />,
    },
    places: bothPlaces,
  },
  full_2019_role: {
    blocks: {
      portrait: (content) => <Portrait2019 content={content} opening="card" />,
      details: (content) => <Details2019 content={content} arrangement="row" icon="aside" />,
    },
    places: bothPlaces,
  },
  full_minimal: bare(INSET, 5),
  relic_2019: bare(WHOLE, 2),
};
