/*
 * Builds the SVG drawing of a sealed card pack. `drawPack` first works out the toothed outline and
 * the name's lines, because the longest line decides one text size for all of them. It then paints
 * from back to front inside the outline: background, plate, person or icon, darkening, text, seams
 * and light. The gradient and clip ids are fixed, so two packs placed directly in one SVG would
 * share them.
 */
import { darken, lighten } from './colors';
import { iconAt } from './icons';
import { background, type Look } from './looks';
import { type Person, portraitAt } from './portrait';
import type { Drawing } from './svg';
import { fittingSize, line } from './text';

interface PackDesign {
  /** Printed on the pack in up to two lines. */
  name: string;
  look: Look;
  /** Without a person, the pack shows the icon. */
  person?: Person;
  icon?: string;
  note?: string;
}

/**
 * Some coordinates below assume this size and don't follow it: the 34 ridges, the plate's corners
 * at 56 and 304, and the dark area from y 300 down.
 */
const WIDTH = 360;
const HEIGHT = 600;
/** The height of the sealed strips at both ends of a pack. */
const SEAM = 42;

function outline() {
  const tooth = 10;
  // This is (360 - 20) / 10 = 34. It has to be even, so that each toothed edge ends at the level
  // where the straight side begins.
  const teeth = (WIDTH - 20) / tooth;
  let path = 'M10 16';
  // Odd points are tips and even points are notches: the first two are (20, 8) and (30, 16).
  for (let index = 1; index <= teeth; index += 1) path += `L${10 + index * tooth} ${index % 2 ? 8 : 16}`;
  // The control points lie 8 units further out than the ends, so the side bulges to x 356 halfway
  // down.
  path += `V${SEAM}C${WIDTH - 2} 160 ${WIDTH - 2} 440 ${WIDTH - 10} ${HEIGHT - SEAM}V${HEIGHT - 16}`;
  for (let index = 1; index <= teeth; index += 1)
    path += `L${WIDTH - 10 - index * tooth} ${HEIGHT - (index % 2 ? 8 : 16)}`;
  return `${path}V${HEIGHT - SEAM}C2 440 2 160 10 ${SEAM}Z`;
}

/** Splits a name into lines of about the same length: "SEASON 2022" and "PREMIUM PACK". */
function splitName(name: string) {
  const words = name.toUpperCase().split(' ');
  // "SEASON 2022 PREMIUM PACK" has 24 characters, so the first line may hold 16. "SEASON 2022"
  // fits, but adding "PREMIUM" would make 19.
  const half = name.length / 2;
  const lines = ['', ''];
  for (const word of words) {
    // Once the second line has a word, the rest follow it there, which keeps the word order. A
    // single long word can also land there, and the filter then drops the empty first line.
    const index = lines[1] === '' && `${lines[0]} ${word}`.length <= half + 4 ? 0 : 1;
    lines[index] = `${lines[index]} ${word}`.trim();
  }
  return lines.filter((text) => text !== '');
}

export function drawPack({
  name,
  look,
  person,
  icon = 'cards-three-fill',
  note = '5 CARDS',
}: PackDesign): Drawing {
  const { accent } = look;
  const bright = lighten(accent, 0.5);
  const shape = outline();
  const ridges = Array.from(
    { length: 34 },
    (_, index) => `M${15 + index * 10} 10V${SEAM}M${15 + index * 10} ${HEIGHT - SEAM}V${HEIGHT - 10}`,
  ).join('');
  const words = splitName(name);
  // The smallest fitting size wins, so both lines look alike. An empty name gives no lines and an
  // infinite size, which is then not used.
  const size = Math.min(...words.map((text) => fittingSize(text, WIDTH - 70, 52)));
  // The baseline of the last line, 512. Earlier lines are placed upward from it, so the bar and
  // note stay put.
  const foot = HEIGHT - SEAM - 46;
  const body = `<defs>
      <clipPath id="pack"><path d="${shape}"/></clipPath>
      <linearGradient id="fold" x1="0" y1="0" x2="1" y2="0">
        <stop offset="0" stop-color="#000" stop-opacity="0.7"/><stop offset="0.07" stop-color="#fff" stop-opacity="0.22"/><stop offset="0.16" stop-color="#000" stop-opacity="0.12"/>
        <stop offset="0.3" stop-color="#fff" stop-opacity="0.16"/><stop offset="0.42" stop-color="#fff" stop-opacity="0"/><stop offset="0.86" stop-color="#000" stop-opacity="0.1"/>
        <stop offset="0.94" stop-color="#fff" stop-opacity="0.2"/><stop offset="1" stop-color="#000" stop-opacity="0.75"/>
      </linearGradient>
      <linearGradient id="seam" x1="0" y1="0" x2="1" y2="0.3"><stop offset="0" stop-color="${darken(accent, 0.3)}"/><stop offset="0.3" stop-color="${bright}"/><stop offset="0.55" stop-color="${darken(accent, 0.25)}"/><stop offset="0.8" stop-color="${lighten(accent, 0.3)}"/><stop offset="1" stop-color="${darken(accent, 0.45)}"/></linearGradient>
      <linearGradient id="low" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#06060a" stop-opacity="0"/><stop offset="0.6" stop-color="#06060a" stop-opacity="0.9"/></linearGradient>
      <linearGradient id="type" x1="0" y1="0" x2="0.3" y2="1"><stop offset="0.1" stop-color="#fff"/><stop offset="1" stop-color="${bright}"/></linearGradient>
    </defs>
    <g clip-path="url(#pack)">
      ${background(look, WIDTH, HEIGHT)}
      <path d="M${WIDTH / 2} 78L304 142V296L${WIDTH / 2} 360 56 296V142Z" fill="${accent}" fill-opacity="0.3" stroke="${bright}" stroke-width="5"/>
      ${person ? portraitAt(person, accent, WIDTH / 2, 222, 236) : iconAt(icon, WIDTH / 2, 218, 190, bright)}
      <rect y="300" width="${WIDTH}" height="300" fill="url(#low)"/>
      ${words.map((text, index) => line(text, { x: 34, y: foot - (words.length - 1 - index) * size * 0.98, size, color: 'url(#type)' })).join('')}
      <rect x="36" y="${foot + 15}" width="28" height="5" fill="${accent}"/>
      ${line(note, { x: 72, y: foot + 22, size: 13, face: 'black', spacing: 1.6, color: bright })}
      <rect width="${WIDTH}" height="${SEAM}" fill="url(#seam)"/><rect y="${HEIGHT - SEAM}" width="${WIDTH}" height="${SEAM}" fill="url(#seam)"/>
      <path d="${ridges}" stroke="#000" stroke-opacity="0.28" stroke-width="3"/>
      <path d="M0 ${SEAM}H${WIDTH}M0 ${HEIGHT - SEAM}H${WIDTH}" stroke="#000" stroke-opacity="0.5" stroke-width="2"/>
      <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#fold)"/>
      <path d="M40 ${HEIGHT}L250 0H300L90 ${HEIGHT}Z" fill="#fff" fill-opacity="0.07"/>
    </g>`;
  return { width: WIDTH, height: HEIGHT, body };
}
