import { match } from './match.js';

const { width, height } = match;

export const camera = { x: width / 2, y: height / 2, zoom: 1 };

const MAX_ZOOM = 1.25;
/** Space to show around a fight, in cells. */
const MARGIN = 2.5;

function extentOf(fighting, axis) {
  const values = fighting.map((point) => point[axis]);
  const [low, high] = [Math.min(...values) - MARGIN, Math.max(...values) + MARGIN];
  return { middle: (low + high) / 2, length: high - low };
}

/** `minScale` is the number of pixels per cell at which the map fills the view. */
function goalOf(fighting, view, minScale) {
  if (fighting.length === 0) return { x: width / 2, y: height / 2, zoom: 1 };
  const [x, y] = ['x', 'y'].map((axis) => extentOf(fighting, axis));
  const zoom = Math.min(MAX_ZOOM, view.width / minScale / x.length, view.height / minScale / y.length);
  return { x: x.middle, y: y.middle, zoom: Math.max(1, zoom) };
}

/** Returns the number of pixels per cell. */
export function moveCamera({ shots }, time, places, view, seconds) {
  const fighting = shots
    .filter(([at, , , damage]) => damage && Math.abs(at - time) < 0.7)
    .flatMap(([, from, to]) => [places[from], places[to]]);
  const minScale = Math.max(view.width / width, view.height / height);
  const goal = goalOf(fighting, view, minScale);
  // Before a round starts, jump to the new position instead of moving there smoothly.
  const part = time < 0 ? 1 : 1 - Math.exp(-seconds * 1.8);
  for (const axis of ['x', 'y', 'zoom']) camera[axis] += (goal[axis] - camera[axis]) * part;

  const scale = minScale * camera.zoom;
  const keep = (value, half, end) => Math.min(Math.max(value, half), end - half);
  camera.x = keep(camera.x, view.width / scale / 2, width);
  camera.y = keep(camera.y, view.height / scale / 2, height);
  return scale;
}
