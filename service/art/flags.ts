/*
 * Draws flags as SVG markup on a 240 x 160 canvas. Small helpers return fragments of markup, and
 * the flag table joins them into one string per country code while the module loads, so the
 * helpers and shared flags must be defined above the table. Later fragments cover earlier ones,
 * which makes their order part of each design. `flag` then only looks up the finished string, or
 * falls back to a globe.
 */
import type { Drawing } from './svg';

/**
 * Many shapes below use fixed coordinates made for this size, so changing the width or height
 * alone would put them in the wrong place.
 */
const WIDTH = 240;
const HEIGHT = 160;

const band = (color: string, x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${color}"/>`;

/** Repeat a color for a taller stripe. */
const rows = (...colors: string[]) =>
  colors
    .map((color, index) =>
      band(color, 0, (index * HEIGHT) / colors.length, WIDTH, HEIGHT / colors.length + 0.5),
    )
    .join('');
/**
 * Repeating a color widens its stripe: the two greens and three reds of `pt` are 48 wide each,
 * giving 96 and 144. The extra 0.5 lets each stripe reach under the next one, so that no thin gap
 * shows between them.
 */
const columns = (...colors: string[]) =>
  colors
    .map((color, index) =>
      band(color, (index * WIDTH) / colors.length, 0, WIDTH / colors.length + 0.5, HEIGHT),
    )
    .join('');

/**
 * The upright arm sits left of the middle. The inner arm is 20 wide within the outer 42, which
 * leaves a border of 11 on both sides. Passing the background color as `outer`, as `dk` does,
 * hides that border and leaves a plain narrow cross.
 */
const cross = (background: string, outer: string, inner = outer) =>
  band(background, 0, 0, WIDTH, HEIGHT) +
  band(outer, 66, 0, 42, HEIGHT) +
  band(outer, 0, 59, WIDTH, 42) +
  band(inner, 77, 0, 20, HEIGHT) +
  band(inner, 0, 70, WIDTH, 20);
const disc = (color: string, radius = 44, x = 120, y = 80) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;
/** A triangle on the left side of a flag. */
const hoist = (color: string, depth = 100) => `<path d="M0 0L${depth} 80 0 160Z" fill="${color}"/>`;

/**
 * Joins ten points, 36 degrees apart, that alternate between the full radius and 0.4 of it.
 * Starting at -90 degrees puts the first tip at the top, since y grows downwards: `star(40, 40,
 * 20, ...)` starts at 40 20, and its next point is 44.7 33.5.
 */
function star(x: number, y: number, radius: number, color: string) {
  const points = Array.from({ length: 10 }, (_, index) => {
    const angle = (index * Math.PI) / 5 - Math.PI / 2;
    const reach = index % 2 ? radius * 0.4 : radius;
    return `${(x + Math.cos(angle) * reach).toFixed(1)} ${(y + Math.sin(angle) * reach).toFixed(1)}`;
  });
  return `<path d="M${points.join('L')}Z" fill="${color}"/>`;
}
/**
 * A smaller disc, shifted to the right, covers part of the first one. `background` must therefore
 * be the color that is already behind the crescent, or the covering disc becomes visible.
 */
const crescent = (color: string, background: string, x: number, radius: number) =>
  disc(color, radius, x) + disc(background, radius * 0.8, x + radius * 0.3);

/**
 * The wide white strokes come before the narrower red ones, so that white remains as a border: 52
 * under 31 leaves 10.5 on each side of the upright cross.
 */
const unionJack = `${band('#012169', 0, 0, WIDTH, HEIGHT)}<path d="M0 0L240 160M240 0L0 160" stroke="#fff" stroke-width="32"/><path d="M0 0L240 160M240 0L0 160" stroke="#c8102e" stroke-width="11"/>
  <path d="M120 0V160M0 80H240" stroke="#fff" stroke-width="52"/><path d="M120 0V160M0 80H240" stroke="#c8102e" stroke-width="31"/>`;
/**
 * Stripes with an even index are red, so the first and the last of the 13 both are. The blue field
 * is 86 high, close to seven stripes of 160 / 13. It holds a simplified grid of four rows with
 * five stars.
 */
const unitedStates = `${rows(...Array.from({ length: 13 }, (_, index) => (index % 2 ? '#fff' : '#b22234')))}${band('#3c3b6e', 0, 0, 104, 86)}
  ${[0, 1, 2, 3].flatMap((row) => [0, 1, 2, 3, 4].map((column) => star(12 + column * 20, 13 + row * 20, 7, '#fff'))).join('')}`;
/**
 * At half scale the union flag fills the upper left 120 x 80. The four stars stay in the right
 * half; `au` adds its large extra star itself.
 */
const southernCross = (starColor: string) =>
  `${band('#012169', 0, 0, WIDTH, HEIGHT)}<g transform="scale(0.5)">${unionJack}</g>${[
    [180, 30],
    [205, 66],
    [155, 70],
    [180, 126],
  ]
    .map(([x = 0, y = 0]) => star(x, y, 13, starColor))
    .join('')}`;

/**
 * Keys must be in lower case, because `flag` lowers the code before looking it up.
 */
const FLAGS: Record<string, string> = {
  ar: rows('#74acdf', '#fff', '#74acdf') + disc('#f6b40e', 14),
  at: rows('#ed2939', '#fff', '#ed2939'),
  au: southernCross('#fff') + star(60, 120, 18, '#fff'),
  be: columns('#222', '#fae042', '#ed2939'),
  bg: rows('#fff', '#00966e', '#d62612'),
  br: `${band('#009b3a', 0, 0, WIDTH, HEIGHT)}<path d="M120 16L222 80 120 144 18 80Z" fill="#fedf00"/>${disc('#002776', 34)}<path d="M88 74Q122 66 152 90" stroke="#fff" stroke-width="7" fill="none"/>`,
  ca: `${columns('#f00', '#fff', '#fff', '#f00')}<path d="M120 34L129 56 146 50 142 76 160 72 152 92 124 108V126H116V108L88 92 80 72 98 76 94 50 111 56Z" fill="#f00"/>`,
  ch: `${band('#d52b1e', 0, 0, WIDTH, HEIGHT)}<path d="M120 36V124M76 80H164" stroke="#fff" stroke-width="26"/>`,
  cl: `${rows('#fff', '#d52b1e')}${band('#0039a6', 0, 0, 80, 80)}${star(40, 40, 20, '#fff')}`,
  cn: `${band('#de2910', 0, 0, WIDTH, HEIGHT)}${star(40, 42, 25, '#ffde00')}${[
    [80, 16],
    [96, 32],
    [96, 56],
    [80, 72],
  ]
    .map(([x = 0, y = 0]) => star(x, y, 8, '#ffde00'))
    .join('')}`,
  cz: rows('#fff', '#d7141a') + hoist('#11457e', 120),
  de: rows('#111', '#d00', '#ffce00'),
  dk: cross('#c8102e', '#c8102e', '#fff'),
  ee: rows('#0072ce', '#111', '#fff'),
  es: rows('#aa151b', '#f1bf00', '#f1bf00', '#aa151b'),
  fi: cross('#fff', '#fff', '#003580'),
  fr: columns('#0055a4', '#fff', '#ef4135'),
  gb: unionJack,
  gr: `${rows(...Array.from({ length: 9 }, (_, index) => (index % 2 ? '#fff' : '#0d5eaf')))}${band('#0d5eaf', 0, 0, 89, 89)}<path d="M44 0V89M0 44H89" stroke="#fff" stroke-width="18"/>`,
  hu: rows('#cd2a3e', '#fff', '#436f4d'),
  id: rows('#e70011', '#fff'),
  ie: columns('#169b62', '#fff', '#ff883e'),
  il: `${rows('#fff')}${band('#0038b8', 0, 18, WIDTH, 22)}${band('#0038b8', 0, 120, WIDTH, 22)}<path d="M120 54L143 94H97ZM120 106L97 66H143Z" fill="none" stroke="#0038b8" stroke-width="5"/>`,
  in: `${rows('#ff9933', '#fff', '#138808')}<circle cx="120" cy="80" r="20" fill="none" stroke="#000080" stroke-width="4"/>${disc('#000080', 5)}<path d="M120 60V100M100 80H140M106 66L134 94M134 66L106 94" stroke="#000080" stroke-width="1.6"/>`,
  it: columns('#009246', '#fff', '#ce2b37'),
  jp: band('#fff', 0, 0, WIDTH, HEIGHT) + disc('#bc002d', 48),
  kr: `${band('#fff', 0, 0, WIDTH, HEIGHT)}${disc('#0047a0', 40)}<path d="M80 80a40 40 0 0 1 80 0a20 20 0 0 1-40 0a20 20 0 0 0-40 0Z" fill="#cd2e3a"/><path d="M34 36L58 20M182 20L206 36M34 124L58 140M182 140L206 124" stroke="#111" stroke-width="12"/>`,
  kz: `${band('#00afca', 0, 0, WIDTH, HEIGHT)}${disc('#fec50c', 32)}<path d="M70 104Q120 142 170 104Q120 124 70 104Z" fill="#fec50c"/>`,
  lt: rows('#fdb913', '#006a44', '#c1272d'),
  lv: rows('#9e3039', '#9e3039', '#fff', '#9e3039', '#9e3039'),
  mn: columns('#c4272f', '#015197', '#c4272f') + disc('#f9cf02', 17, 40),
  mx: columns('#006847', '#fff', '#ce1126') + disc('#8c6b3f', 18),
  nl: rows('#ae1c28', '#fff', '#21468b'),
  no: cross('#ba0c2f', '#fff', '#00205b'),
  nz: southernCross('#c8102e'),
  ph: rows('#0038a8', '#ce1126') + hoist('#fff', 120) + disc('#fcd116', 18, 40),
  pl: rows('#fff', '#dc143c'),
  pt: columns('#006600', '#006600', '#f00', '#f00', '#f00') + disc('#ffdf00', 26, 96) + disc('#fff', 13, 96),
  ro: columns('#002b7f', '#fcd116', '#ce1126'),
  rs: rows('#c6363c', '#0c4076', '#fff'),
  ru: rows('#fff', '#0039a6', '#d52b1e'),
  sa: `${band('#006c35', 0, 0, WIDTH, HEIGHT)}<path d="M62 62Q80 42 96 62T130 60T178 58M70 76H170" stroke="#fff" stroke-width="9" fill="none" stroke-linecap="round"/><path d="M68 108H176" stroke="#fff" stroke-width="6" stroke-linecap="round"/>`,
  se: cross('#006aa7', '#006aa7', '#fecc00'),
  sg: `${rows('#ed2939', '#fff')}${`<circle cx="52" cy="40" r="28" fill="#fff"/><circle cx="64" cy="40" r="26" fill="#ed2939"/>`}${star(72, 40, 12, '#fff')}`,
  sk: rows('#fff', '#0b4ea2', '#ee1c25') + disc('#ee1c25', 26, 76),
  th: rows('#a51931', '#f4f5f8', '#2d2a4a', '#2d2a4a', '#f4f5f8', '#a51931'),
  tr: band('#e30a17', 0, 0, WIDTH, HEIGHT) + crescent('#fff', '#e30a17', 88, 42) + star(148, 80, 20, '#fff'),
  ua: rows('#005bbb', '#ffd500'),
  us: unitedStates,
  vn: band('#da251d', 0, 0, WIDTH, HEIGHT) + star(120, 84, 46, '#ff0'),
  za: `${rows('#e03c31', '#fff', '#001489')}<path d="M0 80H240M0 0L110 80 0 160" stroke="#fff" stroke-width="46" fill="none"/><path d="M0 80H240M0 0L110 80 0 160" stroke="#007749" stroke-width="30" fill="none"/>${hoist('#ffb81c', 78)}${hoist('#111', 62)}`,
};
// Makes 'uk' give the same drawing as 'gb'.
FLAGS.uk = unionJack;
// The first flag is drawn whole, then the second covers the lower right triangle, cut along the
// diagonal from the upper right to the lower left corner.
FLAGS['us-uk'] =
  `${unitedStates}<clipPath id="half"><path d="M240 0V160H0Z"/></clipPath><g clip-path="url(#half)">${unionJack}</g>`;

export function flag(country: string): Drawing {
  // Accepts codes in any case. A code that isn't in the table gives undefined here, and the globe
  // takes its place below, so callers still get a drawing of the usual size.
  const known = FLAGS[country.toLowerCase()];
  const globe = `${band('#242a3d', 0, 0, WIDTH, HEIGHT)}<g fill="none" stroke="#8d95ad" stroke-width="5">${'<circle cx="120" cy="80" r="46"/><ellipse cx="120" cy="80" rx="19" ry="46"/><path d="M74 80H166"/>'}</g>`;
  return { width: WIDTH, height: HEIGHT, body: known ?? globe };
}
