/*
 * Builds two animations as plain data: a firework of coloured dots and a shower of falling
 * confetti. Timed values are objects whose keys are frame numbers, so timing is changed by
 * changing keys. Layers refer to an asset by its `id` in `content`, and the confetti nests this
 * way from single pieces up through columns, pairs and rows to the whole screen. Renaming an `id`
 * therefore means changing each layer that names it.
 */
import { type Animation, box, ellipse, fill, group, path, stroke, trim } from './lottie';

/**
 * Side of the square canvas. The centre is written out as 400 in the transforms below, so change
 * them together.
 */
const FIREWORK = 800;

export const celebration: Animation = {
  name: 'celebration',
  width: FIREWORK,
  height: FIREWORK,
  end: 78,
  layers: [
    {
      name: 'burst',
      content: 'burst',
      size: [FIREWORK, FIREWORK],
      transform: { anchor: [400, 400], position: [400, 400], scale: { 0: [52, 52], 31: [100, 100] } },
    },
  ],
  assets: [
    {
      id: 'burst',
      end: 78,
      layers: [0, 1, 2, 3, 4, 5].map((ring) => ({
        name: `ring ${ring}`,
        content: [0, 1, 2, 3, 4, 5].map((dot) => fireworkDot(ring, dot)),
        transform: { position: [400, 400], rotation: { [ring * 5]: 0, [ring * 5 + 44]: 14 } },
      })),
    },
  ],
};

/**
 * Draws one dot that flies outward from the middle of its ring's layer. Ring 5 starts last, at
 * frame 25, and has shrunk to nothing by frame 69, before the animation ends at 78.
 */
function fireworkDot(ring: number, dot: number) {
  const start = ring * 5;
  // Odd rings are turned by half a step, so that their dots fly between those of even rings: dot 0
  // is at 0° in ring 0 and at 30° in ring 1.
  const angle = ((dot + (ring % 2) / 2) / 6) * Math.PI * 2;
  const at = (distance: number) => [Math.cos(angle) * distance, Math.sin(angle) * distance];
  return group([ellipse(42 - ring * 3), fill(ring % 2 ? '#ff7a1f' : '#ffb02e')], {
    position: { [start]: at(20), [start + 40]: at(390 - ring * 42) },
    scale: { [start]: [0, 0], [start + 8]: [100, 100], [start + 30]: [80, 80], [start + 44]: [0, 0] },
  });
}

const COLORS = ['#00BAFF', '#B9ECFF', '#FFF000', '#B400FF'];
/** How long a piece of confetti falls, in frames. */
const FALL = 83;
const SIZE: [number, number] = [630, 730];
const COLUMN: [number, number] = [90, 730];

/**
 * Steps through the four colors from `first`, one every 27 frames. The remainder wraps around, so
 * 2 gives colors 2, 3, 0 and 1 at frames 0, 27, 54 and 81.
 */
const changingColor = (first: number) =>
  Object.fromEntries([0, 1, 2, 3].map((step) => [step * 27, COLORS[(first + step) % 4] ?? '']));

/** A piece of paper turns over seven times while it falls. */
const tumbling = Object.fromEntries(
  [0, 1, 2, 3, 4, 5, 6, 7].map((turn) => [Math.round((turn * FALL) / 7), [100, turn % 2 ? -100 : 100]]),
);

const wave = [0, 1, 2, 3, 4, 5, 6, 7]
  .map((bend) => {
    // Each bend has to start where the last one ended: bend 0 goes from x 63 to 27, bend 1 back
    // from 27 to 63. The path's `M63 -40` must match bend 0.
    const from = bend % 2 ? 27 : 63;
    const y = -40 + bend * 102;
    // Both control points lie straight below or above an end of the bend, so the bends join
    // without a kink.
    return `C${from} ${y + 48} ${90 - from} ${y + 54} ${90 - from} ${y + 102}`;
  })
  .join('');

/** Confetti that falls over the whole screen: a row of columns, with a faint, mirrored copy behind it. */
export const particles: Animation = {
  name: 'particles',
  width: 630,
  height: 730,
  end: 90,
  layers: [
    { name: 'confetti', content: 'all', size: SIZE, start: -10, transform: { scale: [100, 108.219] } },
  ],
  assets: [
    {
      id: 'paper',
      end: 120,
      layers: [
        {
          name: 'paper',
          content: [group([box([14.5, 17]), fill(changingColor(0))])],
          transform: {
            position: { steady: { 0: [45, -20], [FALL]: [45, 750] } },
            rotation: { steady: { 0: 12, [FALL]: 562 } },
            scale: { steady: tumbling },
          },
        },
      ],
    },
    {
      id: 'streamer',
      end: 120,
      layers: [
        {
          name: 'streamer',
          content: [
            group([
              path(`M63 -40${wave}`),
              trim({ steady: { 0: 3, [FALL]: 100 } }, { steady: { 0: 0, [FALL]: 97 } }),
              stroke(changingColor(2), 3),
            ]),
          ],
        },
      ],
    },
    {
      id: 'column',
      end: 120,
      layers: [0, 4, 8, 11, 15].map((start, index) => ({
        name: `piece ${index}`,
        content: index % 2 ? 'streamer' : 'paper',
        start,
        size: COLUMN,
        transform: { position: [((index * 37) % 60) - 30, -((index * 53) % 90)] },
      })),
    },
    {
      id: 'pair',
      end: 120,
      layers: [0, 1].map((index) => ({
        name: `column ${index}`,
        content: 'column',
        start: index * 9,
        size: COLUMN,
        transform: { position: [index * 24, 0] },
      })),
    },
    {
      id: 'row',
      end: 120,
      layers: [73, 165, 265, 357, 463, 559].map((x, index) => ({
        name: `pair at ${x}`,
        content: 'pair',
        start: (index * 5) % 9,
        size: [114, 730],
        transform: {
          anchor: [45, 0],
          position: [x, 0],
          scale: [index % 2 ? -100 : 100, index % 3 ? 100 : 112],
        },
      })),
    },
    {
      id: 'all',
      end: 120,
      layers: [
        { name: 'front', content: 'row', size: SIZE },
        {
          name: 'behind',
          content: 'row',
          start: 3,
          size: SIZE,
          transform: { position: [650, 0], scale: [-107, 100], opacity: 30 },
        },
      ],
    },
  ],
};
