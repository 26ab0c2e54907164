/*
 * Composes the logos as SVG text, mostly on a grid of 100 x 100, and lists the images to create
 * from them by path. The same logo is reused with different palettes, sizes and margins, and the
 * app icons add a background to it. Gradients and masks are found by their id, so ids may repeat
 * between images but have to differ within one. `opaque` decides whether an app icon is flattened,
 * which removes its transparency.
 */
import { drawTeamLogo } from '../../service/art/icons';
import { FACE } from '../../service/art/svg';
import type { Drawing } from './render';

/** The app's logo, 100 x 100. Keep its center filled, since the splash screen zooms into it. */
function nuvraLogo(colors: { light: string; main: string; deep: string; far: string }, id = 'n') {
  // The skew moves points left by about 0.18 of their `y`, which is 8.8 at half height, so the
  // shift by 9 centers the logo again. The two bars are the same shape turned by 180° around the
  // center. The diagonal comes last, so it covers their inner ends, and it is also what fills the
  // center.
  return `
    <defs>
      <linearGradient id="${id}a" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${colors.main}"/><stop offset="1" stop-color="${colors.deep}"/></linearGradient>
      <linearGradient id="${id}b" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${colors.far}"/><stop offset="1" stop-color="${colors.main}"/></linearGradient>
      <linearGradient id="${id}c" x1="0" y1="0" x2="0.6" y2="1"><stop offset="0" stop-color="${colors.light}"/><stop offset="1" stop-color="${colors.main}"/></linearGradient>
    </defs>
    <g transform="translate(9 0) skewX(-10)" stroke-linejoin="round" stroke-width="6">
      <path d="M14 43V90H31V62.4Z" fill="url(#${id}a)" stroke="url(#${id}a)"/>
      <path d="M86 57V10H69V37.6Z" fill="url(#${id}b)" stroke="url(#${id}b)"/>
      <path d="M14 10H31L86 74V90H69L14 26Z" fill="url(#${id}c)" stroke="url(#${id}c)"/>
    </g>`;
}

/**
 * `main` is part of all three gradients, which ties the strokes together. `deep` is the foot of
 * the left bar, `far` the top of the right one, and `light` the start of the diagonal.
 */
export const PINK = { light: '#ff5c8a', main: '#e3174f', deep: '#8d0433', far: '#8a2be2' };
const GOLD = { light: '#ffe7a8', main: '#f1af40', deep: '#8a5514', far: '#c07a22' };
/**
 * `deep` is slightly gray, so the left bar keeps a little shading. The notification icon uses its
 * own palette of pure white instead.
 */
const WHITE = { light: '#ffffff', main: '#ffffff', deep: '#e4e4ee', far: '#ffffff' };

/**
 * The shield is only an outline, so the background shows between it and the bolt. The wide logo
 * with text scales it by 0.34, which makes its 100 units exactly as high as that image, 34.
 */
const zuqLogo = `
  <defs><linearGradient id="z" x1="0" y1="0" x2="0.5" y2="1"><stop offset="0" stop-color="#ffe45c"/><stop offset="1" stop-color="#ffb800"/></linearGradient></defs>
  <path d="M50 5 88 18V52C88 73 71 88 50 96 29 88 12 73 12 52V18Z" fill="none" stroke="url(#z)" stroke-width="6" stroke-linejoin="round"/>
  <path d="M30 29H73L51 52H68L35 80 45 58H29L49 39H26Z" fill="url(#z)"/>`;

/** White, so that the app can tint it. */
const brivo = `
  <defs><mask id="cut"><rect width="100" height="20" fill="#fff"/><path d="M-2 15.5 102 4.5" stroke="#000" stroke-width="1.3"/></mask></defs>
  <text x="50" y="18.4" text-anchor="middle" ${FACE.title} font-size="24" fill="#fff" mask="url(#cut)">BRIVO</text>`;

/** For small spaces. */
const brivoInitial = `
  <defs><mask id="cut"><rect width="100" height="100" fill="#fff"/><path d="M-5 66 105 34" stroke="#000" stroke-width="6"/></mask></defs>
  <text x="50" y="86" text-anchor="middle" ${FACE.title} font-size="104" fill="#fff" mask="url(#cut)">B</text>`;

/**
 * The view box stays at 100 x 100 whatever the size, so a body can be used unchanged for an icon
 * of 24 and one of 1024.
 */
const square = (body: string, size: number): Drawing => ({
  width: size,
  height: size,
  viewBox: '0 0 100 100',
  body,
});
/**
 * `inset` is the margin on each side, in hundredths of the icon: 21 scales the logo to 0.58, so
 * its grid covers 21 to 79. The logo has to come after the background, and the background must not
 * contain a `<g transform`, because the adaptive background is made by removing everything from
 * the first such tag to the end.
 */
const appIcon = (inset: number, background: string) => `
  <defs>
    <radialGradient id="g" cx="0.3" cy="0.15" r="1"><stop offset="0" stop-color="#3a0f2c"/><stop offset="0.55" stop-color="#14101c"/><stop offset="1" stop-color="#08090d"/></radialGradient>
    <linearGradient id="ray" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#ff2e6d" stop-opacity="0"/><stop offset="0.5" stop-color="#ff2e6d" stop-opacity="0.28"/><stop offset="1" stop-color="#ff2e6d" stop-opacity="0"/></linearGradient>
  </defs>
  ${background}
  <g transform="translate(${inset} ${inset}) scale(${(100 - 2 * inset) / 100})">${nuvraLogo(PINK)}</g>`;
/**
 * Only works inside `appIcon`, which defines the gradients `g` and `ray`. The slanted ray starts
 * 10 units above the icon and ends 10 below it, so that its ends are not visible.
 */
const iconBackground = `<rect width="100" height="100" fill="url(#g)"/><path d="M58 -10H92L34 110H0Z" fill="url(#ray)"/>`;

/** Teams whose logos the Home tab shows. */
const TEAMS = [
  ['Northwind', 'NWD'],
  ['Solar Foxes', 'SFX'],
  ['Iron Pelican', 'IPL'],
  ['Kestrel', 'KST'],
  ['Red Lagoon', 'RLG'],
  ['Glasshouse', 'GLS'],
  ['Monsoon', 'MSN'],
  ['Halcyon', 'HAL'],
] as const;

/** Logos, saved in three resolutions, by their path in `assets/images/`. */
export const LOGOS: Record<string, Drawing> = {
  'logos/nuvra.png': square(nuvraLogo(PINK), 150),
  'logos/logo.png': square(
    `<rect width="100" height="100" fill="#14151f"/><g transform="translate(20 20) scale(0.6)">${nuvraLogo(PINK)}</g>`,
    60,
  ),
  'logos/nuvra-gold.png': square(nuvraLogo(GOLD), 100),
  'logos/zuq.png': square(zuqLogo, 80),
  'logos/brivo-light.png': { width: 100, height: 20, body: brivo },
  'logos/brivo-initial.png': square(brivoInitial, 40),
  'logos/zuqcollectibles.png': {
    width: 140,
    height: 34,
    body: `<g transform="scale(0.34)">${zuqLogo}</g>
      <text x="38" y="17" ${FACE.legend} font-size="17" letter-spacing="1.5" fill="#ffcc00">ZUQ</text>
      <text x="38.5" y="29.5" ${FACE.legend} font-size="10.4" letter-spacing="1.3" fill="#fff">COLLECTIBLES</text>`,
  },
  'logos/hltv.png': {
    width: 70,
    height: 23,
    body: `<path d="M2 17 7 11 11 14 18 4" fill="none" stroke="#7fa7d6" stroke-width="2.6" stroke-linejoin="round" stroke-linecap="round"/><circle cx="18" cy="4" r="2.6" fill="#7fa7d6"/>
      <text x="24" y="17.4" ${FACE.legend} font-size="17" letter-spacing="0.8" fill="#fff">HLTV</text>`,
  },
  ...Object.fromEntries(
    TEAMS.map(([name, short], index) => [
      `logos/teams/team${index + 1}.png`,
      square(drawTeamLogo(name, short), 40),
    ]),
  ),
  'icons/nuvra_icon.png': square(nuvraLogo(WHITE), 24),
  'icons/zuq_icon.png': square(zuqLogo, 32),
};

/** Icons that the phone or the browser itself shows, by their path in `assets/`, each in a single resolution. */
export const APP_ICONS: Record<string, { drawing: Drawing; opaque: boolean }> = {
  'icon.png': { drawing: square(appIcon(21, iconBackground), 1024), opaque: true },
  'adaptive-icon.png': { drawing: square(appIcon(30, ''), 1024), opaque: false },
  'adaptive-icon-background.png': {
    drawing: square(appIcon(50, iconBackground).replace(/<g transform[\s\S]*$/, ''), 1024),
    opaque: true,
  },
  'notification-icon.png': {
    drawing: square(nuvraLogo({ light: '#fff', main: '#fff', deep: '#fff', far: '#fff' }), 96),
    opaque: false,
  },
  'splash-icon.png': { drawing: square(nuvraLogo(PINK), 512), opaque: false },
  'favicon.png': { drawing: square(nuvraLogo(PINK), 48), opaque: false },
};
