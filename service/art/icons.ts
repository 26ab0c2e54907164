/*
 * Returns SVG fragments as strings, not whole documents: Phosphor icons in a chosen color, and
 * invented team emblems that put such an icon on a shield. The choices come from a generator
 * seeded with the team's name, so nothing has to be stored. A team's color is the first value
 * drawn from that generator, both for the logo and for callers that want the color alone; the two
 * agree only while that order stays.
 */
import { icons as phosphor } from '@iconify-json/ph';
import { createRandom } from '../world/random';
import { darken, lighten } from './colors';
import { FACE } from './svg';
import { escapeText } from './text';

/** The content of a Phosphor icon, 256 x 256. */
export function iconShapes(name: string, color = '#fff') {
  const icon = phosphor.icons[name];
  if (!icon) throw new Error(`There is no icon called ${name}`);
  return icon.body.replaceAll('currentColor', color);
}

/** Places an icon in a drawing, `size` wide. `x` and `y` are its center. */
export const iconAt = (name: string, x: number, y: number, size: number, color = '#fff') =>
  `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 256})">${iconShapes(name, color)}</g>`;

const TEAM_COLORS = [
  '#ff4d5e',
  '#2f7bff',
  '#19c9a3',
  '#ffb020',
  '#a04dff',
  '#ff7a2f',
  '#22c3f3',
  '#e8ecf7',
  '#ff5fa8',
  '#7ed33a',
];
/**
 * These names lack the suffix '-fill', which drawTeamLogo appends. A name without such a variant
 * in Phosphor would make iconShapes throw.
 */
const EMBLEMS = [
  ...[
    'cat',
    'bird',
    'horse',
    'skull',
    'ghost',
    'flame',
    'lightning',
    'crown',
    'sword',
    'butterfly',
    'anchor',
    'meteor',
  ],
  ...[
    'tornado',
    'snowflake',
    'mountains',
    'rocket',
    'spade',
    'planet',
    'sun',
    'moon-stars',
    'fish',
    'paw-print',
    'shield-star',
  ],
];
/**
 * Full icon names, suffix included. The first match wins, even inside a longer word: 'Nightwind'
 * gets the tornado, since wind is tested before night.
 */
const EMBLEMS_BY_WORD: [RegExp, string][] = [
  [/fox|wol|hound/i, 'dog-fill'],
  [/tiger|lion|cat/i, 'cat-fill'],
  [/pelican|kestrel|hawk|halcyon|bird/i, 'bird-fill'],
  [/ursa|bear/i, 'paw-print-fill'],
  [/wind|storm|monsoon/i, 'tornado-fill'],
  [/tide|lagoon|wave/i, 'waves-bold'],
  [/glass|diamond/i, 'diamonds-four-fill'],
  [/lotus|flower/i, 'flower-lotus-fill'],
  [/night|moon/i, 'moon-stars-fill'],
  [/nine|six/i, 'hexagon-fill'],
  [/north|anatolia/i, 'mountains-fill'],
];
/**
 * Outlines in a 100 x 100 box. The last is a circle whose arc ends 0.1 beside its start, because
 * SVG draws nothing for an arc between identical points.
 */
const SHIELDS = [
  'M50 4 92 18V50C92 74 74 89 50 97 26 89 8 74 8 50V18Z',
  'M50 3 92 27V73L50 97 8 73V27Z',
  'M50 2 98 50 50 98 2 50Z',
  'M10 8H90V64L50 96 10 64Z',
  'M50 4a46 46 0 1 0 0.1 0Z',
];

const randomOf = (team: string) => createRandom(`team ${team}`);

export const teamColor = (name: string) => randomOf(name).pick(TEAM_COLORS);

/** Invents a logo for a team, 100 x 100. The same name always gets the same emblem. */
export function drawTeamLogo(name: string, shortName = name.slice(0, 3)) {
  const random = randomOf(name);
  const color = random.pick(TEAM_COLORS);
  const shield = random.pick(SHIELDS);
  const emblem = EMBLEMS_BY_WORD.find(([word]) => word.test(name))?.[1] ?? `${random.pick(EMBLEMS)}-fill`;
  // Ids count for a whole SVG document, so logos drawn together need different ones for their
  // gradients and clip paths. The letter keeps an id from starting with a digit.
  const id = `t${random.uuid().slice(0, 6)}`;
  const deep = darken(color, 0.72);
  // The short name is escaped after upper-casing, which would otherwise change the letters of the
  // entities too.
  return `
    <defs>
      <linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${lighten(color, 0.25)}"/><stop offset="1" stop-color="${darken(color, 0.3)}"/></linearGradient>
      <clipPath id="${id}c"><path d="${shield}"/></clipPath>
    </defs>
    <path d="${shield}" fill="${deep}"/>
    <g clip-path="url(#${id}c)"><path d="M-10 -10H72L30 110H-10Z" fill="url(#${id})" opacity="0.5"/></g>
    <path d="${shield}" fill="none" stroke="url(#${id})" stroke-width="6" stroke-linejoin="round"/>
    ${iconAt(emblem, 50, 41, 46)}
    <text x="50" y="77" text-anchor="middle" ${FACE.legend} font-size="${shortName.length > 3 ? 13 : 16}" fill="${lighten(color, 0.35)}">${escapeText(shortName.toUpperCase())}</text>`;
}
