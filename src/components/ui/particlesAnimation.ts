/* Falling confetti, as a Lottie animation. It is written as code because it only repeats the same five pieces. */

const WIDTH = 630;
const HEIGHT = 730;
const COLUMN_WIDTH = 92;
const PIECE = 40;
/** Length of the animation, in frames. */
const LENGTH = 90;
/** How long a piece takes to fall, in frames. */
const FALL = 83;

const COLORS = ['#00BAFF', '#B9ECFF', '#FFF000', '#B400FF'];

/** A Lottie value that stays the same. */
const still = <Value>(value: Value) => ({ a: 0, k: value });

/** A Lottie value that goes through these `values` while the piece falls. */
const moving = (values: number[][]) => ({
  a: 1,
  k: values.map((value, index) => ({
    t: (FALL * index) / (values.length - 1),
    s: value,
    i: { x: 1, y: 1 },
    o: { x: 0, y: 0 },
  })),
});

/** Converts a hex color to red, green, blue and alpha, each from 0 to 1. */
const rgba = (hex: string) => [...[1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255), 1];

/** Goes through all colors three times per fall, so that pieces that start at different times have different colors. */
const changingColor = moving([...COLORS, ...COLORS, ...COLORS].map(rgba));

interface Placement {
  position?: ReturnType<typeof moving> | { a: number; k: number[] };
  /** The point of the layer that is placed at `position`. */
  anchor?: number[];
  rotation?: ReturnType<typeof moving>;
  /** In percent. */
  scale?: ReturnType<typeof moving> | { a: number; k: number[] };
  opacity?: number;
  /** The frame at which the layer starts. */
  start?: number;
}

function layer(content: object, place: Placement = {}) {
  const { position = still([0, 0, 0]), anchor = [0, 0, 0], rotation = still(0), start = 0 } = place;
  const { scale = still([100, 100, 100]), opacity = 100 } = place;
  return {
    ddd: 0,
    sr: 1,
    ks: { o: still(opacity), r: rotation, p: position, a: still(anchor), s: scale },
    ao: 0,
    ip: start,
    op: start + LENGTH + 20,
    st: start,
    bm: 0,
    ...content,
  };
}

/** A layer that contains a whole composition. */
const nested = (refId: string, w: number, h: number, place?: Placement) =>
  layer({ ty: 0, nm: refId, refId, w, h }, place);

const composition = (id: string, layers: object[]) => ({
  id,
  nm: id,
  layers: layers.map((item, index) => ({ ind: index + 1, ...item })),
});

const shapes = (nm: string, items: object[]) => ({
  ty: 4,
  nm,
  shapes: [
    {
      ty: 'gr',
      nm,
      it: [
        ...items,
        { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
      ],
    },
  ],
});

/** A piece of confetti that spins, and flips over and back. */
const rectangle = layer(
  shapes('rectangle', [
    { ty: 'rc', d: 1, p: still([0, 0]), s: still([14.5, 17]), r: still(0) },
    { ty: 'fl', c: changingColor, o: still(100), r: 1 },
  ]),
  {
    position: still([PIECE / 2, PIECE / 2, 0]),
    rotation: moving([[12], [562]]),
    scale: moving([100, -100, 100, -100, 100, -100, 100, -100].map((height) => [100, height, 100])),
  },
);

/** The points of a wave from top to bottom. Each paper streamer shows a short part of it, which moves down. */
const WAVE = Array.from({ length: 14 }, (_, index) => [index % 2 === 0 ? 8 : 32, index * 66 - 60]);

const streamer = layer(
  shapes('streamer', [
    {
      ty: 'sh',
      ks: still({ c: false, v: WAVE, i: WAVE.map(() => [0, -26]), o: WAVE.map(() => [0, 26]) }),
    },
    { ty: 'tm', s: moving([[0], [97]]), e: moving([[3], [100]]), o: still(0), m: 1 },
    { ty: 'st', c: changingColor, o: still(100), w: still(3), lc: 2, lj: 2 },
  ]),
);

/** A rectangle that falls from the top to the y position `to`. All take the same time, so a longer fall is faster. */
const falling = (x: number, to: number, start: number) =>
  nested('rectangle', PIECE, PIECE, {
    position: moving([
      [x, -PIECE, 0],
      [x, to, 0],
    ]),
    start,
  });

/** The six pairs of confetti columns. They are mirrored and stretched differently, so that they don't look alike. */
const PAIRS = [
  { center: 73, scale: [100, 100] },
  { center: 165, scale: [-100, 130] },
  { center: 265, scale: [115, 120] },
  { center: 357, scale: [100, 140] },
  { center: 463, scale: [-120, 110] },
  { center: 559, scale: [-100, 135] },
];

const MIDDLE = [WIDTH / 2, HEIGHT / 2, 0];

export const particlesAnimation = {
  v: '5.5.5',
  fr: 29.97,
  ip: 0,
  op: LENGTH,
  w: WIDTH,
  h: HEIGHT,
  nm: 'particles',
  ddd: 0,
  assets: [
    composition('rectangle', [rectangle]),
    composition('streamer', [streamer]),
    composition('column', [
      falling(0, 1000, 0),
      falling(26, HEIGHT, 7),
      falling(50, 850, 15),
      nested('streamer', PIECE, HEIGHT, { position: still([6, 0, 0]), start: 4 }),
      nested('streamer', PIECE, HEIGHT, { position: still([50, 0, 0]), start: 12 }),
    ]),
    composition('pair', [
      nested('column', COLUMN_WIDTH, HEIGHT),
      nested('column', COLUMN_WIDTH, HEIGHT, {
        anchor: [COLUMN_WIDTH, HEIGHT, 0],
        position: still([0, HEIGHT, 0]),
        scale: still([-100, 140, 100]),
      }),
    ]),
    composition(
      'row',
      PAIRS.map(({ center, scale }) =>
        nested('pair', COLUMN_WIDTH, HEIGHT, {
          anchor: [COLUMN_WIDTH / 2, HEIGHT / 2, 0],
          position: still([center, HEIGHT / 2, 0]),
          scale: still([...scale, 100]),
        }),
      ),
    ),
    composition('all', [
      nested('row', WIDTH, HEIGHT),
      nested('row', WIDTH, HEIGHT, {
        anchor: MIDDLE,
        position: still(MIDDLE),
        scale: still([-130, 100, 100]),
        opacity: 30,
        start: 3,
      }),
    ]),
  ],
  layers: [
    {
      ind: 1,
      ...nested('all', WIDTH, HEIGHT, {
        anchor: MIDDLE,
        position: still(MIDDLE),
        scale: still([100, 108.219, 100]),
        start: -10,
      }),
    },
  ],
  markers: [],
};
