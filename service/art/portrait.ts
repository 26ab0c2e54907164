import { createAvatar } from '@dicebear/core';
import * as lorelei from '@dicebear/lorelei';
import { createRandom, type Random } from '../world/random';
import { behindNeck, clothes, TORSO } from './clothes';
import { darken, lighten, mix } from './colors';
import type { Drawing } from './svg';

/** The same seed and team always give the same face. */
export interface Person {
  seed: string;
  team?: { name: string; color: string };
}

const INK = '#0b0b12';

/* Numbers of hairstyles in the avatar library. */

const SHORT_HAIR = [1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 12, 20, 22, 25, 27, 28, 36, 37, 39, 43, 44, 47];
const LONG_HAIR = [10, 13, 14, 15, 16, 17, 18, 19, 21, 23, 24, 26, 29, 30, 31, 32, 33, 35, 38, 42, 46, 48];
/** Hairstyles that fit under a headset. */
const FLAT_HAIR = [1, 2, 3, 8, 9, 22, 28, 33, 36, 47];
/** Hairstyles that are so high that the head has to be smaller. */
const HIGH_HAIR = [5, 14, 26, 27, 31, 38, 46];

/* Facial features in the avatar library. Some are listed several times, to be chosen more often. */

const EYES = [2, 4, 6, 8, 10, 14, 17, 20, 21, 24];
const EYES_WITH_LASHES = [...EYES, 11, 12, 23];
const BROWS = [13, 13, 13, 2, 5, 7, 9, 10, 11, 12];
const NOSES = [1, 1, 2, 4, 5, 6];
const MOUTHS = ['happy01', 'happy02', 'happy04', 'happy05', 'happy06', 'sad05', 'sad09'];
/** The mustache would miss the mouth 'happy02'. */
const MOUTHS_WITH_MUSTACHE = MOUTHS.map((mouth) => (mouth === 'happy02' ? 'happy05' : mouth));

/** Skin colors from light to dark. The darker the skin, the fewer of the light hair colors are used. */
const SKINS = ['#f7d3b4', '#f0bd93', '#dda06c', '#c68650', '#a96c3e', '#8d5632', '#734527'];
const HAIRS = [
  '#1d1a21',
  '#241c1f',
  '#33231d',
  '#4f3222',
  '#74452a',
  '#a05a2c',
  '#b98a4b',
  '#d9b877',
  '#b9bcc6',
];
const DYES = ['#e2437a', '#22a8b8', '#6b49d8', '#e9e6df', '#d8452f'];
const SHIRTS = ['#d8455f', '#3467d6', '#1a9f83', '#d98a1f', '#7c45cf', '#22262f', '#c9ccd6'];

/** The avatar library draws each of these parts in its own placeholder color, which `portrait` replaces. */
const PLACEHOLDERS = {
  skinColor: '#aa0001',
  hairColor: '#aa0002',
  eyebrowsColor: '#aa0003',
  earringsColor: '#aa0004',
  frecklesColor: '#aa0005',
} as const;

interface Shape {
  path: string;
  color: string;
}

/** Returns the head's shapes from back to front. */
function createHead(
  random: Random,
  isLong: boolean,
  hair: number,
  hasGlasses: boolean,
  hasMustache: boolean,
): Shape[] {
  const variant = (number: number) => [`variant${String(number).padStart(2, '0')}`];
  const chance = (share: number) => (random.chance(share) ? 100 : 0);
  const options = {
    hair: variant(hair),
    head: variant(random.whole(1, 4)),
    eyes: variant(random.pick(isLong ? EYES_WITH_LASHES : EYES)),
    eyebrows: variant(random.pick(BROWS)),
    nose: variant(random.pick(NOSES)),
    mouth: [random.pick(hasMustache ? MOUTHS_WITH_MUSTACHE : MOUTHS)],
    glasses: variant(random.whole(1, 5)),
    glassesProbability: hasGlasses ? 100 : 0,
    earringsProbability: chance(isLong ? 0.4 : 0.1),
    frecklesProbability: chance(0.12),
    beardProbability: 0,
    hairAccessoriesProbability: 0,
    ...Object.fromEntries(Object.entries(PLACEHOLDERS).map(([part, color]) => [part, [color.slice(1)]])),
  };
  const svg = createAvatar(lorelei, options as lorelei.Options).toString();
  const shapes = svg.matchAll(
    /<path (?:fill-rule="evenodd" clip-rule="evenodd" )?d="([^"]+)"(?: fill="([^"]+)")?/g,
  );
  return [...shapes].map(([, path = '', color = INK]) => ({ path, color }));
}

const JAW =
  'M312 560C312 690 400 806 590 818 690 822 742 730 738 590L722 600C716 640 700 640 676 632 640 616 590 616 560 640 530 664 480 700 440 690 390 670 352 620 340 560Z';
const UPPER_LIP =
  'M500 668C520 630 590 622 636 636 680 622 716 632 726 664 690 652 670 654 636 660 590 652 540 654 500 668Z';

/** A full beard, stubble only, or a mustache. Only dark hair gets more than stubble: light beards look like masks. */
const BEARDS = [JAW, '', UPPER_LIP];
const DARK_HAIRS = HAIRS.slice(0, 4);

const stubble = (id: string, color: string) =>
  `<pattern id="${id}" width="30" height="22" patternUnits="userSpaceOnUse"><path d="M6 5l3 7M21 16l3 7M21 -6l3 7" stroke="${color}" stroke-width="5" stroke-linecap="round"/></pattern>
  <path d="${JAW}" fill="url(#${id})"/>`;

const HEADBAND = 'M262 540C244 420 290 258 456 210';
const headset = (accent: string) => `
  <path d="${HEADBAND}" fill="none" stroke="${INK}" stroke-width="48" stroke-linecap="round"/>
  <path d="${HEADBAND}" fill="none" stroke="#4a4e62" stroke-width="24" stroke-linecap="round"/>
  <path d="M262 690C290 790 380 800 470 758" fill="none" stroke="${INK}" stroke-width="18" stroke-linecap="round"/>
  <rect x="448" y="734" width="62" height="40" rx="20" fill="${INK}"/>
  <rect x="184" y="492" width="140" height="212" rx="64" fill="${INK}"/>
  <rect x="204" y="512" width="100" height="172" rx="48" fill="#4a4e62"/>
  <rect x="226" y="544" width="56" height="108" rx="28" fill="${accent}"/>`;
const HEADSET_OUTLINE = `<path d="${HEADBAND}" fill="none" stroke-width="48" stroke-linecap="round"/><rect x="184" y="492" width="140" height="212" rx="64"/>`;

const SIZE = { width: 1100, height: 1200 };
/** The center and height of the head in the portrait, except with `HIGH_HAIR`. */
const HEAD = { x: 550, y: 440, height: 530 };

/** Light in the accent color comes from the upper left. */
export function portrait({ seed, team }: Person, accent: string): Drawing {
  const random = createRandom(`portrait ${seed}`);
  const isLong = random.chance(0.36);
  const hair = random.pick(isLong ? LONG_HAIR : SHORT_HAIR);
  const hasHeadset = FLAT_HAIR.includes(hair) && random.chance(0.7);
  const hasGlasses = !hasHeadset && random.chance(0.22);
  const tone = random.whole(0, SKINS.length - 1);
  const skin = SKINS[tone] ?? '';
  const hairColor = random.chance(0.1)
    ? random.pick(DYES)
    : random.pick(HAIRS.slice(0, Math.max(3, HAIRS.length - tone)));
  const hasBeard = !isLong && random.chance(0.45);
  const anyBeard = hasBeard ? random.pick(BEARDS) : '';
  const thickBeard = DARK_HAIRS.includes(hairColor) ? anyBeard : '';
  const isMirrored = random.chance(0.5);
  const shirt = team?.color ?? random.pick(SHIRTS);
  const id = `p${random.uuid().slice(0, 8)}`;
  const shadow = isMirrored ? 'left' : 'right';
  const wearer = { color: shirt, team: team?.name, accent, shadow, id } as const;

  const shapes = createHead(random, isLong, hair, hasGlasses, thickBeard === UPPER_LIP);
  const skinIndex = shapes.findIndex((shape) => shape.color === PLACEHOLDERS.skinColor);
  const face = shapes[skinIndex]?.path ?? '';
  const colors = new Map<string, string>([
    [PLACEHOLDERS.skinColor, skin],
    [PLACEHOLDERS.hairColor, hairColor],
    [PLACEHOLDERS.eyebrowsColor, mix(hairColor, INK, 0.6)],
    [PLACEHOLDERS.earringsColor, '#ffd36b'],
    [PLACEHOLDERS.frecklesColor, darken(skin, 0.35)],
    ['#000', INK],
    ['#000000', INK],
  ]);

  const tilt = createRandom(`pose ${seed}`).whole(-5, 4);
  // Keep the light on the left, even if the person is mirrored.
  const left = isMirrored ? -1 : 1;
  const shade = mix(skin, '#2c0f2e', 0.52);
  const beard = thickBeard
    ? `<path d="${thickBeard}" fill="${mix(hairColor, INK, 0.45)}"/>`
    : stubble(`${id}s`, darken(skin, 0.45));
  const shaded = `<g clip-path="url(#${id}f)">
      <path d="M0 0H1000V1100H0Z" fill="${mix(skin, shade, 0.8)}"/>
      <path d="${face}" transform="translate(${-62 * left} -34)" fill="${skin}" stroke="${skin}" stroke-width="44"/>
      <path d="M330 690C400 800 480 812 600 822L760 790V1000H240V880Z" fill="${shade}"/>
      ${hasBeard ? beard : ''}</g>`;
  const draw = ({ path, color }: Shape, index: number) => {
    const fill = colors.get(color) ?? color;
    if (color === PLACEHOLDERS.hairColor)
      return `<path d="${path}" fill-rule="evenodd" fill="${fill}" stroke="${INK}" stroke-width="12" stroke-linejoin="round" paint-order="stroke"/><path d="${path}" fill-rule="evenodd" fill="url(#${id}h)"/>`;
    const shape = `<path d="${path}" fill-rule="evenodd" fill="${fill}"/>`;
    if (index === skinIndex) return shape + shaded;
    // The shape after the skin is the head's outline. The clothes must cover it, but not the eyes, mouth and hair.
    return index === skinIndex + 1 ? shape + clothes(wearer) : shape;
  };

  const scale = (HEAD.height / 616) * (HIGH_HAIR.includes(hair) ? 0.88 : 1);
  const mirror = isMirrored ? `translate(${SIZE.width} 0) scale(-1 1)` : '';
  // For the light from behind, draw the whole outline again with a small offset. A filter would be slower.
  const outline = shapes.map(({ path }) => `<path d="${path}"/>`).join('');
  const glow = (x: number, y: number, light: string) =>
    `<use href="#${id}o" transform="translate(${x * left} ${y})" fill="${light}" stroke="${light}" stroke-width="12"/>`;
  const [from, to] = isMirrored ? [720, 240] : [240, 720];
  return {
    ...SIZE,
    body: `<defs>
        <clipPath id="${id}f"><path d="${face}"/></clipPath>
        <linearGradient id="${id}h" gradientUnits="userSpaceOnUse" x1="${from}" y1="180" x2="${to}" y2="700"><stop offset="0" stop-color="${lighten(mix(hairColor, accent, 0.4), 0.35)}" stop-opacity="0.8"/><stop offset="0.4" stop-color="${hairColor}" stop-opacity="0"/><stop offset="1" stop-color="${INK}" stop-opacity="0.6"/></linearGradient>
        <g id="${id}o">${outline}<path d="${TORSO}"/>${hasHeadset ? HEADSET_OUTLINE : ''}</g>
      </defs>
      <g transform="${mirror} translate(${HEAD.x - 470 * scale} ${HEAD.y + HEAD.height / 2 - 806 * scale}) scale(${scale}) rotate(${tilt} 480 900)">
        ${glow(13, -3, lighten(shirt, 0.25))}${glow(-12, -9, lighten(accent, 0.65))}
        ${behindNeck(wearer)}${shapes.map(draw).join('')}${hasHeadset ? headset(accent) : ''}</g>`,
  };
}

/** `x` and `y` are the center of the head, `head` is its height. */
export function portraitAt(person: Person, accent: string, x: number, y: number, head: number) {
  const scale = head / HEAD.height;
  return `<g transform="translate(${x - HEAD.x * scale} ${y - HEAD.y * scale}) scale(${scale})">${portrait(person, accent).body}</g>`;
}
