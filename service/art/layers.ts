import type { Treatment } from '@service/records';
import { UNUSED_RELIC } from '../world/catalogue/designs';
import { isRendered } from '../world/catalogue/seasons';
import { isRelic } from '../world/relics';
import type { World } from '../world/World';
import { lighten } from './colours';
import { cardShape, frame, frameInside, ground, type Look, lookOf } from './looks';
import { teamColour } from './marks';
import type { Drawing } from './svg';
import { insertArt, playerOf, streamerOf, teamArt } from './templates';
import { fittingSize, line } from './text';
import { cutOut, grounded, inDisc, inLight, standing } from './things';

/** Player designs whose ground fills only the upper part of the card. */
const WINDOWED = ['standard', 'csgo_clip'];

/** Designs whose ground doesn't reach their frame. */
const MOUNTED = ['full_2019', 'full_2019_both', 'full_2019_role', 'full_minimal'];

/** How far the mount between the two reaches down. Players' cards have their season on it. */
function mountOf(variation: string, isPlayer: boolean): number {
  if (!MOUNTED.includes(variation)) return 0;
  return isPlayer && variation !== 'full_minimal' ? 43 : 32;
}

/** That ground: it fades into the strip with the rating. */
const playerWindow = (look: Look): Drawing => ({
  width: 402,
  height: 478,
  body: `<defs><clipPath id="edge"><path d="M5 26a21 21 0 0 1 21-21H376a21 21 0 0 1 21 21V478H5Z"/></clipPath>
      <linearGradient id="away" x1="0" y1="0" x2="0" y2="1"><stop offset="0.6" stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient>
      <mask id="fade"><rect width="402" height="478" fill="url(#away)"/></mask></defs>
    <g clip-path="url(#edge)"><g mask="url(#fade)">${ground(look, 402, 478)}</g></g>`,
});

/** The name on an old card whose face writes none: above the mint. */
function nameLine(name: string, y = 545) {
  const word = name.toUpperCase();
  return line(word, { x: 201, y, size: fittingSize(word, 310, 52), anchor: 'middle' });
}

/** Darkens the lower half of an old card's ground, for what is written there. */
const shadeOf = (from: number, start: number, end: number) =>
  `<defs><linearGradient id="foot" x1="0" y1="0" x2="0" y2="1"><stop offset="${from}" stop-color="#06060a" stop-opacity="${start}"/><stop offset="${end}" stop-color="#06060a" stop-opacity="0.92"/></linearGradient></defs><rect x="5" y="5" width="392" height="660" rx="21" fill="url(#foot)"/>`;
const FOOT_SHADE = shadeOf(0.5, 0, 0.85);
const BACK_SHADE = shadeOf(0, 0.72, 1);

/** The plate at the foot of a relic's frame: it bears the name of whoever used the item. */
const PLATE = '<path d="M96 664L112 622H290L306 664Z" fill="url(#metal)" stroke="#0a0a10" stroke-width="3"/>';

/** This design shows its player in a disc, which the ground draws, and has no frame but a line on the ground. */
function discAndLine(look: Look) {
  const bright = lighten(look.accent, 0.4);
  return `<circle cx="203" cy="230" r="145" fill="${look.accent}" fill-opacity="0.35" stroke="${bright}" stroke-width="5"/>
    <path d="${frameInside(look, 402, 670)}" fill="none" stroke="${bright}" stroke-width="3"/>`;
}

/** On its back the ring lies around the player's portrait. */
const portraitRing = (look: Look): Drawing => ({
  width: 400,
  height: 400,
  body: `<circle cx="200" cy="200" r="192" fill="none" stroke="${look.accent}" stroke-opacity="0.5" stroke-width="14"/>
    <circle cx="200" cy="200" r="187" fill="none" stroke="${lighten(look.accent, 0.4)}" stroke-width="5"/>`,
});

/** Height to width of a back that is one finished picture; the other backs are put together like the fronts. */
function backShape({ categoryId, season }: Treatment, isPlayer: boolean): number | undefined {
  if (!isRendered(season)) return undefined;
  if (categoryId === 1 && season === '2022') return 1 / 0.725;
  return isPlayer ? 1 / 0.672 : undefined;
}

/** The layers of the old cards, with the ground and frame that the finished pictures have; and the backs of all. */
export function treatmentArt({ catalogue }: World, id: number, role: string): Drawing | undefined {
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
    return { ...size, body: `${frame(look, 402, 670, mountOf(treatment.variation, isPlayer))}${plate}` };
  }
  const shape = role === 'backBackground' && backShape(treatment, isPlayer);
  if (shape) {
    const height = Math.round(402 * shape);
    const body = `<clipPath id="card"><path d="${cardShape(402, height)}"/></clipPath>
      <g clip-path="url(#card)">${ground(look, 402, height)}<rect width="402" height="${height}" fill="#06060a" fill-opacity="0.78"/></g>${frame(look, 402, height)}`;
    return { width: 402, height, body };
  }
  const isWindow =
    !isRendered(treatment.season) && (hasItem || (isPlayer && WINDOWED.includes(treatment.variation)));
  if (role === 'background' && isWindow) return playerWindow(look);
  const clip = '<clipPath id="edge"><rect x="5" y="5" width="392" height="660" rx="21"/></clipPath>';
  const shade = role === 'backBackground' ? BACK_SHADE : FOOT_SHADE;
  const disc = role === 'background' && treatment.variation.startsWith('blast') ? discAndLine(look) : '';
  return { ...size, body: `${clip}<g clip-path="url(#edge)">${ground(look, 402, 670)}</g>${shade}${disc}` };
}

/** The ground of an old team card, with the team on it. `id` names the treatment and the team. */
export function teamCardArt(world: World, id: string): Drawing | undefined {
  const [treatmentId, teamId] = id.split('-').map(Number);
  const plain = treatmentArt(world, treatmentId ?? 0, 'background');
  const team = world.catalogue.teams.find((one) => one.id === teamId);
  if (!plain || !team) return undefined;
  const { variation, tier, accentColor } =
    world.catalogue.treatments.find((one) => one.id === treatmentId) ?? {};
  // Here the app itself lays the mark on the card, with the mint beneath.
  if (variation === 'faceit_major_2018_team_card')
    return { ...plain, body: `${plain.body}${nameLine(team.name, 595)}` };
  const look = { ...lookOf(tier ?? '', accentColor), second: teamColour(team.name) };
  const mark = inLight(teamArt(team), look, 201, 265, 290);
  return {
    ...plain,
    body: `${plain.body}<g clip-path="url(#edge)">${mark}</g>${FOOT_SHADE}${nameLine(team.name)}`,
  };
}

/** The picture of a clip card: the streamer on the treatment's ground. `id` names the two. */
export function clipCardArt(world: World, id: string): Drawing | undefined {
  const [treatmentId, streamerId] = id.split('-').map(Number);
  const plain = treatmentArt(world, treatmentId ?? 0, 'background');
  const person = personArt(world.catalogue, 'streamer', `${streamerId}-${treatmentId}`, 'standing');
  return plain && person && { ...plain, body: `${plain.body}${person.body}` };
}

/** What lies on an old insert card: the thing on its ground, and its frame. */
export function insertLayer({ catalogue }: World, id: string, role: string): Drawing | undefined {
  const template = catalogue.cardTemplates.find(({ insert }) => insert?.id === Number(id));
  if (!template?.insert) return undefined;
  const { tier } = template.treatment;
  const { name } = template.insert;
  const look = lookOf(tier);
  if (role === 'border') return { width: 402, height: 670, body: frame(look, 402, 670) };
  const drawing = grounded(look, 402, 670, insertArt(name, tier), true);
  return { ...drawing, body: `${drawing.body}${FOOT_SHADE}${nameLine(name)}` };
}

/** Old designs that write no name, neither in their pictures nor in the app. */
const NAMELESS = [
  'full_minimal',
  'relic_2019',
  'streamer_full',
  'streamer_clips',
  'streamer_mintBottomMiddle',
  'streamer_mintBottomRight',
];

/** Someone's portrait; in the size and light of a treatment's cards where the id names one as well. */
export function personArt(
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
  if (role === 'disc') return inDisc(person);
  const look = lookOf(treatment.tier, treatment.accentColor);
  const drawing = standing(person, look, treatment.variation === 'streamer_millions');
  if (!NAMELESS.includes(treatment.variation)) return drawing;
  return { ...drawing, body: `${drawing.body}${nameLine(known.handle)}` };
}
