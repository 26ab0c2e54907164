import { darken, lighten, mix } from '../../service/art/colours';
import { ground, lookOf } from '../../service/art/looks';
import type { Drawing } from './render';

const METALS = { gold: '#e9b040', silver: '#a9b6c6' };

const metal = (colour: string, id = 'metal') =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${lighten(colour, 0.6)}"/><stop offset="0.35" stop-color="${colour}"/><stop offset="0.6" stop-color="${lighten(colour, 0.35)}"/><stop offset="1" stop-color="${darken(colour, 0.35)}"/></linearGradient>`;

/**
 * The upper part of the prize wheel: a rim, twenty empty places for the prizes, and a plain hub for words and
 * buttons. The wheel's middle lies 595 points below the top.
 */
function wheel(colour: string): Drawing {
  const middle = { x: 300, y: 595 };
  const at = (radius: number, degrees: number) => {
    const angle = ((degrees - 90) * Math.PI) / 180;
    return `${(middle.x + Math.cos(angle) * radius).toFixed(1)} ${(middle.y + Math.sin(angle) * radius).toFixed(1)}`;
  };
  const circle = (radius: number, look: string) =>
    `<circle cx="${middle.x}" cy="${middle.y}" r="${radius}" ${look}/>`;
  const places = [-3, -2, -1, 0, 1, 2, 3].map((place) => {
    const [from, to] = [place * 18 - 8.4, place * 18 + 8.4];
    const shade = mix(colour, '#0a0a10', place % 2 ? 0.82 : 0.9);
    return `<path d="M${at(578, from)}A578 578 0 0 1 ${at(578, to)}L${at(404, to)}A404 404 0 0 0 ${at(404, from)}Z" fill="${shade}" stroke="${darken(colour, 0.5)}" stroke-width="2"/>`;
  });
  const lamps = Array.from({ length: 21 }, (_, index) => {
    const [x, y] = at(588, (index - 10) * 4.5).split(' ');
    return `<circle cx="${x}" cy="${y}" r="3.4" fill="#fff" fill-opacity="${index % 2 ? 0.95 : 0.45}"/>`;
  });
  return {
    width: 600,
    height: 338,
    body: `<defs>${metal(colour)}<radialGradient id="hub" gradientUnits="userSpaceOnUse" cx="300" cy="260" r="330"><stop offset="0" stop-color="${lighten(colour, 0.55)}"/><stop offset="0.5" stop-color="${colour}"/><stop offset="1" stop-color="${darken(colour, 0.45)}"/></radialGradient></defs>
      ${circle(595, 'fill="url(#metal)"')}${circle(580, `fill="${darken(colour, 0.75)}"`)}${places.join('')}
      ${circle(398, 'fill="url(#metal)"')}${circle(386, `fill="${darken(colour, 0.6)}"`)}${circle(381, 'fill="url(#hub)"')}
      <path d="M180 338L300 214 330 214 220 338ZM350 338L440 236 452 244 372 338Z" fill="#fff" fill-opacity="0.16"/>
      ${lamps.join('')}`,
  };
}

const button = (colour: string): Drawing => ({
  width: 220,
  height: 48,
  body: `<defs>${metal(colour)}</defs><rect x="1" y="3" width="218" height="44" rx="22" fill="${darken(colour, 0.6)}"/><rect x="1" y="1" width="218" height="43" rx="21.5" fill="url(#metal)"/>
    <rect x="5" y="4" width="210" height="18" rx="9" fill="#fff" fill-opacity="0.28"/>`,
});

/** Pictures of the prize wheel in three densities, by path under `images/`. */
export const SPINNER: Record<string, Drawing> = {
  'backgrounds/spinner/gold_frame.png': wheel(METALS.gold),
  'backgrounds/spinner/silver_frame.png': wheel(METALS.silver),
  'backgrounds/spinner/gold_button.png': button(METALS.gold),
  'backgrounds/spinner/silver_button.png': button(METALS.silver),
  // Lies above the prizes.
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
    body: `<defs><radialGradient id="fade"><stop offset="0" stop-color="#fff"/><stop offset="0.7" stop-color="#000"/></radialGradient><mask id="round"><rect width="390" height="390" fill="url(#fade)"/></mask></defs><g mask="url(#round)">${ground(lookOf('Tier 3 Legendary'), 390, 390)}</g>`,
  },
};
