import { lighten } from './colours';
import { frame, ground, type Look, lookOf } from './looks';
import { iconAt } from './marks';
import { portrait } from './portrait';
import { type Drawing, layer } from './svg';
import { fittingSize, line } from './text';
import { signature } from './things';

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
  portraitSeed?: string;
  /** A drawing for the middle of the card, on a 400 x 400 plane. */
  art?: string;
  /** The team's mark for the upper left corner, on a 100 x 100 plane. */
  mark?: string;
  role?: string;
  /** A thing that lies before the portrait, on a 400 x 400 plane. */
  attached?: string;
  /** Batch and number of one copy, and its level from 1 to 5. */
  mint?: string;
  level?: number;
  /** The name under which this copy was signed. */
  signedBy?: string;
  /** Height to width. */
  ratio: number;
}

interface Layout {
  /** Where the names stand: at the foot, along the left edge, or only as large letters behind the portrait. */
  names: 'left' | 'middle' | 'side' | 'behind';
  /** Room under the names for mint or rating. */
  foot: number;
  behind?: 'role' | 'ring' | 'split' | 'film';
}

/** Old cards have mint and rating written on their lower edge; the newer ones are finished as they are. */
const OLD: Layout = { names: 'left', foot: 128 };
const NEW: Layout = { names: 'left', foot: 66 };
const LAYOUTS: Record<string, Layout> = {
  tour: NEW,
  full: { names: 'side', foot: 88 },
  base_2019: { names: 'left', foot: 92 },
  full_2019: { names: 'middle', foot: 74 },
  full_2019_both: { names: 'middle', foot: 74, behind: 'split' },
  full_2019_role: { names: 'middle', foot: 74, behind: 'role' },
  full_minimal: { names: 'behind', foot: 96 },
  relic_2019: { names: 'left', foot: 110, behind: 'split' },
  csgo_clip: { names: 'left', foot: 128, behind: 'film' },
  blast_istanbul_2018_player_card: { names: 'behind', foot: 40, behind: 'ring' },
  faceit_major_2018_player_card: { names: 'middle', foot: 88, behind: 'ring' },
  faceit_major_2018_team_card: { names: 'middle', foot: 88, behind: 'ring' },
  streamer_full: { names: 'left', foot: 88 },
  tier2_streamer: { names: 'middle', foot: 92, behind: 'ring' },
  tier3_streamer: { names: 'side', foot: 92 },
  artwork_streamer: { names: 'behind', foot: 96 },
  streamer_clips: { names: 'left', foot: 88, behind: 'film' },
  streamer_millions: { names: 'middle', foot: 110, behind: 'split' },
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
function backdrop({ behind }: Layout, { role }: CardDesign, { accent, second }: Look, height: number) {
  const x = WIDTH / 2;
  const y = height * 0.385;
  const bright = lighten(accent, 0.35);
  switch (behind) {
    case 'role':
      return `<g opacity="0.5">${iconAt(ROLE_ICONS[role ?? ''] ?? 'shuffle-angular-bold', x, y, 390, accent)}</g>`;
    case 'ring':
      return `<circle cx="${x}" cy="${y}" r="158" fill="${accent}" fill-opacity="0.28" stroke="${bright}" stroke-width="7"/>
        <circle cx="${x}" cy="${y}" r="174" fill="none" stroke="${bright}" stroke-width="2" stroke-dasharray="3 9"/>`;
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
    default:
      return '';
  }
}

/** The portrait, its head a little above the middle; or the thing that the card shows. */
async function figure(
  { portraitSeed: seed, art }: CardDesign,
  layout: Layout,
  { accent }: Look,
  height: number,
) {
  if (seed) {
    const person = await layer(`${seed} ${accent}`, () => portrait({ seed, accent }), 620);
    const scale = 0.62;
    return `<image href="${person}" x="${WIDTH / 2 - 512 * scale + (layout.names === 'side' ? 34 : 0)}" y="${height * 0.385 - 350 * scale}" width="${984 * scale}" height="${900 * scale}"/>`;
  }
  return art ? `<g transform="translate(51 ${height * 0.4 - 150}) scale(0.75)">${art}</g>` : '';
}

/** The large word behind everything: upright at the right edge, or stacked over the whole card. */
function ghostWord(title: string, { names }: Layout, { accent }: Look, height: number) {
  const colour = lighten(accent, names === 'behind' ? 0.5 : 0.2);
  if (names !== 'behind') {
    const size = fittingSize(title, height * 0.86, 180);
    const word = line(title, { x: 0, y: 0, size, colour, opacity: 0.17 });
    return `<g transform="translate(${WIDTH - 30} ${height * 0.92}) rotate(-90)">${word}</g>`;
  }
  const size = fittingSize(title, WIDTH - 60, 150);
  const rows = Math.ceil((height - 60) / (size * 0.86));
  return Array.from({ length: rows }, (_, row) =>
    line(title, {
      ...{ x: WIDTH / 2, y: 40 + size * (0.72 + row * 0.86), size, colour },
      anchor: 'middle',
      opacity: row === 1 ? 0.95 : 0.2,
    }),
  ).join('');
}

/** Tier, title and subtitle. */
function names(design: CardDesign, title: string, layout: Layout, { accent }: Look, height: number) {
  const tier = tierWord(design.tier).toUpperCase();
  const subtitle = (design.subtitle ?? '').toUpperCase();
  const bottom = height - layout.foot;
  const small = { size: 12.5, face: 'black', spacing: 1.2 } as const;
  const grey = '#c3c6d4';
  const tierColour = lighten(accent, 0.35);
  const word = (x: number, y: number, size: number, anchor: string) =>
    `${line(title, { x, y, size, colour: 'url(#type)' }).replace('"start"', `"${anchor}"`)}`;

  if (layout.names === 'behind') {
    return `<rect x="40" y="${bottom - 9}" width="28" height="5" fill="${accent}"/>${line(tier, { ...small, x: 76, y: bottom - 2, colour: tierColour })}`;
  }
  if (layout.names === 'side') {
    const size = fittingSize(title, height * 0.62, 62);
    return `<g transform="translate(${40 + size * 0.72} ${bottom}) rotate(-90)">${word(0, 0, size, 'start')}${line(`${tier}  ${subtitle}`, { ...small, x: 3, y: 22, colour: tierColour })}</g>`;
  }
  const size = fittingSize(title, WIDTH - 84, 58);
  const top = bottom - 21 - size * 0.72 - 12;
  if (layout.names === 'middle') {
    const x = WIDTH / 2;
    return `${line(tier, { ...small, x, y: top, colour: tierColour, anchor: 'middle' })}${word(x, bottom - 21, size, 'middle')}
      ${line(subtitle, { ...small, x, y: bottom, colour: grey, anchor: 'middle' })}`;
  }
  return `<rect x="40" y="${top - 7}" width="28" height="5" fill="${accent}"/>${line(tier, { ...small, x: 76, y: top, colour: tierColour })}
    ${word(38, bottom - 21, size, 'start')}${line(subtitle, { ...small, x: 40, y: bottom, colour: grey })}`;
}

/** What tells one copy from the others: its mint, the notches of its level, and a signature. */
function copy({ mint, level = 1, signedBy }: CardDesign, { accent }: Look, height: number) {
  if (!mint) return '';
  const notches = Array.from({ length: 5 }, (_, index) => {
    const x = WIDTH - 130 + index * 13;
    return `<path d="M${x + 5} ${height - 42}h7l-5 12h-7Z" fill="${index < level ? lighten(accent, 0.4) : '#ffffff'}" fill-opacity="${index < level ? 1 : 0.18}"/>`;
  }).join('');
  const hand = signedBy
    ? `<g transform="translate(0 ${height * 0.56 - 375})">${signature(signedBy).body}</g>`
    : '';
  return line(mint, { x: 62, y: height - 31, size: 15, face: 'number' }) + notches + hand;
}

/** A finished card; `mint` and `level` only where one copy is meant. */
export async function drawCard(design: CardDesign): Promise<Drawing> {
  const look = lookOf(design.tier, design.accentColor);
  const layout = LAYOUTS[design.variation ?? ''] ?? (Number(design.season) >= 2020 ? NEW : OLD);
  const height = Math.round(WIDTH * design.ratio);
  const title = design.title.toUpperCase();
  const shade = height - layout.foot - 138;
  const season = Number.isNaN(Number(design.season)) ? '2017' : design.season;
  const body = `<defs>
      <clipPath id="card"><rect x="5" y="5" width="${WIDTH - 10}" height="${height - 10}" rx="21"/></clipPath>
      <linearGradient id="foot" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#06060a" stop-opacity="0"/><stop offset="0.45" stop-color="#06060a" stop-opacity="0.78"/><stop offset="0.8" stop-color="#06060a" stop-opacity="0.97"/></linearGradient>
      <linearGradient id="type" x1="0" y1="0" x2="0.3" y2="1"><stop offset="0.1" stop-color="#fff"/><stop offset="1" stop-color="${lighten(look.accent, 0.45)}"/></linearGradient>
    </defs>
    <g clip-path="url(#card)">
      ${ground(look, WIDTH, height)}${backdrop(layout, design, look, height)}${ghostWord(title, layout, look, height)}
      ${await figure(design, layout, look, height)}
      <rect y="${shade}" width="${WIDTH}" height="${height - shade}" fill="url(#foot)"/>
      ${design.attached ? `<g transform="translate(61 ${height - layout.foot - 262}) scale(0.7)">${design.attached}</g>` : ''}
      <path d="M0 ${height * 0.6}L${WIDTH} ${height * 0.2}V${height * 0.235}L0 ${height * 0.635}Z" fill="#fff" fill-opacity="${look.frame >= 3 ? 0.12 : 0.04}"/>
    </g>
    ${frame(look, WIDTH, height)}
    ${design.mark ? `<g transform="translate(36 36) scale(0.5)">${design.mark}</g>` : ''}
    ${line(season, { x: WIDTH - 42, y: 58, size: 13, anchor: 'end', colour: lighten(look.accent, 0.5), face: 'black', spacing: 1 })}
    ${names(design, title, layout, look, height)}${copy(design, look, height)}`;
  return { width: WIDTH, height, body };
}
