import { match } from './match.js';

const { players } = match;

/** Radius of a player's face until they are eliminated, in cells. */
export const RADIUS = 0.95;

/** How far each player is shown from their actual position, so that faces don't overlap. */
const offsets = players.map(() => ({ x: 0, y: 0 }));

export function avoidOverlaps(places, conditions, seconds) {
  const goals = places.map(({ x, y }) => ({ x, y }));
  const standing = goals.filter((_, index) => conditions[index].health > 0);
  for (let round = 0; round < 6; round += 1) {
    standing.forEach((one, index) => {
      for (const other of standing.slice(index + 1)) {
        const [x, y] = [other.x - one.x || 0.01, other.y - one.y];
        const away = Math.hypot(x, y);
        const push = Math.max(0, (RADIUS * 2.5 - away) / 2 / away);
        one.x -= x * push;
        one.y -= y * push;
        other.x += x * push;
        other.y += y * push;
      }
    });
  }
  const part = 1 - Math.exp(-seconds * 8);
  return places.map((place, index) => {
    const offset = offsets[index];
    for (const axis of ['x', 'y']) offset[axis] += (goals[index][axis] - place[axis] - offset[axis]) * part;
    return { x: place.x + offset.x, y: place.y + offset.y };
  });
}
