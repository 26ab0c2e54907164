/*
 * Defines the faces of streamer cards. The standard face shows images and videos of the
 * `treatment` and the streamer, with `StreamerName` next to the mint number. The designs mainly
 * move the mint number, inset the images, or replace the name or portrait with a component of
 * their own. Since `StreamerName` works out its width from the mint's font size, the two have to
 * be changed together.
 */
import { CENTERED, faceText, fromRight, shadow } from '../textStyles';
import { box, imageBlock, signature, textBlock, videoBlock, WHOLE_CARD } from './blocks';
import { blockStyles, type LayeredFamily } from './family';
import { StreamerClip } from './StreamerClip';
import { StreamerMillions } from './StreamerMillions';
import { StreamerName } from './StreamerName';

/**
 * Centred, as 6.3 + 87.4 + 6.3 and 3.2 + 93.6 + 3.2 are both 100. Without `overflow: 'hidden'`,
 * the video's corners would stick out of the rounded box.
 */
const STREAMER_VIDEO = box(6.3, 3.2, 87.4, 93.6, { borderRadius: 5, overflow: 'hidden' });

/**
 * Also centred, but much closer to the card's edge than the constant of the same name in the 2019
 * player designs.
 */
const INSET = box(0.9, 2, 98.2, 96);

/**
 * For designs that change no style but the mint number's. `style` is spread last, so it can
 * override the shadow.
 */
const mintAt = (style: Parameters<typeof faceText>[1]) =>
  blockStyles((fraction) => ({ mint: faceText(fraction(80), { ...shadow(fraction(350)), ...style }) }));

/**
 * The border is first in the order, but its `zIndex` of 3 lifts it above blocks with a lower
 * level. In `artwork_streamer`, the mint's box starts at the left edge and is 87% wide, so the
 * right-aligned number ends 13% before the right edge.
 */
export const streamerFaces: LayeredFamily = {
  needs: ['streamer', 'treatment'],
  order: ['border', 'background', 'video', 'mint', 'handle', 'portrait', 'signature', 'portraitVideo'],
  blocks: {
    border: imageBlock(({ images }) => images.treatment('border')),
    background: imageBlock(({ images }) => images.treatment('background')),
    video: videoBlock(({ videos }) => videos.treatment('background'), { muted: false }),
    mint: textBlock(({ mint }) => mint),
    // Used by the standard face and `artwork_streamer`, both with a mint size of `fraction(80)`,
    // which `StreamerName` relies on.
    handle: (content) => <StreamerName content={content} />,
    portrait: imageBlock(({ images }) => images.streamer('portrait')),
    signature,
    portraitVideo: videoBlock(({ videos }) => videos.streamer('portrait'), { muted: true }),
  },
  styles: blockStyles((fraction) => ({
    border: { ...WHOLE_CARD, zIndex: 3 },
    background: WHOLE_CARD,
    video: STREAMER_VIDEO,
    mint: faceText(fraction(80), { ...fromRight('12%'), ...shadow(fraction(350)), bottom: '7%' }),
    portrait: WHOLE_CARD,
    portraitVideo: STREAMER_VIDEO,
  })),
  designs: {
    artwork_streamer: {
      styles: blockStyles((fraction) => ({
        background: INSET,
        mint: faceText(fraction(80), {
          ...shadow(fraction(350)),
          left: 0,
          width: '87%',
          bottom: '7.5%',
          textAlign: 'right',
        }),
      })),
    },
    streamer_full: {
      blocks: { handle: null },
      styles: blockStyles((fraction) => ({
        background: INSET,
        portrait: INSET,
        mint: faceText(fraction(80), { ...CENTERED, ...shadow(fraction(350)), bottom: '7.5%' }),
      })),
    },
    streamer_clips: {
      blocks: {
        background: null,
        video: null,
        handle: null,
        portraitVideo: null,
        border: null,
        // The clip stands in for images and videos alike, which is why the other visual blocks are
        // null. The mint number ignores touches, so they can reach what lies beneath it.
        portrait: (content) => <StreamerClip content={content} />,
      },
      styles: mintAt({ ...CENTERED, bottom: '6%', pointerEvents: 'none' }),
    },
    streamer_millions: {
      blocks: { handle: (content) => <StreamerMillions content={content} /> },
      styles: blockStyles((fraction) => ({
        mint: faceText(fraction(90), { ...fromRight('12%'), bottom: '7%' }),
      })),
    },
    streamer_mintBottomMiddle: { blocks: { handle: null }, styles: mintAt({ ...CENTERED, bottom: '6%' }) },
    streamer_mintBottomRight: {
      blocks: { handle: null },
      styles: mintAt({ ...fromRight('12.5%'), bottom: '7.5%' }),
    },
  },
};
