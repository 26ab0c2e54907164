/*
 * Draws the objects and small images around the cards, from insert art to stickers, badges,
 * signatures and logos. Some functions return bare SVG fragments in a 400 x 400 box, which
 * `inLight` can place at any size, and others return complete drawings. `framed` builds on
 * `onBackground`, which in turn calls `inLight`. Random details are seeded with the name and a
 * prefix of their own, so they repeat for the same name. Ids inside the fragments are fixed, so
 * two different objects in one SVG would clash.
 */
import { createRandom } from '../world/random';
import { darken, lighten, mix } from './colors';
import { iconShapes } from './icons';
import { background, frame, type Look } from './looks';
import { type Person, portraitAt } from './portrait';
import { type Drawing, FACE } from './svg';
import { escapeText, fittingSize, line } from './text';

/**
 * The first match wins, so the order matters: "Card Pack" gets the package and "Wheel Ticket" the
 * poker chip. The word boundary keeps "pinwheel" from counting as a pin.
 */
const ICONS: [RegExp, string][] = [
  [/hammer|forge/i, 'hammer-fill'],
  [/anvil/i, 'barbell-fill'],
  [/blueprint/i, 'blueprint-fill'],
  [/coin/i, 'coins-fill'],
  [/laurel/i, 'plant-fill'],
  [/crest/i, 'shield-star-fill'],
  [/jersey/i, 't-shirt-fill'],
  [/mouse/i, 'mouse-fill'],
  [/pin\b/i, 'push-pin-fill'],
  [/clover/i, 'clover-fill'],
  [/wheel|jackpot/i, 'poker-chip-fill'],
  [/ticket/i, 'ticket-fill'],
  [/pack/i, 'package-fill'],
  [/card/i, 'cards-fill'],
  [/craft/i, 'hammer-fill'],
  [/team/i, 'users-three-fill'],
  [/sticker/i, 'sticker-fill'],
];
/**
 * The choice for names without a match depends on this list, so changing it can give existing
 * names another icon.
 */
const OTHER_ICONS = [
  'trophy-fill',
  'star-fill',
  'medal-fill',
  'crown-fill',
  'sketch-logo-fill',
  'fire-fill',
  'rocket-launch-fill',
];

/** The same name always gets the same icon. */
export const iconFor = (name: string) =>
  ICONS.find(([word]) => word.test(name))?.[1] ?? createRandom(`sign ${name}`).pick(OTHER_ICONS);

/** Draws an icon as a thick piece of metal, 400 x 400. */
export function solidIcon(icon: string, { accent }: Pick<Look, 'accent'>) {
  // A larger offset moves the copy right and down, which gives the metal its thickness.
  const at = (offset: number, color: string) =>
    `<g transform="translate(${40 + offset} ${36 + offset}) scale(1.22)">${iconShapes(icon, color)}</g>`;
  // Drawn from the farthest copy to the nearest, each covering the one before. The amount of
  // darkening falls from 0.68 at offset 15 to 0.42 at offset 3.
  const edge = [15, 12, 9, 6, 3].map((offset) => at(offset, darken(accent, 0.35 + offset / 45))).join('');
  // The gradient uses the icon's coordinates instead of each shape's own box, so an icon of
  // several shapes gets one continuous shine.
  return `<defs><linearGradient id="solid" gradientUnits="userSpaceOnUse" x1="20" y1="10" x2="230" y2="250"><stop offset="0" stop-color="#fff"/><stop offset="0.4" stop-color="${lighten(accent, 0.35)}"/><stop offset="1" stop-color="${darken(accent, 0.15)}"/></linearGradient></defs>
    ${edge}${at(0, 'url(#solid)')}`;
}

/**
 * Each outline is a closed path, because `weapon` uses it as shadow, clip area and contour.
 */
const WEAPONS = {
  rifle:
    'M8 168H66L80 156H104L112 140H168L176 156H262V146H316V158H390V170H316V184H258L252 196H222L236 258H200L184 196H156L142 236H110L118 192H66L16 214Z',
  sniper:
    'M6 176H70L86 162H132V148H112V126H232V148H210V162H300V168H394V178H300V190H236L230 204H176L160 246H126L136 200H72L14 216Z',
  pistol: 'M88 118H312L320 130V172H214L204 198H166L146 288H76L100 186 84 164V128Z',
  knife:
    'M20 190H128L138 170H156L160 182C250 176 330 184 390 216 320 228 240 228 160 220L156 232H138L128 212H20Z',
};

/** Draws an in-game weapon with a paint pattern, 400 x 400. */
export function weapon(name: string) {
  const random = createRandom(`weapon ${name}`);
  // The order settles mixed names: "Long Knife" is a knife. A name without a known word gets the
  // rifle.
  const shape = /pistol/i.test(name)
    ? WEAPONS.pistol
    : /knife/i.test(name)
      ? WEAPONS.knife
      : /long|sniper/i.test(name)
        ? WEAPONS.sniper
        : WEAPONS.rifle;
  const [first, second] = random.some(['#19c9a3', '#2f7bff', '#ff7a2f', '#ff4d8d', '#a04dff', '#ffc233'], 2);
  // The shards may start or reach outside the weapon, as the clip path cuts them off. Each one
  // takes its random values in a fixed sequence, which keeps the pattern stable for a name.
  const shards = Array.from({ length: 16 }, () => {
    const x = random.whole(0, 400);
    const y = random.whole(100, 300);
    return `<path d="M${x} ${y}l${random.whole(20, 80)} ${random.whole(-50, 20)}l${random.whole(-30, 20)} ${random.whole(30, 70)}Z" fill="${random.pick([first ?? '', second ?? '', '#ffffff'])}" fill-opacity="0.5"/>`;
  }).join('');
  // The contour is drawn after the clipped paint, so it covers the cut edge. The shadow is inside
  // the rotated group and turns with the weapon.
  return `<defs><clipPath id="gun"><path d="${shape}"/></clipPath><linearGradient id="paint" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${first}"/><stop offset="1" stop-color="${second}"/></linearGradient></defs>
    <g transform="translate(0 4) rotate(-14 200 190)"><path d="${shape}" transform="translate(7 10)" fill="#050509" fill-opacity="0.6"/>
    <g clip-path="url(#gun)"><rect width="400" height="400" fill="url(#paint)"/>${shards}<path d="M0 100H400V172H0Z" fill="#fff" fill-opacity="0.22"/><path d="M0 198H400V300H0Z" fill="#050509" fill-opacity="0.35"/></g>
    <path d="${shape}" fill="none" stroke="#0a0a10" stroke-width="5" stroke-linejoin="round"/></g>`;
}

/**
 * In the mask white keeps and black hides. The person is fully visible up to about 302 units from
 * the gradient's center and gone at 420.
 */
export const cutOut = (person: Person): Drawing => ({
  width: 700,
  height: 700,
  body: `<defs><radialGradient id="away" cx="0.5" cy="0.36" r="0.6"><stop offset="0.72" stop-color="#fff"/><stop offset="1" stop-color="#000"/></radialGradient>
        <mask id="fade"><rect width="700" height="700" fill="url(#away)"/></mask></defs>
      <g mask="url(#fade)">${portraitAt(person, '#a9b4d0', 350, 300, 400)}</g>`,
});

/** A person without a background, for cards that show the left part of the image in a circle. */
export const inCircle = (person: Person): Drawing => ({
  width: 700,
  height: 700,
  body: portraitAt(person, '#a9b4d0', 242, 300, 360),
});

/**
 * A person without a background, in the size of an old card. `isHigh` moves the person up, for designs with large words
 * across the chest.
 */
export const standing = (person: Person, { accent }: Look, isHigh = false): Drawing => ({
  width: 402,
  height: 670,
  body: `<defs><linearGradient id="away" x1="0" y1="0" x2="0" y2="1"><stop offset="${isHigh ? 0.5 : 0.66}" stop-color="#fff"/><stop offset="${isHigh ? 0.68 : 0.88}" stop-color="#000"/></linearGradient>
        <mask id="fade"><rect x="8" width="386" height="670" fill="url(#away)"/></mask></defs>
      <g mask="url(#fade)">${portraitAt(person, accent, 201, isHigh ? 225 : 262, isHigh ? 250 : 290)}</g>`,
});

export const avatar = (person: Person, look: Look): Drawing => ({
  width: 300,
  height: 300,
  body: `${background(look, 300, 300)}${portraitAt(person, look.accent, 150, 150, 200)}`,
});

interface StickerDesign {
  title: string;
  look: Look;
  /**
   * Drawn inside the cut shape and below the logo, if both are given.
   */
  person?: Person;
  /** A team's logo, 100 x 100. */
  logo?: string;
}

/**
 * The logo decides the shape as well as the content: with one the sticker has six corners, without
 * one it is round.
 */
export function sticker({ title, look, person, logo }: StickerDesign): Drawing {
  const { accent } = look;
  const name = title.toUpperCase();
  const size = fittingSize(name, 270, 44);
  // The circle is a single arc that ends 0.1 beside its start. With equal ends, SVG would draw no
  // arc at all.
  const shape = logo ? 'M200 18L352 98V270L200 358 48 270V98Z' : 'M200 20a166 166 0 1 0 0.1 0Z';
  // Joined to the shape's path below, so shadow and white border run around both as one sticker.
  // The ribbon is painted again later, outside the clip, because its ends stick out.
  const ribbon = 'M24 262H376L356 304 376 346H24L44 304Z';
  // The name's baseline is 0.36 of its size below y 304, the middle of the ribbon, which centers
  // capital letters at any size.
  const body = `<defs><clipPath id="cut"><path d="${shape}"/></clipPath>
      <linearGradient id="band" x1="0" y1="0" x2="1" y2="0.4"><stop offset="0" stop-color="${lighten(accent, 0.25)}"/><stop offset="1" stop-color="${darken(accent, 0.3)}"/></linearGradient></defs>
    <path d="${shape}${ribbon}" fill="#050509" fill-opacity="0.5" stroke="#050509" stroke-opacity="0.5" stroke-width="22" stroke-linejoin="round" transform="translate(4 9)"/>
    <path d="${shape}${ribbon}" fill="#fff" stroke="#fff" stroke-width="24" stroke-linejoin="round"/>
    <g clip-path="url(#cut)">${background(look, 400, 400)}
      ${person ? portraitAt(person, accent, 200, 158, 196) : ''}
      ${logo ? `<g transform="translate(105 50) scale(1.9)">${logo}</g>` : ''}
    </g>
    <path d="${ribbon}" fill="url(#band)"/>
    <path d="M60 20L150 20 60 240Z" fill="#fff" fill-opacity="0.16" clip-path="url(#cut)"/>
    ${line(name, { x: 200, y: 304 + size * 0.36, size, anchor: 'middle' })}`;
  return { width: 400, height: 400, body };
}

export function badge(rank: number, iconName?: string): Drawing {
  // Colors repeat after eight ranks, so rank 8 looks like rank 0. A negative rank finds no entry
  // and takes the fallback.
  const metal =
    ['#5b6178', '#b06b3a', '#b2b6be', '#f1b640', '#2fd0c0', '#4f8cff', '#b44dff', '#ff4d7d'][rank % 8] ??
    '#b2b6be';
  // One chevron per rank up to three, 17 units apart: rank 2 has two, rank 5 has three.
  const chevrons = Array.from(
    { length: Math.min(rank, 3) },
    (_, index) =>
      `<path d="M66 ${150 + index * 17}L100 ${168 + index * 17} 134 ${150 + index * 17}" fill="none" stroke="${lighten(metal, 0.5)}" stroke-width="9"/>`,
  ).join('');
  // A given icon wins, even for rank 0.
  const icon = iconName ?? (rank === 0 ? 'minus-bold' : 'star-fill');
  return {
    width: 200,
    height: 220,
    body: `<defs><linearGradient id="m" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${lighten(metal, 0.6)}"/><stop offset="0.5" stop-color="${metal}"/><stop offset="1" stop-color="${darken(metal, 0.5)}"/></linearGradient></defs>
      <path d="M100 6L186 44V138L100 214 14 138V44Z" fill="url(#m)"/><path d="M100 24L170 55V131L100 193 30 131V55Z" fill="${mix(metal, '#0a0a10', 0.82)}"/>
      <path d="M100 24L170 55 40 150 30 131V55Z" fill="#fff" fill-opacity="0.07"/>
      <g transform="translate(58 54) scale(0.33)">${iconShapes(icon, 'url(#m)')}</g>${chevrons}`,
  };
}

/** Draws a signature at the height of the person's chest, in an image as large as an old card. */
export function signature(name: string): Drawing {
  // The strokes depend on the name alone, so a signature looks the same each time.
  const random = createRandom(`signature ${name}`);
  let path = 'M40 130';
  // Follows the pen's horizontal position, because the path itself uses relative curves and the
  // final underline needs an absolute start.
  let x = 40;
  // Nine letters keep it inside the image: at most 40 + 9 x 34 x 1.3 = 437.8, plus 120 for the
  // tail, which is about x 369 after scaling and moving.
  for (const letter of name.slice(0, 9)) {
    // Capitals and letters with a high stem get tall loops, the others low ones.
    const tall = /[A-Zbdfhklt]/.test(letter) ? random.whole(60, 95) : random.whole(18, 38);
    const step = random.whole(20, 34);
    // The two curves move the pen by 0.7 and 0.6 of a step, hence the 1.3 below. Their vertical
    // parts, -0.2 and 0.2 of the height, cancel out, so each letter ends on the baseline.
    path += `c${step * 0.2} ${-tall * 1.1} ${step} ${-tall * 1.2} ${step * 0.7} ${-tall * 0.2}s${-step * 0.5} ${tall * 0.6} ${step * 0.6} ${tall * 0.2}`;
    x += step * 1.3;
  }
  // A tail leaves the last letter, then the pen lifts and underlines the name from right to left.
  path += `c40 -20 90 -30 120 -24M${x + 40} 152C${x - 60} 146 90 160 50 176`;
  return {
    width: 402,
    height: 670,
    body: `<path transform="translate(90 372) scale(0.5)" d="${path}" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`,
  };
}

export function textLogo(text: string, { accent }: Look): Drawing {
  const word = text.toUpperCase();
  // At the largest size, 64, the baseline is at about 73 and the underline at about 91, still
  // within the height of 100.
  const size = fittingSize(word, 280, 64);
  return {
    width: 300,
    height: 100,
    body: `<text x="150" y="${50 + size * 0.36}" text-anchor="middle" ${FACE.title} font-size="${size.toFixed(1)}" fill="#fff">${escapeText(word)}</text><path d="M110 ${62 + size * 0.45}H190" stroke="${accent}" stroke-width="5"/>`,
  };
}

/** Places an object (`art`, 400 x 400) with a glow. `x` and `y` are the center. */
export function inLight(art: string, { accent, second }: Look, x: number, y: number, size: number) {
  // Transforms apply from right to left: the object's center moves to the origin, then it is
  // scaled, turned and placed. Offsets are shares of `size`, and with size 200 and scale 1 the
  // object shrinks to half.
  const at = (right: number, down: number, scale: number, angle = 0) =>
    `translate(${x + right * size} ${y + down * size}) rotate(${angle}) scale(${(scale * size) / 400}) translate(-200 -200)`;
  // A huge, faint, tilted copy lies behind the glow, and the object itself on top. The art is
  // inserted twice, so its ids repeat with the same content.
  return `<radialGradient id="halo"><stop offset="0" stop-color="${lighten(accent, 0.6)}" stop-opacity="0.75"/><stop offset="0.45" stop-color="${lighten(second, 0.1)}" stop-opacity="0.4"/><stop offset="1" stop-color="${second}" stop-opacity="0"/></radialGradient>
    <g opacity="0.24" style="mix-blend-mode:screen" transform="${at(0.14, 0.28, 2.45, -12)}">${art}</g>
    <circle cx="${x}" cy="${y}" r="${size * 0.61}" fill="url(#halo)"/>
    <g transform="${at(0, 0, 1)}">${art}</g>`;
}

export function onBackground(
  look: Look,
  width: number,
  height: number,
  art: string,
  hasName = false,
): Drawing {
  // With a name the object moves up a little, from 50 to 46 percent of the height, to leave space
  // below.
  const y = height * (hasName ? 0.46 : 0.5);
  return {
    width,
    height,
    body: `<clipPath id="edge"><rect x="5" y="5" width="${width - 10}" height="${height - 10}" rx="21"/></clipPath>
      <g clip-path="url(#edge)">${background(look, width, height)}${inLight(art, look, width / 2, y, width * 0.82)}</g>`,
  };
}

export function framed(look: Look, width: number, height: number, art: string): Drawing {
  // The frame is appended after the background's clipped group, so it lies on top and isn't cut by
  // that clip.
  const drawing = onBackground(look, width, height, art);
  return { ...drawing, body: drawing.body + frame(look, width, height) };
}
