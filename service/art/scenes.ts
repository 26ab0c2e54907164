/*
 * Composes two wide scenes as layered SVG text: a banner with people, an icon or a logo, and a
 * skyline for a map. The banner depends on its arguments alone, while the skyline's details come
 * from a random source seeded with the name. Both end with a dark gradient over everything, at the
 * left of the banner and at the bottom of the map.
 */
import { createRandom } from '../world/random';
import { darken, lighten, mix } from './colors';
import { iconAt } from './icons';
import { background, type Look } from './looks';
import { type Person, portraitAt } from './portrait';
import type { Drawing } from './svg';

/** Leaves a dark area for text on the left. */
export function banner(
  look: Look,
  { people = [], icon, logo }: { people?: Person[]; icon?: string; logo?: string },
): Drawing {
  // The positions below are set for this size. The first three people stand at x 690, 525 and 360,
  // with heads 232, 208 and 184 high.
  const width = 900;
  const height = 360;
  const { accent } = look;
  // The first person is in front.
  const figures = people
    .map((person, index) => portraitAt(person, accent, 690 - index * 165, 176 + index * 12, 232 - index * 24))
    .reverse()
    .join('');
  // The dark gradient comes last, so it also covers people who reach into the text area. It fades
  // out at x 540.
  return {
    width,
    height,
    body: `<defs><linearGradient id="calm" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#08090d" stop-opacity="0.88"/><stop offset="0.6" stop-color="#08090d" stop-opacity="0"/></linearGradient></defs>
      ${background(look, width, height)}${icon ? iconAt(icon, 690, 180, 300, lighten(accent, 0.25)) : ''}
      ${logo ? `<g transform="translate(560 50) scale(2.6)">${logo}</g>` : ''}${figures}
      <rect width="${width}" height="${height}" fill="url(#calm)"/>`,
  };
}

/**
 * The first color is the glow at the horizon, the second the upper sky and the third the nearest
 * buildings.
 */
const SKIES = [
  ['#ffb35c', '#c2452d', '#3d1430'],
  ['#7fd6ff', '#2b62b8', '#101a3f'],
  ['#ffd98a', '#b4713a', '#33201c'],
  ['#9df2c8', '#1f8d80', '#0a2a33'],
  ['#ff9ecb', '#7a3fb0', '#1b1140'],
  ['#c9d6e8', '#5b6f8f', '#1b2233'],
];

/** The same name always gets the same image. */
export function drawMap(name: string): Drawing {
  // Each value is drawn in sequence, so adding or moving a draw changes the images of existing
  // names.
  const random = createRandom(`place ${name}`);
  const [light = '#fff', middle = '#888', dark = '#111'] = random.pick(SKIES);
  const width = 640;
  const height = 360;
  const sun = random.whole(160, 480);
  // Nearer rows stand lower and cover the ones behind. Roof lines start between 84 and 150 in the
  // first row, and between 216 and 282 in the last.
  const rows = [0.18, 0.45, 0.72, 1].map((depth, row) => {
    let x = -10;
    let path = `M-10 ${height}`;
    // The last building crosses the right edge, so the closing line down to the ground stays out
    // of view.
    while (x < width) {
      const breadth = random.whole(26, 74) * (1 + row * 0.35);
      const top = 150 + row * 44 - random.whole(0, 66);
      // Values 2 and 3 both give a flat roof, which makes it as likely as the other two together.
      const roof = random.whole(0, 3);
      if (roof === 0) path += `L${x} ${top}L${x + breadth / 2} ${top - 22}L${x + breadth} ${top}`;
      else if (roof === 1)
        path += `L${x} ${top}H${x + breadth * 0.3}V${top - 26}H${x + breadth * 0.42}V${top}H${x + breadth}`;
      else path += `L${x} ${top}H${x + breadth}`;
      x += breadth;
    }
    return `<path d="${path}L${width + 90} ${height}Z" fill="${mix(middle, dark, depth)}"/>`;
  });
  return {
    width,
    height,
    body: `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${middle}"/><stop offset="0.55" stop-color="${light}"/></linearGradient>
        <linearGradient id="dusk" x1="0" y1="0" x2="0" y2="1"><stop offset="0.4" stop-color="${darken(dark, 0.5)}" stop-opacity="0"/><stop offset="1" stop-color="${darken(dark, 0.6)}" stop-opacity="0.9"/></linearGradient></defs>
      <rect width="${width}" height="${height}" fill="url(#sky)"/>
      <circle cx="${sun}" cy="140" r="62" fill="#fff" fill-opacity="0.85"/><circle cx="${sun}" cy="140" r="104" fill="#fff" fill-opacity="0.18"/>
      ${rows.join('')}<path d="M${sun - 40} 0H${sun + 90}L${sun - 130} ${height}H${sun - 330}Z" fill="#fff" fill-opacity="0.09"/>
      <rect width="${width}" height="${height}" fill="url(#dusk)"/>`,
  };
}
