import { MAPS } from '../domains/rosters/maps';
import { signedName } from '../world/press';
import { createRandom } from '../world/random';
import type { World } from '../world/World';
import { coin, coinHeap } from './coins';
import { clipCardArt, insertLayer, personArt, teamCardArt, treatmentArt } from './layers';
import { lookOf } from './looks';
import { iconAt, iconShapes, teamMark } from './marks';
import { drawPack } from './pack';
import type { Person } from './portrait';
import { banner, place } from './scenes';
import type { Drawing } from './svg';
import { personOf, playerOf, streamerOf } from './templates';
import { avatar, badge, framed, signature, signOf, solidIcon, sticker, weapon, wordMark } from './things';

type Answer = Drawing | undefined | Promise<Drawing | undefined>;

const TIERS = [
  'Tier 1 Superior',
  'Tier 2 Epic',
  'Tier 3 Legendary',
  'Roles',
  'Mastery Roles',
  'Special Editions',
  'Onboarding',
];
/** A look for things that have no tier: always the same for the same thing. */
const anyLook = (name: string) => lookOf(createRandom(`look ${name}`).pick(TIERS));

const PACK_TIERS: [RegExp, string][] = [
  [/diamond/i, 'Blast Pro Series 2018 Holographic'],
  [/founder|champion/i, 'Tier 3 Legendary'],
  [/premium/i, 'Tier 2 Epic'],
  [/headliner|last call/i, 'The Headliners'],
  [/starter/i, 'Uncommon'],
  [/museum|archive/i, 'Common'],
  [/wheel|weekend/i, 'Special Editions'],
  [/workshop/i, 'Limited Editions'],
  [/winter|2022/i, 'Tier 1 Superior'],
  [/2021/i, 'Onboarding'],
  [/2020/i, 'Roles'],
  [/2019/i, 'Mastery Roles'],
  [/2018|autumn/i, 'FACEIT Major 2018'],
];

function packArt({ catalogue }: World, id: number): Answer {
  const pack = catalogue.packTemplates.find((one) => one.id === id);
  if (!pack) return undefined;
  const tier = PACK_TIERS.find(([word]) => word.test(pack.name))?.[1] ?? 'Tier 2 Epic';
  const random = createRandom(`pack ${pack.name}`);
  const ofCategory = (one: { categoryId: number }) => one.categoryId === pack.categoryId;
  const players = catalogue.players.filter(ofCategory).map((player) => playerOf(catalogue, player.id));
  const streamers = catalogue.streamers.filter(ofCategory).map((streamer) => streamerOf(streamer.id));
  const people = [...players, ...streamers];
  return drawPack({
    name: pack.name,
    look: lookOf(tier),
    person:
      /wheel|workshop|diamond|starter/i.test(pack.name) || people.length === 0
        ? undefined
        : random.pick(people),
    icon: signOf(pack.name.replace(/pack/i, '')),
  });
}

/** Three of a kind, as in a hand. */
async function bundleArt(world: World, id: number): Promise<Drawing | undefined> {
  const pack = await packArt(world, id);
  if (!pack) return undefined;
  const places = [
    'translate(46 44) rotate(-13 126 210)',
    'translate(202 44) rotate(13 126 210)',
    'translate(124 18)',
  ];
  const packs = places.map((place) => `<use href="#one" transform="${place} scale(0.7)"/>`).join('');
  return { width: 500, height: 500, body: `<defs><g id="one">${pack.body}</g></defs>${packs}` };
}

function collectionArt({ catalogue }: World, id: number, role: string): Answer {
  const entry = catalogue.collections.find(({ collection }) => collection.id === id);
  if (!entry) return undefined;
  const { name, tiers } = entry.collection;
  const team = catalogue.teams.find((one) => one.name === name);
  const look = lookOf(tiers ?? (team ? 'Team Tier' : 'Special Editions'));
  const mark = team && teamMark(team.name, team.shortName);
  if (role === 'logo') {
    const body = mark
      ? `<g transform="scale(2)">${mark}</g>`
      : `<g transform="scale(0.5)">${solidIcon(signOf(name), look)}</g>`;
    return { width: 200, height: 200, body };
  }
  const people = new Map<string, Person>();
  for (const template of entry.cardTemplateIds.map(catalogue.findCardTemplate)) {
    const person = template && personOf(catalogue, template);
    if (person) people.set(person.seed, person);
  }
  const some = [...people.values()].slice(0, 3);
  return banner(look, {
    people: some,
    mark: some.length > 0 ? undefined : mark,
    icon: some.length > 0 || mark ? undefined : signOf(name),
  });
}

function stickerArt({ catalogue }: World, id: number): Answer {
  const template = catalogue.stickerTemplates.find((one) => one.id === id);
  if (!template) return undefined;
  const { player, streamer, team, rarity, title } = template;
  return sticker({
    title: player?.handle ?? streamer?.handle ?? team?.shortName ?? title,
    look: lookOf(rarity),
    person: personOf(catalogue, template),
    mark: team && teamMark(team.name, team.shortName),
  });
}

const CATEGORY_SIGNS: Record<string, [icon: string, look: string]> = {
  1: ['crosshair-fill', 'Roles'],
  2: ['broadcast-fill', 'Onboarding'],
  4: ['parachute-fill', 'Tier 3 Legendary'],
  5: ['crown-simple-fill', 'The Headliners'],
};

function categoryArt(id: string, role: string): Answer {
  const [icon, tier] = CATEGORY_SIGNS[id] ?? ['cards-fill', 'Roles'];
  if (role === 'background') return banner(lookOf(tier), { icon });
  return { width: 96, height: 96, body: `<g transform="translate(4 4) scale(0.34)">${iconShapes(icon)}</g>` };
}

const ROLE_SIGNS = ['crosshair-simple-bold', 'crosshair-fill', 'shield-plus-fill', 'lightning-fill'];

/** What the prize wheel's places show; as high and narrow as they are. */
function prizeArt(kind: string): Answer {
  const prize = (tier: string, art: string) => framed(lookOf(tier), 240, 392, art);
  if (kind === 'nuvcoins') return prize('Tier 3 Legendary', coinHeap('nuvcoin', 2));
  if (kind === 'boosts') return prize('Roles', coinHeap('boost', 2));
  const tiers = { golden: 'Tier 3 Legendary', epic: 'Tier 2 Epic', uncommon: 'Uncommon', common: 'Common' };
  const tier = Object.entries(tiers).find(([word]) => kind.startsWith(word))?.[1] ?? 'Special Editions';
  return prize(tier, solidIcon(signOf(kind), lookOf(tier)));
}

function productArt(id: number, isFund: boolean): Answer {
  const square = (body: string) => ({ width: 400, height: 400, body });
  if (isFund) return square(coinHeap(id > 3 ? 'boost' : 'silvercoin', ((id - 1) % 3) + 2));
  return square(coinHeap(id > 4 ? 'silvercoin' : 'nuvcoin', ((id - 1) % 4) + 1));
}

type Draw = (world: World, id: string, role: string) => Answer;

const KINDS: Record<string, Draw> = {
  treatment: (world, id, role) => treatmentArt(world, Number(id), role),
  player: ({ catalogue }, id, role) => personArt(catalogue, 'player', id, role),
  streamer: ({ catalogue }, id, role) => personArt(catalogue, 'streamer', id, role),
  user: ({ users }, id) => {
    const user = users.byId(Number(id));
    return user && avatar({ seed: `user ${user.id}` }, anyLook(`user ${user.id}`));
  },
  team: ({ catalogue }, id, role) => {
    const team = catalogue.teams.find((one) => one.id === Number(id));
    if (!team) return undefined;
    const mark = teamMark(team.name, team.shortName);
    if (role === 'team_banner') return banner(lookOf('Team Tier'), { mark });
    return { width: 300, height: 300, body: `<g transform="scale(3)">${mark}</g>` };
  },
  'team-card': teamCardArt,
  'clip-card': clipCardArt,
  pack: (world, id) => packArt(world, Number(id)),
  collection: (world, id, role) => collectionArt(world, Number(id), role),
  sticker: (world, id) => stickerArt(world, Number(id)),
  insert: insertLayer,
  skin: (_world, id) => {
    const name = ['Night Rifle', 'Long Barrel', 'Pocket Pistol'][Number(id) - 1];
    return name ? { width: 400, height: 400, body: weapon(name) } : undefined;
  },
  game: (_world, id) => wordMark(id === '4' ? 'PUBG Mobile' : 'CS:GO', lookOf('Roles')),
  category: (_world, id, role) => categoryArt(id, role),
  role: (_world, id, role) => {
    const sign = ROLE_SIGNS[Number(id) - 1] ?? 'shuffle-angular-bold';
    // Cards lay it over the portrait, just above the rating.
    const body =
      role === 'side'
        ? `<circle cx="48" cy="62" r="32" fill="#08090d" fill-opacity="0.7"/>${iconAt(sign, 48, 62, 46)}`
        : iconAt(sign, 48, 48, 96);
    return { width: 96, height: 96, body };
  },
  rank: (_world, id) => badge(Number(id) || 0),
  badge: (_world, id) => badge(Number.parseInt(id, 10) || 0, signOf(`badge ${id}`)),
  prize: (_world, kind) => prizeArt(kind),
  bundle: (world, id) => bundleArt(world, Number(id)),
  product: (_world, id) => productArt(Number(id), false),
  'fund-product': (_world, id) => productArt(Number(id), true),
  coin: (_world, kind) => ({
    width: 256,
    height: 256,
    body: coin(kind === 'boost' || kind === 'silvercoin' ? kind : 'nuvcoin'),
  }),
  signature: ({ catalogue }, name) => {
    const isKnown = [...catalogue.players, ...catalogue.streamers].some((one) => signedName(one) === name);
    return isKnown ? signature(name) : undefined;
  },
  map: (_world, id) => (MAPS.some((map) => String(map.id) === id) ? place(id) : undefined),
};

/** Pictures of things that have no drawing of their own: what their role asks for. */
function byRole(kind: string, id: string, role: string): Answer {
  const name = `${kind} ${id}`;
  const look = anyLook(name);
  if (/badge|icon/.test(role)) return badge(createRandom(name).whole(1, 7), signOf(name));
  if (/background|banner|cover/.test(role)) return banner(look, { icon: signOf(name) });
  if (role === 'logo')
    return {
      width: 200,
      height: 200,
      body: `<g transform="scale(0.5)">${solidIcon(signOf(name), look)}</g>`,
    };
  return framed(look, 240, 360, solidIcon(signOf(name), look));
}

/** The art of one thing of the world: `kind`, `id` and the picture's role as its path names them. */
export const artOf = (world: World, kind: string, id: string, role: string): Answer =>
  Object.hasOwn(KINDS, kind) ? KINDS[kind]?.(world, id, role) : byRole(kind, id, role);
