/**
 * Creates Lottie files from a simpler description. Covers only what the app's animations need. All times are in frames.
 */

type Value = number | number[];
/**
 * A constant value, or values by frame: `{ 0: 10, 30: 50 }`. Values change with easing, or at a constant speed with
 * `steady`.
 */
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
  /** In percent. */
  scale?: Track;
  rotation?: Track;
  opacity?: Track;
  anchor?: [number, number];
}

const toLottieTransform = ({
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

const colorOf = (color: string) => {
  const value = Number.parseInt(color.slice(1), 16);
  return [((value >> 16) & 255) / 255, ((value >> 8) & 255) / 255, (value & 255) / 255, 1].map(
    (part) => Math.round(part * 1000) / 1000,
  );
};

/** A constant color, or colors by frame. */
type Color = string | Record<number, string>;
const colorTrack = (color: Color): Track =>
  typeof color === 'string'
    ? colorOf(color)
    : Object.fromEntries(Object.entries(color).map(([frame, one]) => [frame, colorOf(one)]));

export const fill = (color: Color) => ({
  ty: 'fl',
  c: animated(colorTrack(color)),
  o: { a: 0, k: 100 },
  r: 1,
});
export const stroke = (color: Color, width: number) => ({
  ty: 'st',
  c: animated(colorTrack(color)),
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
/** Shows only a part of a line. Animate `end` from 0 to 100 to draw the line. */
export const trim = (end: Track, start: Track = 0) => ({
  ty: 'tm',
  s: animated(start),
  e: animated(end),
  o: { a: 0, k: 0 },
  m: 1,
});

/** A shape from SVG path data. Supports the commands M, L, C and Z. */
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
    // In Lottie files, a point's handles are relative to the point.
    const [fromX = 0, fromY = 0, toX = 0, toY = 0] = command === 'C' ? values : [...last, x, y];
    if (v.length > 0) o[v.length - 1] = [fromX - (last[0] ?? 0), fromY - (last[1] ?? 0)];
    v.push([x, y]);
    i.push([toX - x, toY - y]);
    o.push([0, 0]);
  }
  if (i[0]) i[0] = [0, 0];
  return { ty: 'sh', d: 1, ks: { a: 0, k: { c: data.includes('Z'), v, i, o } } };
}

export const group = (items: object[], transform: Transform = {}) => ({
  ty: 'gr',
  it: [...items, { ty: 'tr', ...toLottieTransform(transform) }],
});

export interface Layer {
  name: string;
  /** Shapes, or the id of one of the animation's `assets`. */
  content: object[] | string;
  transform?: Transform;
  /** The frame at which the layer's own animation starts. */
  start?: number;
  size?: [number, number];
}

export function layers(list: Layer[], end: number) {
  return list.map(({ name, content, transform = {}, start = 0, size = [0, 0] }, index) => ({
    ddd: 0,
    ind: index + 1,
    nm: name,
    sr: 1,
    ao: 0,
    bm: 0,
    ...(typeof content === 'string'
      ? { ty: 0, refId: content, w: size[0], h: size[1] }
      : { ty: 4, shapes: content }),
    ks: toLottieTransform(transform),
    ip: Math.max(start, 0),
    op: end,
    st: start,
  }));
}

export interface Animation {
  width: number;
  height: number;
  /** The number of frames. */
  end: number;
  layers: Layer[];
  /** Groups of layers that other layers can show, several times if needed. */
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
