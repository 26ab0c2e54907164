/**
 * Reads the match from the JSON in the page and works out health, positions and scores for any
 * time. Each function starts from the recorded rounds instead of the previous frame, so time may
 * jump freely.
 */
export const match = JSON.parse(document.getElementById('match').textContent);

const { rounds, players, framesPerSecond } = match;

/** Length of a round, in seconds. */
export const lengthOf = ({ frames }) => (frames.length - 1) / framesPerSecond;

export function conditionsAt({ shots }, time) {
  const conditions = players.map(() => ({ health: 100, hitAt: Number.NEGATIVE_INFINITY, fellAt: undefined }));
  for (const [at, , to, damage] of shots) {
    // Relies on the shots being sorted by time.
    if (at > time) break;
    const one = conditions[to];
    if (damage) one.hitAt = at;
    one.health -= damage;
    // Later hits on a fallen player don't change the time of the fall.
    if (one.health <= 0) one.fellAt ??= at;
  }
  return conditions;
}

export function positionsAt(round, time) {
  const moment = Math.max(0, Math.min(time, lengthOf(round))) * framesPerSecond;
  const before = round.frames[Math.floor(moment)];
  const after = round.frames[Math.ceil(moment)];
  // A frame lists x and y of each player in turn, in tenths of a cell. A quarter of the way from
  // 120 to 130 gives 12.25.
  const between = (index) => (before[index] + (after[index] - before[index]) * (moment % 1)) / 10;
  return players.map((_, index) => ({ x: between(index * 2), y: between(index * 2 + 1) }));
}

export const scoreAt = (side, roundIndex, time) =>
  rounds.filter(({ winner }, index) => {
    const isOver = index < roundIndex || (index === roundIndex && time > lengthOf(rounds[roundIndex]));
    return isOver && winner === side;
  }).length;

/**
 * Counts the wins of whoever takes the last round, so that side must be the winner of the match.
 */
export const WINS_NEEDED = rounds.filter(({ winner }) => winner === rounds.at(-1).winner).length;

export const COLORS = { ct: '#4da3ff', t: '#ffb02e' };
