import { match } from './match.js';

const { width, height } = match;

export const camera = { x: width / 2, y: height / 2, zoom: 1 };

/** As close as a fight is looked at, and the cells that it leaves around everybody who is in it. */
const CLOSEST = 1.25;
const AROUND = 2.5;

/** The middle of a fight along an axis, and how much of the map it takes. */
function extentOf(fighting, axis) {
  const values = fighting.map((point) => point[axis]);
  const [low, high] = [Math.min(...values) - AROUND, Math.max(...values) + AROUND];
  return { middle: (low + high) / 2, length: high - low };
}

function goalOf(fighting, view, whole) {
  if (fighting.length === 0) return { x: width / 2, y: height / 2, zoom: 1 };
  const [x, y] = ['x', 'y'].map((axis) => extentOf(fighting, axis));
  const zoom = Math.min(CLOSEST, view.width / whole / x.length, view.height / whole / y.length);
  return { x: x.middle, y: y.middle, zoom: Math.max(1, zoom) };
}

/** Follows the fight, and shows as much of the map as the window holds. Gives the points of a cell. */
export function moveCamera({ shots }, time, places, view, seconds) {
  const fighting = shots
    .filter(([at, , , damage]) => damage && Math.abs(at - time) < 0.7)
    .flatMap(([, from, to]) => [places[from], places[to]]);
  const whole = Math.max(view.width / width, view.height / height);
  const goal = goalOf(fighting, view, whole);
  // A new round begins with the whole map.
  const part = time < 0 ? 1 : 1 - Math.exp(-seconds * 1.8);
  for (const axis of ['x', 'y', 'zoom']) camera[axis] += (goal[axis] - camera[axis]) * part;

  const scale = whole * camera.zoom;
  const keep = (value, half, end) => Math.min(Math.max(value, half), end - half);
  camera.x = keep(camera.x, view.width / scale / 2, width);
  camera.y = keep(camera.y, view.height / scale / 2, height);
  return scale;
}
