import { match } from './match.js';

const { width, height } = match;

export const camera = { x: width / 2, y: height / 2, zoom: 1 };

/** Follows the fight, and shows as much of the map as the window holds. Gives the points of a cell. */
export function moveCamera({ shots }, time, places, view, seconds) {
  const fighting = shots
    .filter(([at, , , damage]) => damage && Math.abs(at - time) < 0.7)
    .flatMap(([, from, to]) => [places[from], places[to]]);
  const middle = (points, axis) => points.reduce((sum, point) => sum + point[axis], 0) / points.length;
  const isFight = fighting.length > 0;
  const goal = {
    x: isFight ? middle(fighting, 'x') : width / 2,
    y: isFight ? middle(fighting, 'y') : height / 2,
    zoom: isFight ? 1.25 : 1,
  };
  // A new round begins with the whole map.
  const part = time < 0 ? 1 : 1 - Math.exp(-seconds * 1.8);
  for (const axis of ['x', 'y', 'zoom']) camera[axis] += (goal[axis] - camera[axis]) * part;

  const scale = Math.max(view.width / width, view.height / height) * camera.zoom;
  const keep = (value, half, end) => Math.min(Math.max(value, half), end - half);
  camera.x = keep(camera.x, view.width / scale / 2, width);
  camera.y = keep(camera.y, view.height / scale / 2, height);
  return scale;
}
