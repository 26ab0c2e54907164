import { ACROSS, fromRight, overFace, shadow } from '../textStyles';
import { box, film, picture, signature, WHOLE, words } from './blocks';
import { type LayeredFamily, places } from './family';
import { StreamerClip } from './StreamerClip';
import { StreamerMillions } from './StreamerMillions';
import { StreamerName } from './StreamerName';

/** Films lie inside the frame. */
const STREAMER_FILM = box(6.3, 3.2, 87.4, 93.6, { borderRadius: 5, overflow: 'hidden' });

const INSET = box(0.9, 2, 98.2, 96);

/** Where a design writes the mint. */
const mintAt = (place: Parameters<typeof overFace>[1]) =>
  places((fraction) => ({ mint: overFace(fraction(80), { ...shadow(fraction(350)), ...place }) }));

export const streamerFaces: LayeredFamily = {
  needs: ['streamer', 'treatment'],
  order: ['border', 'background', 'video', 'mint', 'handle', 'portrait', 'signature', 'portraitVideo'],
  blocks: {
    border: picture(({ art }) => art.treatment('border')),
    background: picture(({ art }) => art.treatment('background')),
    video: film(({ films }) => films.treatment('background'), { muted: false }),
    mint: words(({ mint }) => mint),
    handle: (content) => <StreamerName content={content} />,
    portrait: picture(({ art }) => art.streamer('portrait')),
    signature,
    portraitVideo: film(({ films }) => films.streamer('portrait'), { muted: true }),
  },
  places: places((fraction) => ({
    border: { ...WHOLE, zIndex: 3 },
    background: WHOLE,
    video: STREAMER_FILM,
    mint: overFace(fraction(80), { ...fromRight('12%'), ...shadow(fraction(350)), bottom: '7%' }),
    portrait: WHOLE,
    portraitVideo: STREAMER_FILM,
  })),
  designs: {
    artwork_streamer: {
      places: places((fraction) => ({
        background: INSET,
        mint: overFace(fraction(80), {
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
      places: places((fraction) => ({
        background: INSET,
        portrait: INSET,
        mint: overFace(fraction(80), { ...ACROSS, ...shadow(fraction(350)), bottom: '7.5%' }),
      })),
    },
    streamer_clips: {
      blocks: {
        background: null,
        video: null,
        handle: null,
        portraitVideo: null,
        border: null,
        portrait: (content) => <StreamerClip content={content} />,
      },
      places: mintAt({ ...ACROSS, bottom: '6%', pointerEvents: 'none' }),
    },
    streamer_millions: {
      blocks: { handle: (content) => <StreamerMillions content={content} /> },
      places: places((fraction) => ({
        mint: overFace(fraction(90), { ...fromRight('12%'), bottom: '7%' }),
      })),
    },
    streamer_mintBottomMiddle: { blocks: { handle: null }, places: mintAt({ ...ACROSS, bottom: '6%' }) },
    streamer_mintBottomRight: {
      blocks: { handle: null },
      places: mintAt({ ...fromRight('12.5%'), bottom: '7.5%' }),
    },
  },
};
