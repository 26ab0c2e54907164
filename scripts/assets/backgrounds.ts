import { type CardDesign, drawCard } from '../../service/art/card';
import { darken, lighten } from '../../service/art/colors';
import { iconShapes } from '../../service/art/icons';
import { background, lookOf } from '../../service/art/looks';
import { portraitAt } from '../../service/art/portrait';
import { toDataUrl } from '../../service/art/svg';
import { weapon } from '../../service/art/things';
import { createRandom } from '../../service/world/random';
import type { Drawing } from './render';

/** The size of a phone's screen, in points. Images of this size are saved with two pixels per point. */
const SCREEN = { width: 390, height: 844 };

/** A gradient from transparent to the app's dark background color. */
const fade = (id: string, from: number, to: number, strength = 1) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="${from}" stop-color="#08090d" stop-opacity="0"/><stop offset="${to}" stop-color="#08090d" stop-opacity="${strength}"/></linearGradient>`;

const renderCard = (design: Omit<CardDesign, 'ratio' | 'season'>) =>
  toDataUrl(drawCard({ ...design, season: '2022', ratio: 1.4 }), 500);

/** The area below the cards is dark, for the text fields. */
export async function signIn(): Promise<Drawing> {
  const [left, right, front] = await Promise.all([
    renderCard({ tier: 'Tier 1 Superior', title: 'Skarn', subtitle: 'Support', person: { seed: 'scene 4' } }),
    renderCard({
      tier: 'Tier 3 Legendary',
      title: 'Nochka',
      subtitle: 'Rifler',
      person: { seed: 'scene 9' },
    }),
    renderCard({ tier: 'Tier 2 Epic', title: 'Frostel', subtitle: 'Entry', person: { seed: 'scene 2' } }),
  ]);
  const card = (href: string, x: number, y: number, turn: number, width: number) =>
    `<image href="${href}" x="${x}" y="${y}" width="${width}" height="${width * 1.4}" transform="rotate(${turn} ${x + width / 2} ${y + width})"/>`;
  // Make the image brighter, because the app shows it at 75% opacity at most, on a dark screen.
  const channels = ['R', 'G', 'B'].map((name) => `<feFunc${name} type="linear" slope="1.25"/>`).join('');
  return {
    ...SCREEN,
    body: `<defs>${fade('calm', 0.34, 0.52, 0.97)}
        <filter id="bright" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB"><feComponentTransfer>${channels}</feComponentTransfer></filter>
        <filter id="shadow" x="-0.3" y="-0.3" width="1.6" height="1.6"><feGaussianBlur stdDeviation="14"/></filter>
      </defs>
      <g filter="url(#bright)">${background({ ...lookOf('The Headliners'), pattern: 'shards' }, 390, 844)}
        ${card(left, -8, 96, -17, 200)}${card(right, 198, 96, 17, 200)}
        <rect x="85" y="74" width="220" height="308" rx="12" fill="#08090d" fill-opacity="0.75" filter="url(#shadow)"/>${card(front, 85, 62, 0, 220)}</g>
      <rect width="390" height="844" fill="url(#calm)"/>`,
  };
}

export function reveal(tier: string): Drawing {
  const look = lookOf(tier);
  return {
    ...SCREEN,
    body: `<defs><radialGradient id="heart" cx="0.5" cy="0.5" r="0.55"><stop offset="0" stop-color="${lighten(look.accent, 0.25)}" stop-opacity="0.75"/><stop offset="1" stop-color="${look.accent}" stop-opacity="0"/></radialGradient>${fade('calm', 0.62, 1, 0.9)}</defs>
      <g transform="translate(-39 0) scale(1.2)">${background(look, 390, 844)}</g>
      <rect width="390" height="844" fill="url(#heart)"/><rect width="390" height="844" fill="url(#calm)"/>`,
  };
}

export const shards: Drawing = {
  width: 402,
  height: 24,
  viewBox: '0 323 402 24',
  body: background({ ...lookOf('The Headliners'), pattern: 'shards' }, 402, 670),
};

/** The background of the Library's group for collections of partners. */
export const armory: Drawing = {
  width: 430,
  height: 450,
  body: `${background({ accent: '#ffcc00', second: '#ff7a1f', pattern: 'hatch', frame: 0 }, 430, 450)}
    ${['Night Rifle', 'Long Barrel', 'Pocket Pistol', 'Glass Knife']
      .map(
        (name, index) =>
          `<g transform="translate(${(index % 2) * 200 + 10} ${Math.floor(index / 2) * 190 + 20}) scale(0.5)">${weapon(name).replaceAll('"gun"', `"gun${index}"`).replaceAll('#gun', `#gun${index}`).replaceAll('"paint"', `"paint${index}"`).replaceAll('#paint', `#paint${index}`)}</g>`,
      )
      .join('')}`,
};

/** The light that fills the screen when a pack bursts open. */
export const lightLeak: Drawing = {
  width: 390,
  height: 600,
  body: `<defs><radialGradient id="a" cx="0.5" cy="0.45" r="0.7"><stop offset="0" stop-color="#fff"/><stop offset="0.45" stop-color="#ffe9c9"/><stop offset="0.8" stop-color="#ff9a5c"/><stop offset="1" stop-color="#e3174f"/></radialGradient></defs>
    <rect width="390" height="600" fill="url(#a)"/><path d="M-40 600L220 0H330L90 600ZM240 600L420 160V300L330 600Z" fill="#fff" fill-opacity="0.5"/>`,
};

export const splinters: Drawing = {
  ...SCREEN,
  body: Array.from({ length: 90 }, (_, index) => {
    const random = createRandom(`splinter ${index}`);
    const angle = random.fraction() * Math.PI * 2;
    const distance = 60 + random.fraction() * 420;
    const size = 2 + (distance / 420) * random.whole(3, 11);
    const color = random.pick(['#ffffff', '#ffd27a', '#ff7fa4', '#9be8ff']);
    return `<path d="M0 ${-size}L${size * 0.6} 0 0 ${size * 1.4} ${-size * 0.5} 0Z" transform="translate(${(195 + Math.cos(angle) * distance * 0.7).toFixed(0)} ${(422 + Math.sin(angle) * distance).toFixed(0)}) rotate(${random.whole(0, 180)})" fill="${color}" fill-opacity="${(0.4 + random.fraction() * 0.6).toFixed(2)}"/>`;
  }).join(''),
};

/** The image is 1.2 times as wide and 1.14 times as high as the card that covers its middle. */
export function glow(tier: string): Drawing {
  const { accent, second } = lookOf(tier);
  const light = (color: string, blur: string, grow: number) =>
    `<rect x="${30 - grow}" y="${29 - grow}" width="${300 + grow * 2}" height="${417 + grow * 2}" rx="${16 + grow}" fill="${color}" filter="url(#${blur})"/>`;
  return {
    width: 360,
    height: 475,
    body: `<defs>
        <filter id="far" x="-0.2" y="-0.2" width="1.4" height="1.4"><feGaussianBlur stdDeviation="11"/></filter>
        <filter id="near" x="-0.1" y="-0.1" width="1.2" height="1.2"><feGaussianBlur stdDeviation="3.5"/></filter>
        <linearGradient id="two" x1="0" y1="0" x2="1" y2="1"><stop offset="0.2" stop-color="${accent}"/><stop offset="1" stop-color="${second}"/></linearGradient>
      </defs>
      ${light('url(#two)', 'far', 1)}${light(lighten(accent, 0.45), 'near', -1)}`,
  };
}

export const person = (seed: string, accent: string): Drawing => ({
  width: 200,
  height: 200,
  body: portraitAt({ seed }, accent, 100, 84, 112),
});

export const withIcon = (tier: string, icon: string, width: number, height: number): Drawing => {
  const look = lookOf(tier);
  return {
    width,
    height,
    body: `${background(look, width, height)}<g transform="translate(${width * 0.52} ${height * 0.02}) scale(${(height * 1.1) / 256})">${iconShapes(icon, lighten(look.accent, 0.4)).replaceAll('<path', '<path fill-opacity="0.25"')}</g>`,
  };
};

export const softLight = (color: string, width: number, height: number): Drawing => ({
  width,
  height,
  body: `<defs><radialGradient id="l"><stop offset="0" stop-color="${lighten(color, 0.4)}" stop-opacity="0.9"/><stop offset="0.4" stop-color="${color}" stop-opacity="0.5"/><stop offset="1" stop-color="${darken(color, 0.2)}" stop-opacity="0"/></radialGradient></defs><rect width="${width}" height="${height}" fill="url(#l)"/>`,
});
