/** What the service tells of the match. */
export const match = JSON.parse(document.getElementById('match').textContent);

const { rounds, players, framesPerSecond } = match;

/** In seconds. */
export const lengthOf = ({ frames }) => (frames.length - 1) / framesPerSecond;

/** Each player's health at a moment, and when they were hit last and fell. */
export function conditionsAt({ shots }, time) {
  const conditions = players.map(() => ({ health: 100, hitAt: Number.NEGATIVE_INFINITY, fellAt: undefined }));
  for (const [at, , to, damage] of shots) {
    if (at > time) break;
    const one = conditions[to];
    if (damage) one.hitAt = at;
    one.health -= damage;
    if (one.health <= 0) one.fellAt ??= at;
  }
  return conditions;
}

/** Where everybody stands. */
export function positionsAt(round, time) {
  const moment = Math.max(0, Math.min(time, lengthOf(round))) * framesPerSecond;
  const before = round.frames[Math.floor(moment)];
  const after = round.frames[Math.ceil(moment)];
  const between = (index) => (before[index] + (after[index] - before[index]) * (moment % 1)) / 10;
  return players.map((_, index) => ({ x: between(index * 2), y: between(index * 2 + 1) }));
}

/** The rounds that a side has won before this moment. */
export const scoreAt = (side, place, time) =>
  rounds.filter(({ winner }, index) => {
    const isOver = index < place || (index === place && time > lengthOf(rounds[place]));
    return isOver && winner === side;
  }).length;

/** Who wins as many has won the match. */
export const WINS_NEEDED = rounds.filter(({ winner }) => winner === rounds.at(-1).winner).length;

export const COLOURS = { ct: '#4da3ff', t: '#ffb02e' };
