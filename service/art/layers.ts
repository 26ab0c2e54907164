import type { Treatment } from '@service/records';
import { UNUSED_RELIC } from '../world/catalogue/designs';
import { isRendered } from '../world/catalogue/seasons';
import { isRelic } from '../world/relics';
import type { World } from '../world/World';
import { lighten } from './colors';
import { teamColor } from './icons';
import { BACK_FRAME, background, cardShape, frame, frameInside, type Look, lookOf } from './looks';
import type { Drawing } from './svg';
import { insertArt, playerOf, streamerOf, teamArt } from './templates';
import { fittingSize, line } from './text';
import { cutOut, inCircle, inLight, onBackground, standing } from './things';

/** Player designs whose background fills only the upper part of the card. */
const HALF_BACKGROUND = ['standard', 'csgo_clip'];

/** Designs with a plain mount (a dark border) between the background and the frame. */
const MOUNTED = ['full_2019', 'full_2019_both', 'full_2019_role', 'full_minimal'];

/**
 * Height of the mount (the dark border between image and frame) at the top of the card. It is higher on most players'
 * cards, where the season is written on it.
 */
function mountHeight(variation: string, isPlayer: boolean): number {
  if (!MOUNTED.includes(variation)) return 0;
  return isPlayer && variation !== 'full_minimal' ? 43 : 32;
}

const halfBackground = (look: Look): Drawing => ({
  width: 402,
  height: 478,
  body: `<defs><clipPath id="edge"><path d="M5 26a21 21 0 0 1 21-21H376a21 21 0 0 1 21 21V478H5Z"/></clipPath>
      <linearGradient id="away" x1="0" y1="0" x2="0" y2="1"><stop offset="0.6" stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient>
      <mask id="fade"><rect width="402" height="478" fill="url(#away)"/></mask></defs>
    <g clip-path="url(#edge)"><g mask="url(#fade)">${background(look, 402, 478)}</g></g>`,
});

/** Writes a name on an old card's image, for designs on which the app doesn't write it. */
function nameLine(name: string, y = 545) {
  const word = name.toUpperCase();
  return line(word, { x: 201, y, size: fittingSize(word, 310, 52), anchor: 'middle' });
}

/**
 * Darkens a card's background, so that texts on it are readable. The shade begins at `from` with the opacity
 * `start`, and is darkest at `end`; both positions are shares of the height.
 */
const darkenCard = (from: number, start: number, end: number) =>
  `<defs><linearGradient id="foot" x1="0" y1="0" x2="0" y2="1"><stop offset="${from}" stop-color="#06060a" stop-opacity="${start}"/><stop offset="${end}" stop-color="#06060a" stop-opacity="0.92"/></linearGradient></defs><rect x="5" y="5" width="392" height="660" rx="21" fill="url(#foot)"/>`;
const BOTTOM_SHADE = darkenCard(0.5, 0, 0.85);
const BACK_SHADE = darkenCard(0, 0.72, 1);

/** The plate at the bottom of a relic's frame, for the handle of the player who used the item. */
const PLATE = '<path d="M96 664L112 622H290L306 664Z" fill="url(#metal)" stroke="#0a0a10" stroke-width="3"/>';

/** For cards that show their player in a circle, and have a thin line instead of a frame. */
function circleAndLine(look: Look) {
  const bright = lighten(look.accent, 0.4);
  return `<circle cx="203" cy="230" r="145" fill="${look.accent}" fill-opacity="0.35" stroke="${bright}" stroke-width="5"/>
    <path d="${frameInside(look, 402, 670)}" fill="none" stroke="${bright}" stroke-width="3"/>`;
}

/** The ring around the player's portrait on the back of cards whose `variation` starts with 'blast'. */
const portraitRing = (look: Look): Drawing => ({
  width: 400,
  height: 400,
  body: `<circle cx="200" cy="200" r="192" fill="none" stroke="${look.accent}" stroke-opacity="0.5" stroke-width="14"/>
    <circle cx="200" cy="200" r="187" fill="none" stroke="${lighten(look.accent, 0.4)}" stroke-width="5"/>`,
});

/** The height of a card's back, divided by its width, if it is a single image. Undefined if it consists of layers. */
function backRatio({ categoryId, season }: Treatment, isPlayer: boolean): number | undefined {
  if (!isRendered(season)) return undefined;
  if (categoryId === 1 && season === '2022') return 1 / 0.725;
  return isPlayer ? 1 / 0.672 : undefined;
}

/**
 * Draws one layer of a card. `role` is 'background', 'border', 'backBackground' or 'backBorder'. The fronts of newer
 * cards have no layers: they are single images.
 */
export function drawTreatment({ catalogue }: World, id: number, role: string): Drawing | undefined {
  const treatment = catalogue.treatments.find((one) => one.id === id);
  if (!treatment) return undefined;
  const look = lookOf(treatment.tier, treatment.accentColor);
  const size = { width: 402, height: 670 };
  const [template] = catalogue.ofTreatment(id);
  const isPlayer = template?.cardType === 'player';
  const hasItem = template !== undefined && isRelic(template);
  if (role === 'backBorder' && treatment.variation.startsWith('blast')) return portraitRing(look);
  if (role === 'border' || role === 'backBorder') {
    const isUsed = hasItem && treatment.designation !== UNUSED_RELIC;
    const plate = role === 'border' && isUsed ? PLATE : '';
    const mount = mountHeight(treatment.variation, isPlayer);
    const frameSize = role === 'backBorder' ? BACK_FRAME : undefined;
    return { ...size, body: `${frame(look, 402, 670, mount, frameSize)}${plate}` };
  }
  const ratio = role === 'backBackground' && backRatio(treatment, isPlayer);
  if (ratio) {
    const height = Math.round(402 * ratio);
    const body = `<clipPath id="card"><path d="${cardShape(402, height)}"/></clipPath>
      <g clip-path="url(#card)">${background(look, 402, height)}<rect width="402" height="${height}" fill="#06060a" fill-opacity="0.78"/></g>${frame(look, 402, height, 0, BACK_FRAME)}`;
    return { width: 402, height, body };
  }
  const isHalf =
    !isRendered(treatment.season) && (hasItem || (isPlayer && HALF_BACKGROUND.includes(treatment.variation)));
  if (role === 'background' && isHalf) return halfBackground(look);
  const clip = '<clipPath id="edge"><rect x="5" y="5" width="392" height="660" rx="21"/></clipPath>';
  const shade = role === 'backBackground' ? BACK_SHADE : BOTTOM_SHADE;
  const circle = role === 'background' && treatment.variation.startsWith('blast') ? circleAndLine(look) : '';
  return {
    ...size,
    body: `${clip}<g clip-path="url(#edge)">${background(look, 402, 670)}</g>${shade}${circle}`,
  };
}

/** `id` consists of the ids of the treatment (the card design) and the team: '12-3'. */
export function drawTeamCard(world: World, id: string): Drawing | undefined {
  const [treatmentId, teamId] = id.split('-').map(Number);
  const backgroundLayer = drawTreatment(world, treatmentId ?? 0, 'background');
  const team = world.catalogue.teams.find((one) => one.id === teamId);
  if (!backgroundLayer || !team) return undefined;
  const { variation, tier, accentColor } =
    world.catalogue.treatments.find((one) => one.id === treatmentId) ?? {};
  // On this design, the app itself shows the team's logo and the mint number.
  if (variation === 'faceit_major_2018_team_card')
    return { ...backgroundLayer, body: `${backgroundLayer.body}${nameLine(team.name, 595)}` };
  const look = { ...lookOf(tier ?? '', accentColor), second: teamColor(team.name) };
  const logo = inLight(teamArt(team), look, 201, 265, 290);
  return {
    ...backgroundLayer,
    body: `${backgroundLayer.body}<g clip-path="url(#edge)">${logo}</g>${BOTTOM_SHADE}${nameLine(team.name)}`,
  };
}

/** `id` consists of the ids of the treatment (the card design) and the streamer: '12-3'. */
export function drawClipCard(world: World, id: string): Drawing | undefined {
  const [treatmentId, streamerId] = id.split('-').map(Number);
  const backgroundLayer = drawTreatment(world, treatmentId ?? 0, 'background');
  const person = drawPerson(world.catalogue, 'streamer', `${streamerId}-${treatmentId}`, 'standing');
  return backgroundLayer && person && { ...backgroundLayer, body: `${backgroundLayer.body}${person.body}` };
}

export function drawInsert({ catalogue }: World, id: string, role: string): Drawing | undefined {
  const template = catalogue.cardTemplates.find(({ insert }) => insert?.id === Number(id));
  if (!template?.insert) return undefined;
  const { tier } = template.treatment;
  const { name } = template.insert;
  const look = lookOf(tier);
  if (role === 'border') return { width: 402, height: 670, body: frame(look, 402, 670) };
  const drawing = onBackground(look, 402, 670, insertArt(name, tier), true);
  return { ...drawing, body: `${drawing.body}${BOTTOM_SHADE}${nameLine(name)}` };
}

/** Old designs on which the app doesn't write the person's name, so the image includes it. */
const NAMELESS = [
  'full_minimal',
  'relic_2019',
  'streamer_full',
  'streamer_clips',
  'streamer_mintBottomMiddle',
  'streamer_mintBottomRight',
];

/** `id` consists of the person's id and optionally the id of the treatment (the card design) that the image is for. */
export function drawPerson(
  catalogue: World['catalogue'],
  kind: 'player' | 'streamer',
  id: string,
  role: string,
): Drawing | undefined {
  const [personId = 0, treatmentId] = id.split('-').map(Number);
  const known = catalogue[`${kind}s`].find((one) => one.id === personId);
  if (!known) return undefined;
  const person = kind === 'player' ? playerOf(catalogue, personId) : streamerOf(personId);
  const treatment = catalogue.treatments.find((one) => one.id === treatmentId);
  if (role === 'portrait' || !treatment) return cutOut(person);
  if (role === 'disc') return inCircle(person);
  const look = lookOf(treatment.tier, treatment.accentColor);
  const drawing = standing(person, look, treatment.variation === 'streamer_millions');
  if (!NAMELESS.includes(treatment.variation)) return drawing;
  return { ...drawing, body: `${drawing.body}${nameLine(known.handle)}` };
}
