import { createRandom } from '../../service/world/random';
import type { Drawing } from './render';

/** Size of the images of the cracks. They are as wide as the screen. The pack covers 295 × 492 points in the middle. */
const SIZE = { width: 390, height: 600 };

/** How far the cracks may reach from the middle, so that they stay inside the pack. */
const REACH = { x: 138, y: 226 };

/** How far the cracks have grown in each of the three images, which the app shows on top of each other. */
const PROGRESS = [0.38, 0.68, 1];

interface Bend {
  angle: number;
  /** 0 in the middle, 1 at `REACH`. */
  distance: number;
}

interface Crack {
  bends: Bend[];
  /** Width at the start of the crack, which tapers to a point. */
  width: number;
}

const LONG_CRACKS = 9;

/** Creates long cracks from the middle outward, short ones that branch off, and thin ones between neighbors. */
function breakFoil(): Crack[] {
  const random = createRandom('foil 8');
  const between = (from: number, to: number) => from + random.fraction() * (to - from);

  const long = Array.from({ length: LONG_CRACKS }, (_, place) => {
    const angle = ((place + between(-0.25, 0.25)) / LONG_CRACKS) * 2 * Math.PI + 0.3;
    const length = place % 3 === 1 ? between(0.5, 0.7) : between(0.88, 1);
    const bends = [0, 0.12, 0.27, 0.4, 0.58, 0.76, 1].map((part, index) => ({
      angle: angle + (index % 2 ? 1 : -1) * between(0.02, 0.1) * (1.4 - part),
      distance: part * length,
    }));
    return { bends, width: 4 + 5 * length };
  });

  const splinters = long.flatMap(({ bends }, place) =>
    bends.slice(2, 5).map((start, index) => {
      const turn = ((index + place) % 2 ? 1 : -1) * between(0.14, 0.26);
      const length = between(0.09, 0.19);
      const bend = { angle: start.angle + turn * 0.6, distance: start.distance + length * 0.45 };
      const end = { angle: start.angle + turn, distance: start.distance + length };
      return { bends: [start, bend, end], width: 4 };
    }),
  );

  const links = long.slice(1).flatMap(({ bends }, place) =>
    bends.slice(1, 4).flatMap((end, index) => {
      const start = long[place]?.bends[index + 1];
      if (!start || random.chance(0.35)) return [];
      const bend = {
        angle: start.angle + (end.angle - start.angle) * between(0.35, 0.65),
        distance: ((start.distance + end.distance) / 2) * between(0.96, 1.1),
      };
      return { bends: [start, bend, end], width: 3 };
    }),
  );
  return [...long, ...splinters, ...links];
}

const CRACKS = breakFoil();

/** Cuts a crack off at this distance from the middle. */
function within(limit: number, bends: Bend[]): Bend[] {
  const beyond = bends.findIndex(({ distance }) => distance > limit);
  const [before, after] = [bends[beyond - 1], bends[beyond]];
  if (!after) return bends;
  if (!before) return [];
  const part = (limit - before.distance) / (after.distance - before.distance);
  const end = { angle: before.angle + (after.angle - before.angle) * part, distance: limit };
  return [...bends.slice(0, beyond), end];
}

function outline(bends: Bend[], width: number) {
  const points = bends.map(({ angle, distance }) => ({
    x: SIZE.width / 2 + Math.cos(angle) * distance * REACH.x,
    y: SIZE.height / 2 + Math.sin(angle) * distance * REACH.y,
  }));
  const edge = (side: 1 | -1) =>
    points.map((point, index) => {
      const from = points[index - 1] ?? point;
      const to = points[index + 1] ?? point;
      const length = Math.hypot(to.x - from.x, to.y - from.y) || 1;
      const unevenness = 1 + (index % 2 ? 0.35 : -0.35) * side;
      const offset = (side * unevenness * width * (1 - index / (points.length - 1))) / 2 / length;
      return `${(point.x - (to.y - from.y) * offset).toFixed(1)} ${(point.y + (to.x - from.x) * offset).toFixed(1)}`;
    });
  return `M${[...edge(1), ...edge(-1).reverse()].join('L')}Z`;
}

function shape(step: number) {
  const progress = PROGRESS[step - 1] ?? 1;
  return CRACKS.map(({ bends, width }) => ({ bends: within(progress, bends), width }))
    .filter(({ bends }) => bends.length > 1)
    .map(({ bends, width }) => outline(bends, width * (0.4 + 0.6 * progress)))
    .join('');
}

/** The cracks in a pack's foil at step 1, 2 or 3. */
export const crack = (step: number): Drawing => ({
  ...SIZE,
  body: `<path d="${shape(step)}" fill="#fff" stroke="#fff" stroke-width="0.8" stroke-linejoin="round"/>`,
});

/** The glow around the cracks. White, so that the app can tint it; so soft that half the resolution is enough. */
export function crackLight(step: number): Drawing {
  const light = (blur: number, width: number, opacity: number) =>
    `<filter id="blur${blur}" x="-0.5" y="-0.5" width="2" height="2"><feGaussianBlur stdDeviation="${blur}"/></filter>
      <path d="${shape(step)}" fill="#fff" stroke="#fff" stroke-width="${width}" opacity="${opacity}" filter="url(#blur${blur})"/>`;
  return {
    width: SIZE.width / 2,
    height: SIZE.height / 2,
    viewBox: `0 0 ${SIZE.width} ${SIZE.height}`,
    body: light(10, 5, 0.8) + light(2.5, 3, 1),
  };
}
