import { COLOURS, lengthOf, match, scoreAt, WINS_NEEDED } from './match.js';

const { players, teams, rounds } = match;

/** Points above the map for the score. */
export const HEAD = 46;

/** So long one reads who has felled whom. */
const NEWS = 3;

const font = (size, weight = 700) => `${weight} ${size}px system-ui, sans-serif`;

function write(art, words, x, y, { size, weight, colour = '#fff', align = 'center', room }) {
  art.font = font(size, weight);
  art.textAlign = align;
  art.fillStyle = colour;
  art.fillText(words, x, y, room);
}

/** The score, and for each side who still stands. */
export function drawHead(art, view, { place, time, conditions }) {
  const middle = view.width / 2;
  for (const [side, direction, align] of [
    ['ct', -1, 'right'],
    ['t', 1, 'left'],
  ]) {
    const colour = COLOURS[side];
    write(art, scoreAt(side, place, time), middle + direction * 12, 26, {
      size: 24,
      weight: 800,
      colour,
      align,
    });
    write(art, teams[side], middle + direction * 44, 18, { size: 12, align, room: middle - 56 });
    const own = conditions.filter((_, index) => players[index].side === side);
    own.forEach(({ health }, index) => {
      art.fillStyle = health > 0 ? colour : '#2a2d3f';
      art.beginPath();
      art.arc(middle + direction * (48 + index * 11), 30, 3.5, 0, 7);
      art.fill();
    });
  }
  write(art, ':', middle, 24, { size: 20, colour: '#65697b' });
  write(art, `ROUND ${place + 1}`, middle, 40, { size: 9, colour: '#8f94b2' });
}

/** Who has felled whom just now. */
export function drawNews(art, view, { round, time, conditions }) {
  const falls = round.shots.filter(
    ([at, , to, damage]) => damage && conditions[to].fellAt === at && time - at < NEWS,
  );
  falls.slice(-3).forEach(([at, from, to], line) => {
    const [killer, victim] = [players[from], players[to]];
    const [right, y] = [view.width - 14, view.top + 20 + line * 20];
    art.font = font(11);
    const [victimWidth, killerWidth] = [victim, killer].map(({ name }) => art.measureText(name).width);
    art.globalAlpha = Math.min(1, (NEWS - (time - at)) * 2);
    art.fillStyle = '#060709c0';
    art.beginPath();
    art.roundRect(right - victimWidth - killerWidth - 32, y - 13, victimWidth + killerWidth + 40, 18, 4);
    art.fill();
    write(art, victim.name, right, y, { size: 11, colour: COLOURS[victim.side], align: 'right' });
    write(art, '✕', right - victimWidth - 12, y, { size: 10 });
    write(art, killer.name, right - victimWidth - 24, y, {
      size: 11,
      colour: COLOURS[killer.side],
      align: 'right',
    });
    art.globalAlpha = 1;
  });
}

function announcement({ round, place, time }) {
  if (time < 0) {
    const isDecider = ['ct', 't'].some((side) => scoreAt(side, place, time) === WINS_NEEDED - 1);
    return { title: `ROUND ${place + 1}`, below: isDecider ? 'MATCH POINT' : '', colour: '#fff' };
  }
  if (time < lengthOf(round) + 0.2) return undefined;
  const below = place === rounds.length - 1 ? 'WINS THE MATCH' : 'WINS THE ROUND';
  return { title: teams[round.winner], below, colour: COLOURS[round.winner] };
}

/** Across the map: which round begins, and who has won it. */
export function drawBanner(art, view, moment) {
  const shown = announcement(moment);
  if (!shown) return;
  const { title, below, colour } = shown;
  const [middle, y] = [view.width / 2, view.top + view.height / 2];
  art.fillStyle = '#060709d8';
  art.fillRect(0, y - 38, view.width, 76);
  art.fillStyle = colour;
  art.fillRect(0, y - 38, view.width, 3);
  art.fillRect(0, y + 35, view.width, 3);
  write(art, title, middle, y + (below ? 4 : 10), { size: 28, weight: 800, colour, room: view.width - 40 });
  write(art, below, middle, y + 23, { size: 12 });
}
