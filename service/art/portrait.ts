import { createAvatar } from '@dicebear/core';
import * as openPeeps from '@dicebear/open-peeps';
import { createRandom } from '../world/random';
import { darken, lighten, mix } from './colours';
import type { Drawing } from './svg';

/** Faces that look at a match, not at a joke. */
const FACES = [
  ...[
    'driven',
    'driven',
    'driven',
    'serious',
    'serious',
    'suspicious',
    'smile',
    'smile',
    'calm',
    'eyesClosed',
    'cute',
  ],
] as const;
const SHORT_HAIR = [
  ...['flatTop', 'noHair1', 'pomp', 'shaved1', 'shaved2', 'short1', 'short2', 'short3', 'short4'],
  ...['short5', 'twists', 'twists2', 'afro', 'dreads2', 'hatBeanie', 'shaved3'],
] as const;
const LONG_HAIR = [
  ...['bangs', 'bangs2', 'bun', 'bun2', 'cornrows', 'cornrows2', 'long', 'longCurly', 'medium1', 'medium2'],
  ...['medium3', 'mediumBangs', 'mediumStraight', 'dreads1', 'hijab'],
] as const;
/** Hair that a headset's band lies well on. */
const FLAT_HAIR = ['noHair1', 'shaved1', 'shaved2', 'short1', 'short2', 'short3', 'short5', 'medium1'];
const BEARDS = ['chin', 'full', 'full2', 'goatee1', 'goatee2', 'moustache6'] as const;
const SKINS = ['ffdbb4', 'f0c09a', 'd89a68', 'b86f3e', '8a5638'] as const;
const HAIRS = ['3a2a33', '5a3a2e', '7b4a33', 'c08d4a', 'e8dcd0', 'b5603a'] as const;

/** The colour that the set draws shirts in here, to find them again. */
const SHIRT = '123456';

export interface Portrait {
  seed: string;
  /** The colour of the light that falls on the person. */
  accent: string;
  /** The shirt's own colour; a shade of the accent when left out. */
  shirt?: string;
}

const headset = (accent: string, ink: string) => `
  <path d="M232 372C196 236 262 150 372 146" fill="none" stroke="${ink}" stroke-width="44" stroke-linecap="round"/>
  <path d="M232 372C196 236 262 150 372 146" fill="none" stroke="${mix(accent, '#20222e', 0.55)}" stroke-width="22" stroke-linecap="round"/>
  <path d="M246 452C262 520 320 548 378 528" fill="none" stroke="${ink}" stroke-width="16" stroke-linecap="round"/>
  <rect x="360" y="510" width="46" height="30" rx="15" fill="${ink}"/>
  <rect x="188" y="338" width="92" height="136" rx="42" fill="${ink}"/>
  <rect x="202" y="352" width="64" height="108" rx="30" fill="${mix(accent, '#20222e', 0.45)}"/>
  <rect x="218" y="374" width="32" height="64" rx="16" fill="${accent}"/>`;

/**
 * A person on a 984 x 900 plane, cut out: drawn like a screen print, lit from the upper left in the accent, with
 * the far side in shadow. The middle of the head is at 512, 350.
 */
export function portrait({ seed, accent, shirt = mix(accent, '#101119', 0.62) }: Portrait): Drawing {
  const random = createRandom(`portrait ${seed}`);
  const longHair = random.chance(0.3);
  const head = random.pick<string>(longHair ? LONG_HAIR : SHORT_HAIR);
  const beard = !longHair && random.chance(0.35);
  const wearsHeadset = FLAT_HAIR.includes(head) && random.chance(0.75);
  const drawn = createAvatar(openPeeps, {
    seed,
    face: [random.pick(FACES)],
    head: [head as (typeof SHORT_HAIR)[number]],
    skinColor: [random.pick(SKINS)],
    headContrastColor: [random.pick(HAIRS)],
    clothingColor: [SHIRT],
    accessories: ['glasses', 'glasses2', 'glasses3', 'sunglasses'],
    accessoriesProbability: wearsHeadset ? 0 : 22,
    facialHair: [random.pick(BEARDS)],
    facialHairProbability: beard ? 100 : 0,
    maskProbability: 0,
  }).toString();

  const ink = darken(accent, 0.9);
  const shirtShape = drawn.match(new RegExp(`d="([^"]+)" fill="#${SHIRT}"`))?.[1] ?? '';
  const person = `${drawn
    .replace(/^[\s\S]*?<g mask="url\(#viewboxMask\)">/, '')
    .replace(/<\/g><\/svg>$/, '')
    .replaceAll(/fill="#(?:000|231F20)"/g, `fill="${ink}"`)
    .replaceAll(/fill="(#[0-9a-f]{6})"/g, (whole, colour) => {
      if (colour === `#${SHIRT}`) return `fill="${shirt}"`;
      return colour === ink ? whole : `fill="${mix(colour, accent, 0.1)}"`;
    })}
    <g clip-path="url(#pc)">
      <path d="M-160 760 120 560 236 610 40 1000H-160Z" fill="${lighten(shirt, 0.16)}"/>
      <path d="M864 760 700 590 560 620 752 1000H864Z" fill="${lighten(shirt, 0.16)}"/>
      <path d="M236 600 52 1000M560 610 742 1000" stroke="${accent}" stroke-width="12"/>
    </g>
    ${wearsHeadset ? headset(accent, ink) : ''}`;

  const area = 'x="-200" y="-60" width="1104" height="1000"';
  const body = `<g transform="translate(140 20)">
    <defs>
      <clipPath id="pc"><path d="${shirtShape}"/></clipPath>
      <filter id="pf" ${area} filterUnits="userSpaceOnUse" color-interpolation-filters="sRGB">
        <feOffset in="SourceAlpha" dx="15" dy="12" result="moved"/>
        <feComposite in="SourceAlpha" in2="moved" operator="out" result="edge"/>
        <feFlood flood-color="${lighten(accent, 0.6)}"/><feComposite in2="edge" operator="in" result="rim"/>
        <feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="rim"/></feMerge>
      </filter>
      <mask id="pm" mask-type="alpha" maskUnits="userSpaceOnUse" ${area}>${person}</mask>
      <linearGradient id="ps" x1="0.25" y1="0.1" x2="0.85" y2="0.55"><stop offset="0.45" stop-color="${ink}" stop-opacity="0"/><stop offset="1" stop-color="${ink}" stop-opacity="0.58"/></linearGradient>
      <linearGradient id="pl" x1="0.1" y1="0" x2="0.65" y2="0.5"><stop offset="0" stop-color="${accent}" stop-opacity="0.42"/><stop offset="0.7" stop-color="${accent}" stop-opacity="0"/></linearGradient>
    </defs>
    <g filter="url(#pf)">${person}</g>
    <g mask="url(#pm)"><rect ${area} fill="url(#pl)"/><rect ${area} fill="url(#ps)"/></g></g>`;
  return { width: 984, height: 900, body };
}
