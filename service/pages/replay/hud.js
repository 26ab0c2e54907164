/*
 * Draws what lies over the scene: the scoreboard at the top, the list of recent eliminations and
 * the banner between rounds. Each is worked out from the given moment alone, with nothing kept
 * between frames, so the functions can be called for any time in any round. `view.top` is where
 * the map starts, below the scoreboard.
 */
import { COLORS, lengthOf, match, scoreAt, WINS_NEEDED } from './match.js';

const { players, teams, rounds } = match;

/** Height of the scoreboard above the map, in pixels. */
export const SCOREBOARD_HEIGHT = 46;

/** How long an elimination is shown, in seconds at speed 1. */
const ELIMINATION_TIME = 3;

const font = (size, weight = 700) => `${weight} ${size}px system-ui, sans-serif`;

function write(context, text, x, y, { size, weight, color = '#fff', align = 'center', maxWidth }) {
  context.font = font(size, weight);
  context.textAlign = align;
  context.fillStyle = color;
  context.fillText(text, x, y, maxWidth);
}

export function drawScoreboard(context, view, { roundIndex, time, conditions }) {
  const middle = view.width / 2;
  // `direction` mirrors the layout around the middle: the scores end 12 pixels left of it and
  // start 12 pixels right of it.
  for (const [side, direction, align] of [
    ['ct', -1, 'right'],
    ['t', 1, 'left'],
  ]) {
    const color = COLORS[side];
    write(context, scoreAt(side, roundIndex, time), middle + direction * 12, 26, {
      size: 24,
      weight: 800,
      color,
      align,
    });
    write(context, teams[side], middle + direction * 44, 18, { size: 12, align, maxWidth: middle - 56 });
    // `conditions` has the same order as `players`, so the index finds the side. This must happen
    // before the list is narrowed to one side.
    const own = conditions.filter((_, index) => players[index].side === side);
    own.forEach(({ health }, index) => {
      context.fillStyle = health > 0 ? color : '#2a2d3f';
      context.beginPath();
      // The first dot is 48 pixels from the middle and the fifth 92. The angle of 7 is more than a
      // full turn, which closes the circle.
      context.arc(middle + direction * (48 + index * 11), 30, 3.5, 0, 7);
      context.fill();
    });
  }
  write(context, ':', middle, 24, { size: 20, color: '#65697b' });
  write(context, `ROUND ${roundIndex + 1}`, middle, 40, { size: 9, color: '#8f94b2' });
}

export function drawEliminations(context, view, { round, time, conditions }) {
  // Keeps the shot that brought its target down. `fellAt` is copied from a shot's own time, so the
  // exact comparison works. It is undefined for players still standing at `time`, which leaves out
  // shots yet to come.
  const falls = round.shots.filter(
    ([at, , to, damage]) => damage && conditions[to].fellAt === at && time - at < ELIMINATION_TIME,
  );
  // The latest three, with the oldest on top.
  falls.slice(-3).forEach(([at, from, to], line) => {
    const [killer, victim] = [players[from], players[to]];
    const [right, y] = [view.width - 14, view.top + 20 + line * 20];
    // Set before measuring, because `measureText` goes by the current font. It has to match the
    // size 11 that the names are written in.
    context.font = font(11);
    const [victimWidth, killerWidth] = [victim, killer].map(({ name }) => context.measureText(name).width);
    // Fully opaque until the last half second, then fading: 2.75 seconds after the fall, the
    // opacity is 0.5.
    context.globalAlpha = Math.min(1, (ELIMINATION_TIME - (time - at)) * 2);
    context.fillStyle = '#060709c0';
    context.beginPath();
    // From right to left come the victim, the cross and the killer. The box reaches 8 pixels past
    // the names on both sides.
    context.roundRect(right - victimWidth - killerWidth - 32, y - 13, victimWidth + killerWidth + 40, 18, 4);
    context.fill();
    write(context, victim.name, right, y, { size: 11, color: COLORS[victim.side], align: 'right' });
    write(context, '✕', right - victimWidth - 12, y, { size: 10 });
    write(context, killer.name, right - victimWidth - 24, y, {
      size: 11,
      color: COLORS[killer.side],
      align: 'right',
    });
    context.globalAlpha = 1;
  });
}

function announcement({ round, roundIndex, time }) {
  if (time < 0) {
    // Before the start, `scoreAt` counts only earlier rounds. If three wins are needed, a side
    // that has two makes this a match point.
    const isDecider = ['ct', 't'].some((side) => scoreAt(side, roundIndex, time) === WINS_NEEDED - 1);
    return { title: `ROUND ${roundIndex + 1}`, below: isDecider ? 'MATCH POINT' : '', color: '#fff' };
  }
  // Waits 0.2 seconds after the last frame: a round of 40 seconds gets its banner at 40.2.
  // Undefined means no banner.
  if (time < lengthOf(round) + 0.2) return undefined;
  const below = roundIndex === rounds.length - 1 ? 'WINS THE MATCH' : 'WINS THE ROUND';
  return { title: teams[round.winner], below, color: COLORS[round.winner] };
}

export function drawBanner(context, view, moment) {
  const shown = announcement(moment);
  if (!shown) return;
  const { title, below, color } = shown;
  const [middle, y] = [view.width / 2, view.top + view.height / 2];
  context.fillStyle = '#060709d8';
  context.fillRect(0, y - 38, view.width, 76);
  context.fillStyle = color;
  context.fillRect(0, y - 38, view.width, 3);
  context.fillRect(0, y + 35, view.width, 3);
  // The title moves up 6 pixels if there is a second line to make room for.
  write(context, title, middle, y + (below ? 4 : 10), {
    size: 28,
    weight: 800,
    color,
    maxWidth: view.width - 40,
  });
  write(context, below, middle, y + 23, { size: 12 });
}
