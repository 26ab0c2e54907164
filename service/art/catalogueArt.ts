/*
 * Turns the kind, id and role from an image path into a drawing. `drawArt` looks the kind up in
 * `KINDS`, where many entries find an object in the world, choose a look for it and pass both to
 * the drawing helpers. A kind without an entry goes to `drawByRole`, which works from the path
 * alone. The lookups here give undefined when they find nothing. Random choices are seeded with
 * names or ids, so the same request on unchanged data gives the same picture.
 */
import { MAPS } from '../domains/rosters/maps';
import { signedName } from '../world/itemFactory';
import { createRandom } from '../world/random';
import type { World } from '../world/World';
import { coin, coinPile } from './coins';
import { drawTeamLogo, iconAt, iconShapes } from './icons';
import { drawClipCard, drawInsert, drawPerson, drawTeamCard, drawTreatment } from './layers';
import { lookOf } from './looks';
import { drawPack } from './pack';
import type { Person } from './portrait';
import { banner, drawMap } from './scenes';
import type { Drawing } from './svg';
import { personOf, playerOf, streamerOf } from './templates';
import { avatar, badge, framed, iconFor, signature, solidIcon, sticker, textLogo, weapon } from './things';

/**
 * Undefined means that there is nothing to draw for the id. Callers must await the value, since
 * some drawings, such as bundles, arrive as a promise.
 */
type MaybeDrawing = Drawing | undefined | Promise<Drawing | undefined>;

/**
 * The pool for `randomLook`. Adding, removing or reordering entries can change the look that an
 * existing name gets.
 */
const TIERS = [
  'Tier 1 Superior',
  'Tier 2 Epic',
  'Tier 3 Legendary',
  'Roles',
  'Mastery Roles',
  'Special Editions',
  'Onboarding',
];
/** The same name always gets the same look. */
const randomLook = (name: string) => lookOf(createRandom(`look ${name}`).pick(TIERS));

/** A pack gets the look of the first tier in this list whose word is in the pack's name. */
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

function drawPackById({ catalogue }: World, id: number): MaybeDrawing {
  const pack = catalogue.packTemplates.find((one) => one.id === id);
  if (!pack) return undefined;
  // The first match wins, so the order of the list matters: 'Winter 2021' stops at /winter|2022/
  // and never reaches /2021/. A name without any listed word gets 'Tier 2 Epic'.
  const tier = PACK_TIERS.find(([word]) => word.test(pack.name))?.[1] ?? 'Tier 2 Epic';
  // Seeded with the name, so a pack keeps its person for as long as the people in its category
  // stay the same.
  const random = createRandom(`pack ${pack.name}`);
  const isSameCategory = (one: { categoryId: number }) => one.categoryId === pack.categoryId;
  const players = catalogue.players.filter(isSameCategory).map((player) => playerOf(catalogue, player.id));
  const streamers = catalogue.streamers.filter(isSameCategory).map((streamer) => streamerOf(streamer.id));
  const people = [...players, ...streamers];
  // The names tested below show only an icon, as does a category without people. For the icon, the
  // first 'pack' is cut from the name, so that the word itself can't influence the choice.
  return drawPack({
    name: pack.name,
    look: lookOf(tier),
    person:
      /wheel|workshop|diamond|starter/i.test(pack.name) || people.length === 0
        ? undefined
        : random.pick(people),
    icon: iconFor(pack.name.replace(/pack/i, '')),
  });
}

/**
 * The id is that of a pack template; the bundle shows this one pack three times.
 */
async function drawBundle(world: World, id: number): Promise<Drawing | undefined> {
  const pack = await drawPackById(world, id);
  if (!pack) return undefined;
  // Transforms apply from right to left: the pack shrinks to 0.7, tilts around 126 210, then
  // moves. That point lands at x 172, 328 and 250, so the side packs are equally far from the
  // middle of the 500 wide picture. The upright pack is last because later shapes cover earlier
  // ones.
  const places = [
    'translate(46 44) rotate(-13 126 210)',
    'translate(202 44) rotate(13 126 210)',
    'translate(124 18)',
  ];
  // Referring to one definition keeps the pack's markup, and any ids inside it, from occurring
  // three times.
  const packs = places.map((place) => `<use href="#one" transform="${place} scale(0.7)"/>`).join('');
  return { width: 500, height: 500, body: `<defs><g id="one">${pack.body}</g></defs>${packs}` };
}

function drawCollection({ catalogue }: World, id: number, role: string): MaybeDrawing {
  const entry = catalogue.collections.find(({ collection }) => collection.id === id);
  if (!entry) return undefined;
  const { name, tiers } = entry.collection;
  // Collections are tied to teams by name only, so the two names must be exactly equal for the
  // logo and the 'Team Tier' look to appear.
  const team = catalogue.teams.find((one) => one.name === name);
  const look = lookOf(tiers ?? (team ? 'Team Tier' : 'Special Editions'));
  const logo = team && drawTeamLogo(team.name, team.shortName);
  if (role === 'logo') {
    const body = logo
      ? `<g transform="scale(2)">${logo}</g>`
      : `<g transform="scale(0.5)">${solidIcon(iconFor(name), look)}</g>`;
    return { width: 200, height: 200, body };
  }
  // Keyed by seed, so a person with several cards appears once. A repeated seed replaces the value
  // but keeps its first position.
  const people = new Map<string, Person>();
  // The method is passed without its object, so it has to work without `this`. Ids without a
  // template are skipped.
  for (const template of entry.cardTemplateIds.map(catalogue.findCardTemplate)) {
    const person = template && personOf(catalogue, template);
    if (person) people.set(person.seed, person);
  }
  const shownPeople = [...people.values()].slice(0, 3);
  // Shows just one sort of content: up to three people, else the team's logo, else an icon chosen
  // by name.
  return banner(look, {
    people: shownPeople,
    logo: shownPeople.length > 0 ? undefined : logo,
    icon: shownPeople.length > 0 || logo ? undefined : iconFor(name),
  });
}

function drawSticker({ catalogue }: World, id: number): MaybeDrawing {
  const template = catalogue.stickerTemplates.find((one) => one.id === id);
  if (!template) return undefined;
  const { player, streamer, team, rarity, title } = template;
  // The title falls back from player to streamer to team to the template's own. Only null or
  // undefined moves on to the next; an empty handle would be kept.
  return sticker({
    title: player?.handle ?? streamer?.handle ?? team?.shortName ?? title,
    look: lookOf(rarity),
    person: personOf(catalogue, template),
    logo: team && drawTeamLogo(team.name, team.shortName),
  });
}

/**
 * Keys are the category ids as they appear in the path. An id that isn't listed, such as 3, gets
 * 'cards-fill' with the look 'Roles'.
 */
const CATEGORY_ICONS: Record<string, [icon: string, look: string]> = {
  1: ['crosshair-fill', 'Roles'],
  2: ['broadcast-fill', 'Onboarding'],
  4: ['parachute-fill', 'Tier 3 Legendary'],
  5: ['crown-simple-fill', 'The Headliners'],
};

function drawCategory(id: string, role: string): MaybeDrawing {
  const [icon, tier] = CATEGORY_ICONS[id] ?? ['cards-fill', 'Roles'];
  if (role === 'background') return banner(lookOf(tier), { icon });
  return { width: 96, height: 96, body: `<g transform="translate(4 4) scale(0.34)">${iconShapes(icon)}</g>` };
}

const ROLE_ICONS = ['crosshair-simple-bold', 'crosshair-fill', 'shield-plus-fill', 'lightning-fill'];

function drawPrize(kind: string): MaybeDrawing {
  const framedPrize = (tier: string, art: string) => framed(lookOf(tier), 240, 392, art);
  if (kind === 'nuvcoins') return framedPrize('Tier 3 Legendary', coinPile('nuvcoin', 2));
  if (kind === 'boosts') return framedPrize('Roles', coinPile('boost', 2));
  const tiers = { golden: 'Tier 3 Legendary', epic: 'Tier 2 Epic', uncommon: 'Uncommon', common: 'Common' };
  // Compares the start of the kind, not any part of it, so 'uncommon' can't be taken for 'common'.
  // Kinds with none of these beginnings get 'Special Editions'.
  const tier = Object.entries(tiers).find(([word]) => kind.startsWith(word))?.[1] ?? 'Special Editions';
  return framedPrize(tier, solidIcon(iconFor(kind), lookOf(tier)));
}

/**
 * The id isn't looked up; it only selects the coin and the size of the pile.
 */
function drawProduct(id: number, isFund: boolean): MaybeDrawing {
  const square = (body: string) => ({ width: 400, height: 400, body });
  // Ids 1 to 3 give silvercoin piles of 2, 3 and 4 rows, and 4 to 6 the same sizes in boosts: for
  // id 5, (4 % 3) + 2 = 3.
  if (isFund) return square(coinPile(id > 3 ? 'boost' : 'silvercoin', ((id - 1) % 3) + 2));
  // Ids 1 to 4 give nuvcoin piles of 1 to 4 rows, then silvercoins start again at 1: for id 6, (5
  // % 4) + 1 = 2.
  return square(coinPile(id > 4 ? 'silvercoin' : 'nuvcoin', ((id - 1) % 4) + 1));
}

/**
 * The id is still text from the path. Entries that convert it get NaN for other text, which equals
 * no id, so their comparisons find nothing.
 */
type Draw = (world: World, id: string, role: string) => MaybeDrawing;

/** How to draw an image, by the kind of object in its path. `drawByRole` draws all other kinds. */
const KINDS: Record<string, Draw> = {
  treatment: (world, id, role) => drawTreatment(world, Number(id), role),
  player: ({ catalogue }, id, role) => drawPerson(catalogue, 'player', id, role),
  streamer: ({ catalogue }, id, role) => drawPerson(catalogue, 'streamer', id, role),
  user: ({ users }, id) => {
    const user = users.byId(Number(id));
    // Face and look both depend on the id alone, so renaming a user doesn't change the avatar.
    return user && avatar({ seed: `user ${user.id}` }, randomLook(`user ${user.id}`));
  },
  team: ({ catalogue }, id, role) => {
    const team = catalogue.teams.find((one) => one.id === Number(id));
    if (!team) return undefined;
    const logo = drawTeamLogo(team.name, team.shortName);
    if (role === 'team_banner') return banner(lookOf('Team Tier'), { logo });
    return { width: 300, height: 300, body: `<g transform="scale(3)">${logo}</g>` };
  },
  'team-card': drawTeamCard,
  'clip-card': drawClipCard,
  pack: (world, id) => drawPackById(world, Number(id)),
  collection: (world, id, role) => drawCollection(world, Number(id), role),
  sticker: (world, id) => drawSticker(world, Number(id)),
  insert: drawInsert,
  skin: (_world, id) => {
    // Ids start at 1 and the array at 0. Ids outside 1 to 3 give no name and so no drawing.
    const name = ['Night Rifle', 'Long Barrel', 'Pocket Pistol'][Number(id) - 1];
    return name ? { width: 400, height: 400, body: weapon(name) } : undefined;
  },
  game: (_world, id) => textLogo(id === '4' ? 'PUBG Mobile' : 'CS:GO', lookOf('Roles')),
  category: (_world, id, role) => drawCategory(id, role),
  role: (_world, id, role) => {
    // Role 1 is the first icon in the list; an id past its end gets the shuffle icon.
    const icon = ROLE_ICONS[Number(id) - 1] ?? 'shuffle-angular-bold';
    // Cards show the player's role on top of the portrait. A dark circle keeps the icon readable there.
    const body =
      role === 'side'
        ? `<circle cx="48" cy="62" r="32" fill="#08090d" fill-opacity="0.7"/>${iconAt(icon, 48, 62, 46)}`
        : iconAt(icon, 48, 48, 96);
    return { width: 96, height: 96, body };
  },
  rank: (_world, id) => badge(Number(id) || 0),
  // Unlike `Number`, `parseInt` accepts text after the digits: '3-gold' gives 3. The icon depends
  // on the whole id.
  badge: (_world, id) => badge(Number.parseInt(id, 10) || 0, iconFor(`badge ${id}`)),
  prize: (_world, kind) => drawPrize(kind),
  bundle: (world, id) => drawBundle(world, Number(id)),
  product: (_world, id) => drawProduct(Number(id), false),
  'fund-product': (_world, id) => drawProduct(Number(id), true),
  coin: (_world, kind) => ({
    width: 256,
    height: 256,
    body: coin(kind === 'boost' || kind === 'silvercoin' ? kind : 'nuvcoin'),
  }),
  signature: ({ catalogue }, name) => {
    // The path holds the signature's text itself, so it is drawn only if it equals the signed name
    // of a player or streamer in the catalogue.
    const isKnown = [...catalogue.players, ...catalogue.streamers].some((one) => signedName(one) === name);
    return isKnown ? signature(name) : undefined;
  },
  // Ids are compared as text, so '07' doesn't find map 7.
  map: (_world, id) => (MAPS.some((map) => String(map.id) === id) ? drawMap(id) : undefined),
};

function drawByRole(kind: string, id: string, role: string): MaybeDrawing {
  const name = `${kind} ${id}`;
  const look = randomLook(name);
  // The tests run in order and match any part of the role: 'badge_background' becomes a badge, not
  // a banner.
  if (/badge|icon/.test(role)) return badge(createRandom(name).whole(1, 7), iconFor(name));
  if (/background|banner|cover/.test(role)) return banner(look, { icon: iconFor(name) });
  // Needs the exact role, unlike the tests above; 'team_logo' would get the framed picture below.
  if (role === 'logo')
    return {
      width: 200,
      height: 200,
      body: `<g transform="scale(0.5)">${solidIcon(iconFor(name), look)}</g>`,
    };
  return framed(look, 240, 360, solidIcon(iconFor(name), look));
}

/** `/art/team/3/team_logo.png` has the kind 'team', the id '3' and the role 'team_logo'. Some paths have no role. */
export const drawArt = (world: World, kind: string, id: string, role: string): MaybeDrawing =>
  Object.hasOwn(KINDS, kind) ? KINDS[kind]?.(world, id, role) : drawByRole(kind, id, role);
