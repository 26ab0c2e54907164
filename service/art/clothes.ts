import { createRandom } from '../world/random';
import { darken, lighten } from './colors';

const INK = '#0b0b12';

export const TORSO =
  'M262 884C300 960 380 1010 480 1006 590 1002 660 940 690 858 800 880 980 920 1080 1010L1200 1400H-260L-190 1030C-90 940 140 900 262 884Z';

const NECKLINE =
  'M262 884C300 960 380 1010 480 1006 590 1002 660 940 690 858L728 866C698 974 612 1052 480 1056 358 1056 256 994 218 890Z';
const SLEEVES =
  'M-190 1030C-90 940 50 912 150 900L30 1400H-260ZM1080 1010C1000 940 910 908 822 884L930 1400H1200Z';

/** Patterns of jerseys. They begin near the top, since a card's title covers the lower part. */
const PATTERNS = {
  yoke: 'M-260 840H1200V1016L480 1150-260 1016Z',
  sash: 'M20 880H258L640 1400H330Z',
  chevron: 'M-260 880 480 1090 1200 880V976L480 1200-260 976Z',
  half: 'M480 850H1200V1400H480Z',
  hoops: 'M-260 930H1200V990H-260ZM-260 1050H1200V1110H-260ZM-260 1170H1200V1230H-260Z',
  stripes: 'M196 870H300V1400H196ZM660 850H764V1400H660Z',
};

interface Wearer {
  color: string;
  /** The name of the team. Without one, the person wears a hoodie instead of a jersey. */
  team?: string;
  /** Colors a jersey's seams or a hoodie's strings. */
  accent: string;
  shadow: 'left' | 'right';
  /** Makes the ids in this drawing unique. */
  id: string;
}

/** Draws the inside of the collar or hood, which is behind the neck. */
export const behindNeck = ({ color, team }: Wearer) =>
  team
    ? `<path d="M262 884C300 780 660 780 690 858 660 940 590 1002 480 1006 380 1010 300 960 262 884Z" fill="${darken(color, 0.75)}"/>`
    : `<path d="M150 930C150 760 300 730 480 730 660 730 800 760 806 930 700 1010 260 1010 150 930Z" fill="${darken(color, 0.62)}" stroke="${INK}" stroke-width="14"/>`;

const shadowOn = (side: Wearer['shadow']) =>
  `<path d="${side === 'right' ? 'M480 1006C590 1002 660 940 690 858L1080 1010 1200 1400H560Z' : 'M480 1006C380 1010 300 960 262 884L-190 1030-260 1400H400Z'}" fill="${INK}" fill-opacity="0.3"/>`;

/** The pattern is the same for the whole team. */
function jersey({ team, color, accent, shadow, id }: Wearer) {
  const random = createRandom(`jersey ${team}`);
  const pattern = random.pick(Object.values(PATTERNS));
  const tone = random.chance(0.5) ? darken(color, 0.5) : lighten(color, 0.42);
  return `<clipPath id="${id}t"><path d="${TORSO}"/></clipPath>
    <path d="${TORSO}" fill="${color}"/>
    <g clip-path="url(#${id}t)"><path d="${pattern}" fill="${tone}"/></g>
    <path d="${SLEEVES}" fill="${random.chance(0.5) ? tone : lighten(color, 0.2)}"/>
    <path d="M150 900 30 1400M822 884 930 1400" stroke="${lighten(accent, 0.55)}" stroke-width="16"/>
    ${shadowOn(shadow)}
    <path d="${TORSO}" fill="none" stroke="${INK}" stroke-width="14" stroke-linejoin="round"/>
    <path d="${NECKLINE}" fill="${darken(color, 0.6)}" stroke="${INK}" stroke-width="8"/>`;
}

const HOOD =
  'M262 884C300 960 380 1010 480 1006 590 1002 660 940 690 858L806 900C800 1010 640 1120 490 1120 330 1120 160 1030 150 920Z';

function hoodie({ color, accent, shadow }: Wearer) {
  const string = (x: number, end: number) =>
    `<path d="M${x} 1092V${end}" stroke="${INK}" stroke-width="26" stroke-linecap="round"/><path d="M${x} 1092V${end}" stroke="${lighten(accent, 0.75)}" stroke-width="12" stroke-linecap="round"/>`;
  return `<path d="${TORSO}" fill="${color}" stroke="${INK}" stroke-width="14" stroke-linejoin="round"/>
    <path d="M140 960 60 1400M830 950 910 1400" stroke="${darken(color, 0.45)}" stroke-width="12"/>
    <path d="${HOOD}" fill="${lighten(color, 0.16)}" stroke="${INK}" stroke-width="14" stroke-linejoin="round"/>
    ${shadowOn(shadow)}${string(392, 1250)}${string(590, 1222)}`;
}

export const clothes = (wearer: Wearer) => (wearer.team ? jersey(wearer) : hoodie(wearer));
