/*
 * Turns a card's tier into colors, a pattern and a frame level, and draws backgrounds, foil and
 * frames from them as SVG fragments. A caller first gets a look by tier, then passes it with a
 * width and height to the drawing functions, and stacks the results itself, with the frame above
 * the background. The outline of the card and the area inside its frame are also available as bare
 * path data, for clipping and for lines. Nothing here keeps state, but the fragments contain fixed
 * ids that other code in the same SVG can refer to or collide with.
 */
import { darken, lighten, mix } from './colors';

export interface Look {
  accent: string;
  /** The color of the light from the right. */
  second: string;
  /**
   * Each name has its own case in drawPattern. A name without one would put the word 'undefined'
   * into the drawing.
   */
  pattern: 'hatch' | 'chevrons' | 'shards' | 'burst' | 'rays' | 'rings' | 'dots';
  /** From 0, a plain dark frame, to 4, a metal frame with gems. */
  frame: 0 | 1 | 2 | 3 | 4;
  /** The color of the frame. The default is the accent color. */
  metal?: string;
}

/**
 * Keys are matched exactly, including spaces and capitals. A tier that isn't listed gets the
 * default look.
 */
const LOOKS: Record<string, Look> = {
  Common: { accent: '#98a0b8', second: '#4a5370', pattern: 'hatch', frame: 0 },
  Uncommon: { accent: '#25c465', second: '#0f6f6a', pattern: 'chevrons', frame: 1 },
  'Tier 1 Superior': { accent: '#1199ee', second: '#2a4bff', pattern: 'shards', frame: 2 },
  'Tier 2 Epic': { accent: '#c035ea', second: '#ff2e83', pattern: 'burst', frame: 3 },
  'Tier 3 Legendary': { accent: '#ffb02e', second: '#ff5a1f', pattern: 'rays', frame: 4 },
  Roles: { accent: '#0fc2c0', second: '#1769ff', pattern: 'rings', frame: 1 },
  // Higher levels of the tier "Roles".
  'Mastery Roles': { accent: '#12b3c4', second: '#1769ff', pattern: 'rings', frame: 3, metal: '#b9c6dc' },
  'Legendary Roles': { accent: '#12a5b8', second: '#0b4fd6', pattern: 'rings', frame: 4, metal: '#ffb02e' },
  'Limited Editions': { accent: '#e0683a', second: '#a11a4b', pattern: 'dots', frame: 3 },
  'Special Editions': { accent: '#ff5ca8', second: '#5b5bff', pattern: 'dots', frame: 3 },
  'Team Tier': { accent: '#5d8bff', second: '#19d3c5', pattern: 'chevrons', frame: 2 },
  'The Headliners': { accent: '#ff4b4b', second: '#7a2bff', pattern: 'burst', frame: 3 },
  'Top Frags': { accent: '#b8ee30', second: '#0f8f5a', pattern: 'shards', frame: 2 },
  Streamers: { accent: '#9b6bff', second: '#3b3bd1', pattern: 'hatch', frame: 0 },
  Crafting: { accent: '#2dd4bf', second: '#1769ff', pattern: 'chevrons', frame: 1 },
  Rewards: { accent: '#e9c928', second: '#3fa34d', pattern: 'chevrons', frame: 1 },
  Redeemable: { accent: '#e879f9', second: '#3b5bff', pattern: 'rings', frame: 2 },
  Spinner: { accent: '#22d3ee', second: '#a04dff', pattern: 'rays', frame: 2 },
  Onboarding: { accent: '#9a5cff', second: '#ff2e83', pattern: 'shards', frame: 1 },
  'FACEIT Major 2018': { accent: '#ff6a1a', second: '#c90a46', pattern: 'shards', frame: 2 },
  'Blast Pro Series 2018': { accent: '#f4e04d', second: '#2de2e6', pattern: 'burst', frame: 2 },
  'Blast Pro Series 2018 Holographic': { accent: '#7df9ff', second: '#ff7df2', pattern: 'burst', frame: 4 },
};

const DEFAULT_LOOK: Look = { accent: '#e3174f', second: '#7a2bff', pattern: 'shards', frame: 1 };

/**
 * `accentColor` matters only for tiers without an entry of their own. For the others, the result
 * is the shared object from the table, so callers must copy it before changing a color, as
 * drawTeamCard does.
 */
export function lookOf(tier: string, accentColor = DEFAULT_LOOK.accent): Look {
  // Only six hex digits pass, because the color is written into SVG attributes as it is. '#fff' or
  // 'red' falls back to the default accent.
  const accent = /^#[0-9a-f]{6}$/i.test(accentColor) ? accentColor : DEFAULT_LOOK.accent;
  return LOOKS[tier] ?? { ...DEFAULT_LOOK, accent };
}

/**
 * Joins points into path data without the leading M, which the caller adds: [1, 2] and [3.5, 4]
 * become '1.0 2.0L3.5 4.0'.
 */
const points = (...pairs: [number, number][]) =>
  pairs.map((pair) => pair.map((value) => value.toFixed(1)).join(' ')).join('L');

/**
 * Don't let the pattern extend further to the left than the card is wide, or the SVG library cuts off the right edge of
 * the image.
 */
function drawPattern({ pattern, accent }: Look, width: number, height: number) {
  // The center of the burst, rays and rings, a little above and left of the card's middle: about
  // 185, 241 on a card of 402 x 670. With a reach of 502.5, they extend to about -318 on the left,
  // within the limit of -402.
  const middle = { x: width * 0.46, y: height * 0.36 };
  const reach = height * 0.75;
  const shapes: string[] = [];
  switch (pattern) {
    case 'hatch':
      // The lines lean right by 0.6 of the height, so they have to start left of the card to fill
      // its upper left corner. At a height of 670 the first runs from x = -395.3 at the bottom to
      // 6.7 at the top; starting a little further left would pass the limit of 402.
      for (let x = -height * 0.59; x < width; x += 13)
        shapes.push(`M${x.toFixed(1)} ${height}L${x + height * 0.6} 0`);
      return `<path d="${shapes.join('')}" stroke="${accent}" stroke-width="1.4" stroke-opacity="0.16"/>`;
    case 'chevrons':
      // Each chevron has its tip at `y` and its ends 90 lower. Starting at -60 puts the first ends
      // at 30, so the upper corners aren't left empty.
      for (let y = -60; y < height + 60; y += 44)
        shapes.push(`M0 ${y + 90}L${width / 2} ${y}L${width} ${y + 90}`);
      return `<path d="${shapes.join('')}" fill="none" stroke="${accent}" stroke-width="13" stroke-opacity="0.13"/>`;
    case 'shards': {
      const rows = 7;
      for (let row = 0; row < rows; row += 1) {
        for (let column = 0; column < 4; column += 1) {
          // Odd rows are shifted by an eighth of the width, so that the triangles of neighboring
          // rows interlock. At a width of 402, even rows start at -50.25 and odd ones at 0.
          const x = (column * width) / 4 + (row % 2 ? width / 8 : 0) - width / 8;
          const y = (row * height) / rows;
          // Looks irregular but is the same on every call. Row 1, column 2 gives 33 % 10 = 3 and
          // so an opacity of 0.09; the range is 0, which is invisible, to 0.27.
          const strength = (((row * 7 + column * 13) % 10) / 10) * 0.3;
          shapes.push(
            `<path d="M${points([x, y], [x + width / 4, y + 12], [x + width / 9, y + height / rows + 22])}Z" fill="${accent}" fill-opacity="${strength.toFixed(2)}"/>`,
          );
        }
      }
      return shapes.join('');
    }
    case 'burst':
    case 'rays': {
      const count = pattern === 'burst' ? 26 : 18;
      for (let ray = 0; ray < count; ray += 1) {
        const from = (ray / count) * Math.PI * 2 + 0.1;
        // Half of a ray's share of the circle, times 1.25 for every third ray and 0.7 for the
        // others. With 18 rays, each has 20 degrees and fills 12.5 or 7 of them, so there is
        // always a gap before the next.
        const to = from + (Math.PI / count) * (ray % 3 === 0 ? 1.25 : 0.7);
        const end = (angle: number): [number, number] => [
          middle.x + Math.cos(angle) * reach,
          middle.y + Math.sin(angle) * reach,
        ];
        shapes.push(`M${points([middle.x, middle.y], end(from), end(to))}Z`);
      }
      return `<path d="${shapes.join('')}" fill="${accent}" fill-opacity="${pattern === 'burst' ? 0.2 : 0.26}"/>`;
    }
    case 'rings':
      // The step of 34 leaves a remainder of 1 when divided by 3, so every third ring is a thick
      // one: 40 and 74 are thin, 108 is thick. Dashes and gaps grow with the radius, which puts
      // the gaps of all rings at the same angles.
      for (let radius = 40; radius < reach; radius += 34) {
        shapes.push(
          `<circle cx="${middle.x}" cy="${middle.y}" r="${radius}" fill="none" stroke="${accent}" stroke-width="${radius % 3 ? 3 : 10}" stroke-dasharray="${radius * 1.4} ${radius * 0.35}" stroke-opacity="0.22"/>`,
        );
      }
      return shapes.join('');
    case 'dots':
      for (let row = 0; row * 17 < height; row += 1) {
        for (let column = 0; column * 17 < width; column += 1) {
          const x = column * 17 + (row % 2) * 8.5;
          // Dots shrink from 7.5 at the upper left to almost nothing at the lower right. On a card
          // of 402 x 670, a dot whose x and y add up to 536 has half the size, 3.75.
          const radius = 7.5 * (1 - (x + row * 17) / (width + height));
          // A circle takes two half arcs here, since one arc can't return to its own start.
          // Keeping the dots in one path gives them a common fill.
          shapes.push(
            `M${x - radius} ${row * 17}a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0`,
          );
        }
      }
      return `<path d="${shapes.join('')}" fill="${accent}" fill-opacity="0.24"/>`;
  }
}

/**
 * `id` is the prefix of the three gradients' ids. Two backgrounds with different looks in one SVG
 * need different prefixes, or both may be painted with the same gradients. The shapes reach beyond
 * the card, so the caller has to clip them.
 */
export function background(look: Look, width: number, height: number, id = 'g') {
  const { accent, second } = look;
  // A slanted band of light whose foot lies 0.62 of the height further left than its top. At 402 x
  // 670, the last one starts at x = 394, almost outside the card, and crosses it on the way down
  // to -21.
  const beam = (from: number, wide: number, opacity: number) =>
    `<path d="M${points([from, 0], [from + wide, 0], [from + wide - height * 0.62, height], [from - height * 0.62, height])}Z" fill="url(#${id}b)" fill-opacity="${opacity}"/>`;
  // The order is the stacking: the pattern lies on the dark base, and the light from the right and
  // the beams tint both.
  return `
    <defs>
      <linearGradient id="${id}a" x1="0" y1="0" x2="0.75" y2="1"><stop offset="0" stop-color="${mix(accent, '#0a0a10', 0.42)}"/><stop offset="0.45" stop-color="${darken(accent, 0.8)}"/><stop offset="1" stop-color="#07070b"/></linearGradient>
      <radialGradient id="${id}r" cx="0.96" cy="0.66" r="0.62"><stop offset="0" stop-color="${second}" stop-opacity="0.62"/><stop offset="1" stop-color="${second}" stop-opacity="0"/></radialGradient>
      <linearGradient id="${id}b" x1="0.7" y1="0" x2="0.2" y2="1"><stop offset="0" stop-color="${lighten(accent, 0.4)}" stop-opacity="0.85"/><stop offset="0.75" stop-color="${accent}" stop-opacity="0"/></linearGradient>
    </defs>
    <rect width="${width}" height="${height}" fill="url(#${id}a)"/>
    ${drawPattern(look, width, height)}
    <rect width="${width}" height="${height}" fill="url(#${id}r)"/>
    ${beam(width * 0.3, width * 0.3, 0.5)}${beam(width * 0.74, width * 0.1, 0.6)}${beam(width * 0.98, width * 0.34, 0.34)}`;
}

/**
 * The first and last colors are equal, so that the repeating gradient has no visible seam.
 */
const RAINBOW = ['#ff5fa2', '#ffb44d', '#f4ff7a', '#5dffc3', '#4dc6ff', '#a07bff', '#ff5fa2'];

export function foil(shape: string) {
  const stops = RAINBOW.map(
    (color, index) => `<stop offset="${index / (RAINBOW.length - 1)}" stop-color="${color}"/>`,
  );
  // The gradient is measured in units of the drawing, not of the shape, so a rainbow is about 230
  // long on a small shape as on a large one.
  return `<linearGradient id="foil" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="190" y2="130" spreadMethod="repeat">${stops.join('')}</linearGradient>
    <path d="${shape}" fill="url(#foil)" fill-opacity="0.24" style="mix-blend-mode:overlay"/>`;
}

/**
 * Leaves a margin of 4 on every side: at a width of 402 the card spans 4 to 398. The margin also
 * has room for the outline's stroke.
 */
export const cardShape = (width: number, height: number) =>
  `M4 26a22 22 0 0 1 22-22H${width - 26}a22 22 0 0 1 22 22V${height - 26}a22 22 0 0 1-22 22H26a22 22 0 0 1-22-22Z`;

/** The width of a frame, and the size of its beveled inner corners. */
const frameSize = ({ frame: level }: Look) => ({
  edge: ([13, 14, 16, 19, 21][level] ?? 14) + 4,
  cut: [10, 12, 26, 34, 40][level] ?? 12,
});

/** The area inside a card's frame. With `isOpen`, it includes the frame's upper edge, so that hair can cover it. */
export function frameInside(look: Look, width: number, height: number, isOpen = false) {
  const { edge, cut } = frameSize(look);
  const [left, right, foot] = [edge, width - edge, height - edge];
  // The closed head has beveled corners at the frame's edge; the open one is a straight line at y
  // = 5. Both run from left to right, so that the rest of the path can continue at the right side.
  const head = isOpen
    ? `M${left} 5H${right}`
    : `M${points([left, edge + cut], [left + cut, edge], [right - cut, edge], [right, edge + cut])}`;
  return `${head}L${points([right, foot - cut], [right - cut, foot], [left + cut, foot], [left, foot - cut])}Z`;
}

/** The size of the frame on a card's back, whose texts are close to the edge. */
export const BACK_FRAME = { edge: 14, cut: 12 };

/** `mount` is the height of the dark border above the image, for designs that have one. */
export function frame(look: Look, width: number, height: number, mount = 0, { edge, cut } = frameSize(look)) {
  // From here on, `accent` is the metal's color if the look has one, not the card's accent.
  const { frame: level, metal: accent = look.accent } = look;
  const outer = cardShape(width, height);
  // An eight-sided opening. Its own `edge` hides the outer one, and `top` differs from it only for
  // the mount, whose upper border has a different height.
  const inside = (edge: number, corner: number, top = edge) =>
    `M${points([edge, top + corner], [edge + corner, top], [width - edge - corner, top], [width - edge, top + corner], [width - edge, height - edge - corner], [width - edge - corner, height - edge], [edge + corner, height - edge], [edge, height - edge - corner])}Z`;
  const isMetal = level >= 3;
  const bright = lighten(accent, 0.62);
  // Metal alternates between light and dark stops, which reads as reflections. The lower levels
  // stay mostly dark with a hint of the accent.
  const stops = isMetal
    ? [
        bright,
        accent,
        darken(accent, 0.55),
        lighten(accent, 0.3),
        darken(accent, 0.35),
        bright,
        darken(accent, 0.5),
      ]
    : [
        mix(accent, '#15161f', 0.45),
        '#14151f',
        '#0b0c12',
        mix(accent, '#15161f', level === 2 ? 0.35 : 0.7),
        '#0b0c12',
      ];
  const gradient = stops
    .map((color, index) => `<stop offset="${index / (stops.length - 1)}" stop-color="${color}"/>`)
    .join('');
  // `right` and `down` are 1 or -1 and mirror the bracket into each corner. With an edge of 18 and
  // a cut of 12, the upper left one runs from 18, 80 up to 18, 30, across to 30, 18 and on to 80,
  // 18, along the bevel of the opening.
  const bracket = (x: number, y: number, right: number, down: number) =>
    `M${x} ${y + down * 62}V${y + down * cut}L${x + right * cut} ${y}H${x + right * 62}`;
  const brackets =
    bracket(edge, edge, 1, 1) +
    bracket(width - edge, edge, -1, 1) +
    bracket(edge, height - edge, 1, -1) +
    bracket(width - edge, height - edge, -1, -1);
  // The diamond is 26 wide and 18 high. Centered 13 from the card's edge it covers 4 to 22, which
  // fits into the frame of level 4 with its default edge of 25.
  const gem = (x: number, y: number) =>
    `<path d="M${x - 13} ${y}L${x} ${y - 9}L${x + 13} ${y}L${x} ${y + 9}Z" fill="${bright}" stroke="${darken(accent, 0.7)}" stroke-width="2"/>`;
  // The even-odd rule fills just the band between the two openings. With a mount of 43, the
  // picture shows from y = 43 and from 32 inside the other sides.
  const mountArea = `
    <defs><linearGradient id="low" x1="0" y1="0" x2="0" y2="1"><stop offset="0.83" stop-color="#090a0f" stop-opacity="0"/><stop offset="0.93" stop-color="#090a0f"/></linearGradient></defs>
    <path d="${inside(edge, cut)}" fill="url(#low)"/>
    <path fill-rule="evenodd" d="${inside(edge, cut)}${inside(32, cut, mount)}" fill="#090a0f"/>`;
  // The mount comes first, so that the frame covers its outer rim. The even-odd rule cuts the
  // opening out of the card's outline. Keep the id 'metal': the plate that layers.ts adds to
  // relics is filled with this gradient.
  return `${mount ? mountArea : ''}
    <defs><linearGradient id="metal" x1="0" y1="0" x2="1" y2="1">${gradient}</linearGradient></defs>
    <path fill-rule="evenodd" d="${outer}${inside(edge, cut)}" fill="url(#metal)"/>
    <path d="${outer}" fill="none" stroke="${isMetal ? bright : mix(accent, '#1b1e2d', 0.4)}" stroke-width="1.6"/>
    <path d="${inside(edge, cut)}" fill="none" stroke="${isMetal ? darken(accent, 0.75) : accent}" stroke-width="${isMetal ? 4 : 1.6}" opacity="${isMetal ? 0.9 : 0.75}"/>
    ${level >= 1 ? `<path d="${brackets}" fill="none" stroke="${isMetal ? bright : accent}" stroke-width="${level === 1 ? 4 : 3}"/>` : ''}
    ${level === 4 ? gem(width / 2, 13) + gem(width / 2, height - 13) : ''}`;
}
