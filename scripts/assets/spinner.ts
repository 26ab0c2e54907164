/*
 * Draws the prize wheel, its buttons and the images around it as SVG, in a gold and a silver
 * version. A `Metal` supplies one base color, from which lighter and darker shades are derived for
 * rims, hub and buttons, plus two colors for the wheel's fields. The wheels are drawn on demand by
 * the functions in `WHEELS`, while the drawings in `SPINNER` are built on loading and become part
 * of `IMAGES` in `scenes.ts`.
 */
import { darken, lighten, mix } from '../../service/art/colors';
import { background, lookOf } from '../../service/art/looks';
import type { Drawing } from './render';

interface Metal {
  color: string;
  /** Colors of the wheel's fields, which alternate. */
  even: string;
  odd: string;
}

const GOLD: Metal = { color: '#e9b040', even: '#ff9d1f', odd: '#e3174f' };
const SILVER: Metal = { color: '#a9b6c6', even: '#5fb4ff', odd: '#7a4dff' };

/**
 * Alternating light and dark stops give the diagonal shine. The result belongs inside `<defs>`,
 * and shapes refer to it by `id`.
 */
const metal = (color: string, id = 'metal') =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${lighten(color, 0.6)}"/><stop offset="0.35" stop-color="${color}"/><stop offset="0.6" stop-color="${lighten(color, 0.35)}"/><stop offset="1" stop-color="${darken(color, 0.35)}"/></linearGradient>`;

/** Draws the upper part of the prize wheel. The wheel has twenty fields, and its center is 595 points below the top. */
function wheel({ color, even, odd }: Metal): Drawing {
  // The outer radius is also 595, so the wheel just touches the top edge. The image is only 338
  // high, which cuts off everything below the upper part.
  const center = { x: 300, y: 595 };
  // Returns a point as SVG text. Degrees run clockwise from the top, hence the 90 subtracted:
  // `at(577, 0)` gives `300.0 18.0`.
  const at = (radius: number, degrees: number) => {
    const angle = ((degrees - 90) * Math.PI) / 180;
    return `${(center.x + Math.cos(angle) * radius).toFixed(1)} ${(center.y + Math.sin(angle) * radius).toFixed(1)}`;
  };
  const circle = (radius: number, attributes: string) =>
    `<circle cx="${center.x}" cy="${center.y}" r="${radius}" ${attributes}/>`;
  // Twenty fields take 18 degrees each, and 16.8 of them are filled, which leaves a narrow gap.
  // Seven are enough: field 3 still shows in the lower corner, but a field 4 would start outside
  // the image.
  const fields = [-3, -2, -1, 0, 1, 2, 3].map((index) => {
    const [from, to] = [index * 18 - 8.4, index * 18 + 8.4];
    // The outer arc runs clockwise and the inner one back, which closes the ring segment. For
    // negative odd indexes the remainder is -1, which still counts as true, so the colors
    // alternate on both sides.
    return `<path d="M${at(577, from)}A577 577 0 0 1 ${at(577, to)}L${at(404, to)}A404 404 0 0 0 ${at(404, from)}Z" fill="url(#${index % 2 ? 'odd' : 'even'})" stroke="url(#edge)" stroke-width="2"/>`;
  });
  // Coordinates of the whole image make all fields share one shading around the wheel's center.
  // The stop at 0.7 matches the fields' inner edge, 404 / 577.
  const towardRim = (id: string, [inner, middle, outer]: string[]) =>
    `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="${center.x}" cy="${center.y}" r="577"><stop offset="0.7" stop-color="${inner}"/><stop offset="0.86" stop-color="${middle}"/><stop offset="1" stop-color="${outer}"/></radialGradient>`;
  const field = (id: string, light: string, darkness: number[]) =>
    towardRim(
      id,
      darkness.map((share) => mix(light, '#0c0a12', share)),
    );
  // At 4.5 degrees apart, four lamps fall on each field. Bright and dim ones alternate.
  const lamps = Array.from({ length: 21 }, (_, index) => {
    const [x, y] = at(588, (index - 10) * 4.5).split(' ');
    return `<circle cx="${x}" cy="${y}" r="3.4" fill="#fff" fill-opacity="${index % 2 ? 0.95 : 0.45}"/>`;
  });
  // The circles go from large to small, and each covers the middle of the one before, so only
  // rings remain visible. Changing the order would hide the fields or the hub.
  return {
    width: 600,
    height: 338,
    body: `<defs>${metal(color)}${field('even', even, [0.86, 0.6, 0.15])}${field('odd', odd, [0.9, 0.72, 0.35])}${towardRim('edge', [darken(color, 0.45), color, lighten(color, 0.35)])}<radialGradient id="hub" gradientUnits="userSpaceOnUse" cx="300" cy="260" r="330"><stop offset="0" stop-color="${lighten(color, 0.55)}"/><stop offset="0.5" stop-color="${color}"/><stop offset="1" stop-color="${darken(color, 0.45)}"/></radialGradient></defs>
      ${circle(595, 'fill="url(#metal)"')}${circle(580, `fill="${darken(color, 0.75)}"`)}${fields.join('')}
      ${circle(398, 'fill="url(#metal)"')}${circle(386, `fill="${darken(color, 0.6)}"`)}${circle(381, 'fill="url(#hub)"')}
      <path d="M180 338L300 214 330 214 220 338ZM350 338L440 236 452 244 372 338Z" fill="#fff" fill-opacity="0.16"/>
      ${lamps.join('')}`,
  };
}

const button = ({ color }: Metal): Drawing => ({
  width: 220,
  height: 48,
  body: `<defs>${metal(color)}</defs><rect x="1" y="3" width="218" height="44" rx="22" fill="${darken(color, 0.6)}"/><rect x="1" y="1" width="218" height="43" rx="21.5" fill="url(#metal)"/>
    <rect x="5" y="4" width="210" height="18" rx="9" fill="#fff" fill-opacity="0.28"/>`,
});

/** The prize wheel, by its path in `assets/images/`. As PNGs, these images would be more than three times as large. */
export const WHEELS = {
  'backgrounds/spinner/gold_frame.webp': { draw: () => wheel(GOLD), scale: 3 },
  'backgrounds/spinner/silver_frame.webp': { draw: () => wheel(SILVER), scale: 3 },
};

/** Images around the prize wheel, saved in three resolutions, by their path in `assets/images/`. */
export const SPINNER: Record<string, Drawing> = {
  'backgrounds/spinner/gold_button.png': button(GOLD),
  'backgrounds/spinner/silver_button.png': button(SILVER),
  'backgrounds/spinner/pointer.png': {
    width: 44,
    height: 42,
    body: `<path d="M3 3H41L22 39Z" fill="#e3174f" stroke="#fff" stroke-width="3" stroke-linejoin="round"/><path d="M8 6H22V34Z" fill="#fff" fill-opacity="0.2"/>`,
  },
  'backgrounds/newspinnerBG2.png': {
    width: 160,
    height: 40,
    body: `<defs>${metal('#2fd9c4')}</defs><rect width="160" height="40" rx="8" fill="url(#metal)"/><path d="M30 40L60 0H84L54 40ZM104 40L134 0H142L112 40Z" fill="#fff" fill-opacity="0.3"/>`,
  },
  'backgrounds/spinner/prize_glow.png': {
    width: 390,
    height: 390,
    body: `<defs><radialGradient id="fade"><stop offset="0" stop-color="#fff"/><stop offset="0.7" stop-color="#000"/></radialGradient><mask id="round"><rect width="390" height="390" fill="url(#fade)"/></mask></defs><g mask="url(#round)">${background(lookOf('Tier 3 Legendary'), 390, 390)}</g>`,
  },
};
