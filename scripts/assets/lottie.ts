/** Just enough of the vector-animation format to write small animations by hand. Times are frames. */

type Value = number | number[];
/** A value that stays, or the values it passes with their frames: gently from one to the next, or `steady`. */
type Track = Value | Steps | { steady: Steps };
type Steps = Record<number, Value>;

const isSteady = (track: Track): track is { steady: Steps } => typeof track === 'object' && 'steady' in track;
const isSteps = (track: Value | Steps): track is Steps => typeof track === 'object' && !Array.isArray(track);
const asList = (value: Value) => (Array.isArray(value) ? value : [value]);

function animated(track: Track) {
  const steady = isSteady(track);
  const value = steady ? track.steady : track;
  if (!isSteps(value)) return { a: 0, k: value };
  const ease = steady
    ? { i: { x: [1], y: [1] }, o: { x: [0], y: [0] } }
    : { i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } };
  const steps = Object.entries(value);
  const keys = steps.map(([frame, step], index) => ({
    t: Number(frame),
    s: asList(step),
    ...(index < steps.length - 1 ? ease : {}),
  }));
  return { a: 1, k: keys };
}

interface Transform {
  position?: Track;
  /** In per cent. */
  scale?: Track;
  rotation?: Track;
  opacity?: Track;
  anchor?: [number, number];
}

const transform = ({
  position = [0, 0],
  scale = [100, 100],
  rotation = 0,
  opacity = 100,
  anchor = [0, 0],
}: Transform) => ({
  p: animated(position),
  a: { a: 0, k: anchor },
  s: animated(scale),
  r: animated(rotation),
  o: animated(opacity),
});

const colourOf = (colour: string) => {
  const value = Number.parseInt(colour.slice(1), 16);
  return [((value >> 16) & 255) / 255, ((value >> 8) & 255) / 255, (value & 255) / 255, 1].map(
    (part) => Math.round(part * 1000) / 1000,
  );
};

/** A colour, or the colours that are passed through. */
type Colour = string | Record<number, string>;
const colourTrack = (colour: Colour): Track =>
  typeof colour === 'string'
    ? colourOf(colour)
    : Object.fromEntries(Object.entries(colour).map(([frame, one]) => [frame, colourOf(one)]));

export const fill = (colour: Colour) => ({
  ty: 'fl',
  c: animated(colourTrack(colour)),
  o: { a: 0, k: 100 },
  r: 1,
});
export const stroke = (colour: Colour, width: number) => ({
  ty: 'st',
  c: animated(colourTrack(colour)),
  o: { a: 0, k: 100 },
  w: { a: 0, k: width },
  lc: 2,
  lj: 2,
});
export const ellipse = (size: number, position = [0, 0]) => ({
  ty: 'el',
  p: { a: 0, k: position },
  s: { a: 0, k: [size, size] },
  d: 1,
});
export const box = (size: [number, number], radius = 0, position = [0, 0]) => ({
  ty: 'rc',
  p: { a: 0, k: position },
  s: { a: 0, k: size },
  r: { a: 0, k: radius },
  d: 1,
});
/** Draws a line from its start to its end. */
export const trim = (end: Track, start: Track = 0) => ({
  ty: 'tm',
  s: animated(start),
  e: animated(end),
  o: { a: 0, k: 0 },
  m: 1,
});

/** A line in SVG's words: M, L, C and Z with absolute points. */
export function path(data: string) {
  const v: number[][] = [];
  const i: number[][] = [];
  const o: number[][] = [];
  for (const [, command, numbers = ''] of data.matchAll(/([MLC])([^MLCZ]*)/g)) {
    const values = numbers
      .trim()
      .split(/[\s,]+/)
      .map(Number);
    const [x = 0, y = 0] = values.slice(-2);
    const last = v.at(-1) ?? [0, 0];
    // The format keeps a point's handles relative to it.
    const [fromX = 0, fromY = 0, toX = 0, toY = 0] = command === 'C' ? values : [...last, x, y];
    if (v.length > 0) o[v.length - 1] = [fromX - (last[0] ?? 0), fromY - (last[1] ?? 0)];
    v.push([x, y]);
    i.push([toX - x, toY - y]);
    o.push([0, 0]);
  }
  if (i[0]) i[0] = [0, 0];
  return { ty: 'sh', d: 1, ks: { a: 0, k: { c: data.includes('Z'), v, i, o } } };
}

export const group = (items: object[], place: Transform = {}) => ({
  ty: 'gr',
  it: [...items, { ty: 'tr', ...transform(place) }],
});

export interface Layer {
  name: string;
  /** Shapes, or the id of a composition among the animation's `assets`. */
  content: object[] | string;
  place?: Transform;
  /** The frame at which the layer's own time starts. */
  start?: number;
  size?: [number, number];
}

export function layers(list: Layer[], end: number) {
  return list.map(({ name, content, place = {}, start = 0, size = [0, 0] }, index) => ({
    ddd: 0,
    ind: index + 1,
    nm: name,
    sr: 1,
    ao: 0,
    bm: 0,
    ...(typeof content === 'string'
      ? { ty: 0, refId: content, w: size[0], h: size[1] }
      : { ty: 4, shapes: content }),
    ks: transform(place),
    ip: Math.max(start, 0),
    op: end,
    st: start,
  }));
}

export interface Animation {
  width: number;
  height: number;
  /** The last frame. */
  end: number;
  layers: Layer[];
  assets?: { id: string; layers: Layer[]; end: number }[];
  name: string;
}

export function toLottie({ width, height, end, name, layers: list, assets = [] }: Animation) {
  return JSON.stringify({
    v: '5.5.5',
    fr: 29.97,
    ip: 0,
    op: end,
    w: width,
    h: height,
    nm: name,
    ddd: 0,
    assets: assets.map((asset) => ({ id: asset.id, layers: layers(asset.layers, asset.end) })),
    layers: layers(list, end),
    markers: [],
  });
}
