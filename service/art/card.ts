import { lighten } from './colors';
import { iconAt } from './icons';
import { background, cardShape, foil, frame, frameInside, type Look, lookOf } from './looks';
import { type Person, portraitAt } from './portrait';
import type { Drawing } from './svg';
import { fittingSize, line } from './text';
import { inLight, signature } from './things';

export interface CardDesign {
  tier: string;
  /** Name of the card's layout, which leaves room for what the app writes on the card. */
  variation?: string;
  /** The main color, for tiers that have no look in `looks.ts`. */
  accentColor?: string;
  season: string;
  title: string;
  subtitle?: string;
  /** Without a person, the card shows `art`. */
  person?: Person;
  /** A drawing for the middle of the card, 400 x 400. */
  art?: string;
  /** The team's logo for an upper corner, 100 x 100. */
  logo?: string;
  role?: string;
  /** The team's color, for cards without a person. */
  color?: string;
  /** An object in front of the person, 400 x 400. */
  attached?: string;
  /** The mint number of a copy, such as 'A12'. Without it, the card is a template. */
  mint?: string;
  /** The copy's level from 1 to 5. Undefined if the card can't level up. */
  level?: number;
  signedBy?: string;
  /** The height divided by the width. */
  ratio: number;
  /** For small images, as in lists: leaves out small texts, and enlarges the others. */
  isSmall?: boolean;
}

interface Layout {
  /** Where the name is: at the bottom (left-aligned or centered), or vertical along the left edge. */
  names: 'left' | 'middle' | 'side';
  /** The space at the bottom, for example for the mint number and the rating. */
  foot: number;
  behind?: 'role' | 'ring' | 'split' | 'film' | 'words';
  /** How far the person is moved to the right, to make room for texts on the left. */
  shift?: number;
  /** Whether the app writes something in the card's upper right corner. */
  hasBusyCorner?: boolean;
}

/** The default for cards from before 2020. The app writes the mint number and rating at the bottom of their images. */
const OLD: Layout = { names: 'left', foot: 122 };
/** The default for cards since 2020, whose images include the mint number. */
const NEW: Layout = { names: 'left', foot: 88 };
const LAYOUTS: Record<string, Layout> = {
  tour: NEW,
  full: { names: 'side', foot: 88, shift: 34 },
  base_2019: { names: 'left', foot: 76 },
  insert2019: { names: 'left', foot: 76 },
  currency_2019: { names: 'left', foot: 76 },
  full_2019: { names: 'middle', foot: 70 },
  full_2019_both: { names: 'middle', foot: 70, behind: 'split' },
  full_2019_role: { names: 'middle', foot: 70, behind: 'role' },
  full_minimal: { names: 'left', foot: 96, behind: 'words' },
  relic_2019: { ...OLD, behind: 'split' },
  csgo_clip: { ...OLD, behind: 'film' },
  blast_istanbul_2018_player_card: { names: 'left', foot: 178, behind: 'ring', hasBusyCorner: true },
  faceit_major_2018_player_card: { names: 'middle', foot: 70, behind: 'ring', shift: 40 },
  faceit_major_2018_team_card: { names: 'middle', foot: 70, behind: 'ring' },
  streamer_full: { names: 'left', foot: 70 },
  tier2_streamer: { names: 'middle', foot: 70, behind: 'ring' },
  tier3_streamer: { names: 'side', foot: 70, shift: 34 },
  artwork_streamer: { names: 'left', foot: 70, behind: 'words' },
  streamer_clips: { names: 'left', foot: 92, behind: 'film' },
  streamer_millions: { names: 'middle', foot: 92, behind: 'split' },
  streamer_mintBottomMiddle: { names: 'left', foot: 92 },
  streamer_mintBottomRight: { names: 'left', foot: 92 },
};

const ROLE_ICONS: Record<string, string> = {
  Rifler: 'crosshair-simple-bold',
  Sniper: 'crosshair-fill',
  Support: 'shield-plus-fill',
  Entry: 'lightning-fill',
};

const WIDTH = 402;

const tierWord = (tier: string) => tier.replace(/^Tier \d /, '');

function backdrop(
  { behind, shift = 0 }: Layout,
  design: CardDesign,
  { accent, second }: Look,
  height: number,
) {
  const x = WIDTH / 2 + shift;
  const y = height * 0.385;
  const bright = lighten(accent, 0.35);
  switch (behind) {
    case 'role':
      return `<g opacity="0.5">${iconAt(ROLE_ICONS[design.role ?? ''] ?? 'shuffle-angular-bold', x, y, 390, accent)}</g>`;
    case 'ring': {
      const radius = 158 - shift * 0.8;
      return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${accent}" fill-opacity="0.28" stroke="${bright}" stroke-width="7"/>
        <circle cx="${x}" cy="${y}" r="${radius + 16}" fill="none" stroke="${bright}" stroke-width="2" stroke-dasharray="3 9"/>`;
    }
    case 'split':
      return `<path d="M${WIDTH} 0V${height}H${WIDTH * 0.16}L${WIDTH * 0.72} 0Z" fill="${second}" fill-opacity="0.55"/>
        <path d="M${WIDTH * 0.72} 0L${WIDTH * 0.16} ${height}" stroke="${bright}" stroke-width="5"/>`;
    case 'film': {
      const holes: string[] = [];
      for (let top = 34; top < height - 40; top += 34)
        holes.push(`M32 ${top}h16v18h-16ZM${WIDTH - 48} ${top}h16v18h-16Z`);
      return `<path d="M24 0H56V${height}H24ZM${WIDTH - 56} 0H${WIDTH - 24}V${height}H${WIDTH - 56}Z" fill="#06060a" fill-opacity="0.72"/>
        <path d="${holes.join('')}" fill="${bright}" fill-opacity="0.75"/>`;
    }
    case 'words': {
      const title = design.title.toUpperCase();
      const size = fittingSize(title, WIDTH - 60, 130);
      return Array.from({ length: Math.ceil((height - 60) / (size * 0.86)) }, (_, row) =>
        line(title, {
          x,
          y: 40 + size * (0.72 + row * 0.86),
          size,
          color: bright,
          anchor: 'middle',
          opacity: row % 2 ? 0.34 : 0.2,
        }),
      ).join('');
    }
    default:
      return '';
  }
}

function drawSubject(
  { person, art, attached }: CardDesign,
  { shift = 0, foot }: Layout,
  look: Look,
  height: number,
) {
  if (!person) return art ? inLight(art, look, WIDTH / 2, height * 0.4, 352) : '';
  // Move the person up if an object or a large area for texts covers their lower part.
  const isHigh = attached !== undefined || foot > 150;
  const isLarge = look.frame >= 3;
  const head = (isLarge ? 300 : 264) * (isHigh ? 0.9 : 1);
  const middle = isLarge ? head / 2 + 38 : height * 0.385 * (isHigh ? 0.9 : 1);
  return portraitAt(person, look.accent, WIDTH / 2 + shift, middle, head);
}

function drawFaintTitle(title: string, { accent }: Look, height: number) {
  const size = fittingSize(title, height * 0.86, 180);
  const word = line(title, { x: 0, y: 0, size, color: lighten(accent, 0.2), opacity: 0.17 });
  return `<g transform="translate(${WIDTH - 30} ${height * 0.92}) rotate(-90)">${word}</g>`;
}

function drawTitle(design: CardDesign, title: string, layout: Layout, { accent }: Look, height: number) {
  const { isSmall } = design;
  const isSide = layout.names === 'side';
  const isMiddle = layout.names === 'middle';
  const size = fittingSize(title, isSide ? height * 0.62 : WIDTH - 76, isSmall ? 50 : 46);
  const bottom = height - layout.foot;
  const name = { size, color: 'url(#type)', anchor: isMiddle ? 'middle' : 'start' } as const;
  if (isSmall && !isSide) return line(title, { ...name, x: isMiddle ? WIDTH / 2 : 36, y: bottom });

  const tier = tierWord(design.tier).toUpperCase();
  const subtitle = (design.subtitle ?? '').toUpperCase();
  const small = { size: 12.5, face: 'black', spacing: 1.2, color: lighten(accent, 0.35) } as const;
  const grey = '#c3c6d4';
  if (isSide) {
    const note = isSmall ? '' : line(`${tier}  ${subtitle}`, { ...small, x: 3, y: 22 });
    return `<g transform="translate(${40 + size * 0.72} ${bottom}) rotate(-90)">${line(title, { ...name, x: 0, y: 0 })}${note}</g>`;
  }
  const base = subtitle ? bottom - 21 : bottom;
  const top = base - size * 0.72 - 12;
  if (isMiddle) {
    const place = { x: WIDTH / 2, anchor: 'middle' } as const;
    return `${line(tier, { ...small, ...place, y: top })}${line(title, { ...name, ...place, y: base })}
      ${line(subtitle, { ...small, ...place, y: bottom, color: grey })}`;
  }
  return `<rect x="40" y="${top - 7}" width="28" height="5" fill="${accent}"/>${line(tier, { ...small, x: 76, y: top })}
    ${line(title, { ...name, x: 38, y: base })}${line(subtitle, { ...small, x: 40, y: bottom, color: grey })}`;
}

function drawCopyDetails({ mint, level, signedBy, isSmall }: CardDesign, { accent }: Look, height: number) {
  if (!mint) return '';
  const scale = isSmall ? 1.5 : 1;
  const base = height - 56;
  const notches = Array.from({ length: level ? 5 : 0 }, (_, index) => {
    const x = WIDTH - 42 - (5 - index) * 13 * scale;
    const isReached = index < (level ?? 0);
    return `<path d="M${x + 5 * scale} ${base - 12 * scale}h${7 * scale}l${-5 * scale} ${12 * scale}h${-7 * scale}Z" fill="${isReached ? lighten(accent, 0.4) : '#ffffff'}" fill-opacity="${isReached ? 1 : 0.18}"/>`;
  }).join('');
  const signedName = signedBy
    ? `<g transform="translate(0 ${height - 636})">${signature(signedBy).body}</g>`
    : '';
  return line(mint, { x: 40, y: base, size: isSmall ? 27 : 17, face: 'number' }) + notches + signedName;
}

/** Small cards leave the upper left corner free for the app. */
function drawCorners(
  { logo = '', season, isSmall }: CardDesign,
  { hasBusyCorner }: Layout,
  { accent }: Look,
): string {
  if (isSmall)
    return hasBusyCorner ? '' : `<g transform="translate(${WIDTH - 112} 34) scale(0.76)">${logo}</g>`;
  const year = Number.isNaN(Number(season)) ? '2017' : season;
  const place = { x: WIDTH - 42, y: 58, anchor: 'end' } as const;
  return `<g transform="translate(36 36) scale(0.5)">${logo}</g>
    ${hasBusyCorner ? '' : line(year, { ...place, size: 13, color: lighten(accent, 0.5), face: 'black', spacing: 1 })}`;
}

/** Only the returned `back` has the foil effect. `front` covers a part of it. */
function drawLayers(design: CardDesign) {
  const tierLook = lookOf(design.tier, design.accentColor);
  // If there is a team, the light from the right has its color.
  const look = { ...tierLook, second: design.person?.team?.color ?? design.color ?? tierLook.second };
  const isNew = Number(design.season) >= 2020;
  const designLayout = LAYOUTS[design.variation ?? ''] ?? (isNew ? NEW : OLD);
  // The images of newer cards include the mint number, so leave space for it. Card templates have no mint number.
  const layout = isNew ? { ...designLayout, foot: design.mint ? NEW.foot : 54 } : designLayout;
  const height = Math.round(WIDTH * design.ratio);
  const title = design.title.toUpperCase();
  const shade = height - layout.foot - 138;
  const isMetal = look.frame >= 3;
  const back = `<defs><clipPath id="card"><path d="${cardShape(WIDTH, height)}"/></clipPath></defs>
    <g clip-path="url(#card)">
      ${background(look, WIDTH, height)}${backdrop(layout, design, look, height)}
      ${layout.behind === 'words' ? '' : drawFaintTitle(title, look, height)}
    </g>
    ${frame(look, WIDTH, height)}${isMetal ? foil(cardShape(WIDTH, height)) : ''}`;
  const front = `<defs>
      <clipPath id="inside"><path d="${frameInside(look, WIDTH, height, isMetal)}"/></clipPath>
      <linearGradient id="foot" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#06060a" stop-opacity="0"/><stop offset="0.45" stop-color="#06060a" stop-opacity="0.78"/><stop offset="0.8" stop-color="#06060a" stop-opacity="0.97"/></linearGradient>
      <linearGradient id="type" x1="0" y1="0" x2="0.3" y2="1"><stop offset="0.1" stop-color="#fff"/><stop offset="1" stop-color="${lighten(look.accent, 0.45)}"/></linearGradient>
    </defs>
    <g clip-path="url(#inside)">
      ${drawSubject(design, layout, look, height)}
      <rect y="${shade}" width="${WIDTH}" height="${height - shade}" fill="url(#foot)"/>
      ${design.attached ? `<g transform="translate(52 ${height - layout.foot - (design.isSmall ? 244 : 262)}) scale(0.74)">${design.attached}</g>` : ''}
    </g>
    ${drawCorners(design, layout, look)}
    ${drawTitle(design, title, layout, look, height)}${drawCopyDetails(design, look, height)}`;
  return { back, front, height };
}

export function drawCard(design: CardDesign): Drawing {
  const { back, front, height } = drawLayers(design);
  return { width: WIDTH, height, body: back + front };
}

/** Draws the mask for a card's foil effect: white where the background or frame is visible, otherwise transparent. */
export function drawFoil(design: CardDesign): Drawing {
  const { front, height } = drawLayers(design);
  const shape = cardShape(WIDTH, height);
  const body = `<filter id="dark"><feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 1 0"/></filter>
    <mask id="free"><path d="${shape}" fill="#fff"/><g filter="url(#dark)">${front}</g></mask>
    <path d="${shape}" fill="#fff" mask="url(#free)"/>`;
  return { width: WIDTH, height, body };
}
