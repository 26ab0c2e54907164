/*
 * Defines the 2019 designs of player cards, which the player family adds to its own. They differ
 * in the portrait's `opening`, in the arrangement of the details and in the role icon. Designs
 * with much in common get their styles from `fullStyles` or are built completely by `bare`.
 * Portraits and details are components that receive the content but no style.
 */
import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightExtraBold } from '@/theme/fonts';
import { CENTERED, faceText, fromLeft, fromRight, shadow } from '../textStyles';
import { box, imageBlock, WHOLE_CARD } from './blocks';
import { Details2019 } from './Details2019';
import { blockStyles, type LayeredDesign } from './family';
import { NameAndHandle } from './NameAndHandle';
import { Portrait2019 } from './Portrait2019';

/**
 * Leaves 6% free at each side and 3.5% at the top, but 8.5% at the bottom, since 3.5 + 88 is 91.5.
 */
const INSET = box(6, 3.5, 88, 88);
/**
 * Five percent higher than `INSET`, which leaves 3.5% at both the top and the bottom.
 */
const VIDEO = box(6, 3.5, 88, 93);
/**
 * Level 10 keeps the signature above the frames of these designs, but below the mint number of
 * `fullStyles`, which has 12.
 */
const SIGNATURE = box(3.5, 2, 93, 96, { zIndex: 10 });
const black = fontWeightBlack();

/**
 * Kept as a constant so that `full_2019_both` can call it with a different style.
 */
const backgroundImage = imageBlock(({ images }) => images.treatment('background'));

/**
 * `handleSize` is a divisor, so 50 gives a smaller handle than 38. The line height follows it: a
 * font size of 10 gets a line height of 11.
 */
const fullStyles = (handleSize: number, mintTop: `${number}%`) =>
  blockStyles((fraction) => ({
    background: INSET,
    video: VIDEO,
    border: { ...WHOLE_CARD, zIndex: 2 },
    signature: SIGNATURE,
    mint: faceText(fraction(80), { ...CENTERED, top: mintTop, zIndex: 12 }, black),
    season: faceText(
      fraction(100),
      { ...CENTERED, top: '4%', color: colors.grey, textTransform: 'uppercase' },
      fontWeightExtraBold(),
    ),
    handle: faceText(
      fraction(handleSize),
      {
        // The handle is between the team and the flag.
        left: '27%',
        width: fraction(7.6),
        textAlign: 'center',
        bottom: fraction(13.5),
        marginBottom: 4,
        // With the font's own line height, the handle would overlap the rating above it.
        lineHeight: 1.1 * fraction(handleSize),
        zIndex: 3,
      },
      black,
    ),
  }));

/**
 * A face without season, handle and details. `frameLevel` is the border's `zIndex`, the only
 * difference between its two uses besides the background's box.
 */
const bare = (background: typeof INSET, frameLevel: number): LayeredDesign => ({
  blocks: {
    portrait: (content) => <Portrait2019 content={content} opening="open" />,
    season: null,
    handle: null,
    details: null,
  },
  styles: blockStyles((fraction) => ({
    background,
    video: VIDEO,
    border: { ...WHOLE_CARD, zIndex: frameLevel },
    signature: SIGNATURE,
    mint: faceText(fraction(80), { ...fromLeft('14%'), bottom: '9%' }, black),
  })),
});

/**
 * Built once, because two designs use exactly the same styles.
 */
const bothStyles = fullStyles(50, '7.5%');

/** By the template's `treatment.variation`. */
export const players2019: Record<string, LayeredDesign> = {
  base_2019: {
    blocks: {
      handle: (content) => <NameAndHandle content={content} />,
      portrait: (content) => <Portrait2019 content={content} opening="window" />,
      details: (content) => <Details2019 content={content} arrangement="columns" />,
    },
    styles: blockStyles((fraction) => ({
      background: WHOLE_CARD,
      border: { ...WHOLE_CARD, zIndex: 3 },
      signature: { ...WHOLE_CARD, zIndex: 10 },
      mint: faceText(
        fraction(80),
        { ...fromRight('11%'), ...shadow(fraction(350), colors.transblack, 0), bottom: '6%' },
        black,
      ),
      season: faceText(
        fraction(80),
        { ...fromLeft('11%'), bottom: '6%', color: colors.grey, textTransform: 'uppercase' },
        fontWeightExtraBold(),
      ),
    })),
  },
  full_2019: {
    blocks: {
      portrait: (content) => <Portrait2019 content={content} opening="card" />,
      // No `icon` is passed here. The two designs below pass names that are also keys of
      // `roleIconSheet`.
      details: (content) => <Details2019 content={content} arrangement="row" />,
    },
    styles: fullStyles(38, '7%'),
  },
  full_2019_both: {
    blocks: {
      // Event cards have a background that fills the card. For any other designation, or none, the
      // style from the table applies.
      background: (content, style) =>
        backgroundImage(content, content.template.treatment.designation === 'Event' ? WHOLE_CARD : style),
      portrait: (content) => <Portrait2019 content={content} opening="card" />,
      details: (content) => <Details2019 content={content} arrangement="row" icon="middle" />,
    },
    styles: bothStyles,
  },
  full_2019_role: {
    blocks: {
      portrait: (content) => <Portrait2019 content={content} opening="card" />,
      details: (content) => <Details2019 content={content} arrangement="row" icon="aside" />,
    },
    styles: bothStyles,
  },
  full_minimal: bare(INSET, 5),
  relic_2019: bare(WHOLE_CARD, 2),
};
