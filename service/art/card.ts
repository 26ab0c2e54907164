import { lighten } from './colours';
import { cardShape, foil, frame, frameInside, ground, type Look, lookOf } from './looks';
import { iconAt } from './marks';
import { figure, type Person } from './portrait';
import type { Drawing } from './svg';
import { fittingSize, line } from './text';
import { inLight, signature } from './things';

export interface CardDesign {
  tier: string;
  /** The treatment's face design: it arranges the card, clear of what the app writes on it. */
  variation?: string;
  /** For tiers without a look of their own. */
  accentColor?: string;
  season: string;
  /** The large word: a handle, a team, the name of a thing. */
  title: string;
  /** Small beneath it. */
  subtitle?: string;
  /** Whoever the portrait shows; without one the `art` stands there. */
  person?: Person;
  /** A drawing for the middle of the card, on a 400 x 400 plane. */
  art?: string;
  /** The team's mark for the upper left corner, on a 100 x 100 plane. */
  mark?: string;
  role?: string;
  /** The team's colour, where nobody stands for it. */
  colour?: string;
  /** A thing that lies before the portrait, on a 400 x 400 plane. */
  attached?: string;
  /** Batch and number of one copy, and its level from 1 to 5 where it can rise. */
  mint?: string;
  level?: number;
  /** The name under which this copy was signed. */
  signedBy?: string;
  /** Height to width. */
  ratio: number;
  /** For lists, where a card is as wide as a thumb: only what can be read there, and that large. */
  isSmall?: boolean;
}

interface Layout {
  /** Where the names stand: at the foot, or along the left edge. */
  names: 'left' | 'middle' | 'side';
  /** Room under the names for what the app writes there: mint, rating, score. */
  foot: number;
  behind?: 'role' | 'ring' | 'split' | 'film' | 'words';
  /** How far the portrait stands to the right, clear of what the app writes on the left. */
  shift?: number;
  /** The app writes in the upper right corner. */
  hasBusyCorner?: boolean;
}

/** Old cards have mint and rating written on their lower edge; the newer ones are finished as they are. */
const OLD: Layout = { names: 'left', foot: 122 };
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

/** The tier's own word: "Legendary" of "Tier 3 Legendary". */
const tierWord = (tier: string) => tier.replace(/^Tier \d /, '');

/** What stands between the ground and the portrait. */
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
          colour: bright,
          anchor: 'middle',
          opacity: row % 2 ? 0.34 : 0.2,
        }),
      ).join('');
    }
    default:
      return '';
  }
}

/**
 * The portrait, its head a little above the middle. On a frame of metal it is larger, and its hair stands out over
 * the upper edge. Or the thing that the card shows.
 */
function subject(
  { person, art, attached }: CardDesign,
  { shift = 0, foot }: Layout,
  look: Look,
  height: number,
) {
  if (!person) return art ? inLight(art, look, WIDTH / 2, height * 0.4, 352) : '';
  // What lies before someone must leave the face free.
  const isHigh = attached !== undefined || foot > 150;
  const isLarge = look.frame >= 3;
  const head = (isLarge ? 300 : 264) * (isHigh ? 0.9 : 1);
  const middle = isLarge ? head / 2 + 38 : height * 0.385 * (isHigh ? 0.9 : 1);
  return figure(person, look.accent, WIDTH / 2 + shift, middle, head);
}

/** The large word behind everything, upright at the right edge. */
function ghostWord(title: string, { accent }: Look, height: number) {
  const size = fittingSize(title, height * 0.86, 180);
  const word = line(title, { x: 0, y: 0, size, colour: lighten(accent, 0.2), opacity: 0.17 });
  return `<g transform="translate(${WIDTH - 30} ${height * 0.92}) rotate(-90)">${word}</g>`;
}

/** The name; on a large card between its tier and a line about it. */
function names(design: CardDesign, title: string, layout: Layout, { accent }: Look, height: number) {
  const { isSmall } = design;
  const isSide = layout.names === 'side';
  const isMiddle = layout.names === 'middle';
  const size = fittingSize(title, isSide ? height * 0.62 : WIDTH - 76, isSmall ? 50 : 46);
  const bottom = height - layout.foot;
  const name = { size, colour: 'url(#type)', anchor: isMiddle ? 'middle' : 'start' } as const;
  if (isSmall && !isSide) return line(title, { ...name, x: isMiddle ? WIDTH / 2 : 36, y: bottom });

  const tier = tierWord(design.tier).toUpperCase();
  const subtitle = (design.subtitle ?? '').toUpperCase();
  const small = { size: 12.5, face: 'black', spacing: 1.2, colour: lighten(accent, 0.35) } as const;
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
      ${line(subtitle, { ...small, ...place, y: bottom, colour: grey })}`;
  }
  return `<rect x="40" y="${top - 7}" width="28" height="5" fill="${accent}"/>${line(tier, { ...small, x: 76, y: top })}
    ${line(title, { ...name, x: 38, y: base })}${line(subtitle, { ...small, x: 40, y: bottom, colour: grey })}`;
}

/** What tells one copy from the others: its mint, the notches of its level, and a signature. */
function copy({ mint, level, signedBy, isSmall }: CardDesign, { accent }: Look, height: number) {
  if (!mint) return '';
  const scale = isSmall ? 1.5 : 1;
  const base = height - 56;
  const notches = Array.from({ length: level ? 5 : 0 }, (_, index) => {
    const x = WIDTH - 42 - (5 - index) * 13 * scale;
    const isReached = index < (level ?? 0);
    return `<path d="M${x + 5 * scale} ${base - 12 * scale}h${7 * scale}l${-5 * scale} ${12 * scale}h${-7 * scale}Z" fill="${isReached ? lighten(accent, 0.4) : '#ffffff'}" fill-opacity="${isReached ? 1 : 0.18}"/>`;
  }).join('');
  const hand = signedBy ? `<g transform="translate(0 ${height - 636})">${signature(signedBy).body}</g>` : '';
  return line(mint, { x: 40, y: base, size: isSmall ? 27 : 17, face: 'number' }) + notches + hand;
}

/** The upper corners: team and season. A tile's left one is the app's. */
function corners(
  { mark = '', season, isSmall }: CardDesign,
  { hasBusyCorner }: Layout,
  { accent }: Look,
): string {
  if (isSmall)
    return hasBusyCorner ? '' : `<g transform="translate(${WIDTH - 112} 34) scale(0.76)">${mark}</g>`;
  const year = Number.isNaN(Number(season)) ? '2017' : season;
  const place = { x: WIDTH - 42, y: 58, anchor: 'end' } as const;
  return `<g transform="translate(36 36) scale(0.5)">${mark}</g>
    ${hasBusyCorner ? '' : line(year, { ...place, size: 13, colour: lighten(accent, 0.5), face: 'black', spacing: 1 })}`;
}

/** A card's layers: `back` can shimmer, `front` lies over it. */
function layersOf(design: CardDesign) {
  const tierLook = lookOf(design.tier, design.accentColor);
  // The team's light falls from the right.
  const look = { ...tierLook, second: design.person?.team?.colour ?? design.colour ?? tierLook.second };
  const isNew = Number(design.season) >= 2020;
  const known = LAYOUTS[design.variation ?? ''] ?? (isNew ? NEW : OLD);
  // A newer card has its mint in the picture, whatever its design; a template has none.
  const layout = isNew ? { ...known, foot: design.mint ? NEW.foot : 54 } : known;
  const height = Math.round(WIDTH * design.ratio);
  const title = design.title.toUpperCase();
  const shade = height - layout.foot - 138;
  const isMetal = look.frame >= 3;
  const back = `<defs><clipPath id="card"><path d="${cardShape(WIDTH, height)}"/></clipPath></defs>
    <g clip-path="url(#card)">
      ${ground(look, WIDTH, height)}${backdrop(layout, design, look, height)}
      ${layout.behind === 'words' ? '' : ghostWord(title, look, height)}
    </g>
    ${frame(look, WIDTH, height)}${isMetal ? foil(cardShape(WIDTH, height)) : ''}`;
  const front = `<defs>
      <clipPath id="inside"><path d="${frameInside(look, WIDTH, height, isMetal)}"/></clipPath>
      <linearGradient id="foot" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#06060a" stop-opacity="0"/><stop offset="0.45" stop-color="#06060a" stop-opacity="0.78"/><stop offset="0.8" stop-color="#06060a" stop-opacity="0.97"/></linearGradient>
      <linearGradient id="type" x1="0" y1="0" x2="0.3" y2="1"><stop offset="0.1" stop-color="#fff"/><stop offset="1" stop-color="${lighten(look.accent, 0.45)}"/></linearGradient>
    </defs>
    <g clip-path="url(#inside)">
      ${subject(design, layout, look, height)}
      <rect y="${shade}" width="${WIDTH}" height="${height - shade}" fill="url(#foot)"/>
      ${design.attached ? `<g transform="translate(52 ${height - layout.foot - (design.isSmall ? 244 : 262)}) scale(0.74)">${design.attached}</g>` : ''}
    </g>
    ${corners(design, layout, look)}
    ${names(design, title, layout, look, height)}${copy(design, look, height)}`;
  return { back, front, height };
}

/** A finished card; `mint` and `level` only where one copy is meant. */
export function drawCard(design: CardDesign): Drawing {
  const { back, front, height } = layersOf(design);
  return { width: WIDTH, height, body: back + front };
}

/** Where a card shimmers, in white on nothing: its ground and frame, without whoever stands before them. */
export function drawFoil(design: CardDesign): Drawing {
  const { front, height } = layersOf(design);
  const shape = cardShape(WIDTH, height);
  const body = `<filter id="dark"><feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 1 0"/></filter>
    <mask id="free"><path d="${shape}" fill="#fff"/><g filter="url(#dark)">${front}</g></mask>
    <path d="${shape}" fill="#fff" mask="url(#free)"/>`;
  return { width: WIDTH, height, body };
}
