/*
 * Prepares the card images of the tutorials. Short lists name each card's file, title, tier, role
 * and perhaps team, and `cards` turns every row into a path with a drawing function and a scale.
 * `findPerson` supplies the portrait by the card's title. People and team logos are looked up
 * while the module loads, but a card itself is drawn only when its `draw` is called.
 */
import { type CardDesign, drawCard } from '../../service/art/card';
import { drawTeamLogo } from '../../service/art/icons';
import type { Person } from '../../service/art/portrait';
import { playerOf } from '../../service/art/templates';
import { createImageFactory } from '../../service/world/catalogue/images';
import { createPeople } from '../../service/world/catalogue/people';
import { createRandom } from '../../service/world/random';
import type { Drawing } from './render';

/**
 * `file` has neither folder nor extension. Its beginning matters too: `cards` gives names that
 * start with `purple` a lower scale.
 */
type TutorialCard = [file: string, title: string, tier: string, role: string, team?: string];

const FIRST_TEAM: TutorialCard[] = [
  ['entry_glen', 'Glen', 'Uncommon', 'Entry', 'Kestrel'],
  ['sniper_ivko', 'Ivko', 'Common', 'Sniper', 'Vanta Nine'],
  ['rifler_brixx', 'Brixx', 'Tier 1 Superior', 'Rifler', 'Iron Pelican'],
  ['sniper_lyng', 'Lyng', 'Uncommon', 'Sniper', 'Glasshouse'],
  ['support_mirou', 'Mirou', 'Common', 'Support', 'Northwind'],
  ['rifler_wrenn', 'Wrenn', 'Tier 2 Epic', 'Rifler', 'Kestrel'],
];

/**
 * Files, titles and roles are matched by position, so the order of `files` decides who is on which
 * image: `purple02` comes first and shows Medvid as a Rifler.
 */
const opponents = (files: string[]): TutorialCard[] =>
  ['Medvid', 'Severin', 'Polarr', 'Taigaa', 'Kostyan'].map((title, index) => [
    files[index] ?? '',
    title,
    'Tier 2 Epic',
    ['Rifler', 'Support', 'Entry', 'Sniper', 'Rifler'][index] ?? '',
    'Ursa Prime',
  ]);

const STREAMERS: TutorialCard[] = [
  ['card01', 'MossyKnight', 'Streamers', 'Strategy'],
  ['card02', 'TeaAtFive', 'Streamers', 'Puzzles'],
  ['card03', 'OtterChaos', 'Tier 1 Superior', 'Party games'],
  ['card04', 'quietstorm', 'Streamers', 'Survival'],
  ['card05', 'velvetcrit', 'Tier 2 Epic', 'Role play'],
  ['card06', 'FikaFriday', 'Streamers', 'Talk'],
  ['card07', 'grandmadunk', 'Tier 1 Superior', 'Basketball'],
  ['card08', 'LaggyLlama', 'Tier 2 Epic', 'Shooters'],
  ['card09', 'pixelpaella', 'Tier 3 Legendary', 'Cooking'],
  ['card10', 'turboteapot', 'Streamers', 'Racing'],
];

const TIER_ONE: TutorialCard[] = [
  ['doctorloot', 'DoctorLoot', 'Streamers', 'Treasure'],
  ['kiravolt', 'KiraVolt', 'Streamers', 'Speed runs'],
  ['bigsalmon', 'BigSalmon', 'Tier 1 Superior', 'Fishing'],
  ['hexandy', 'HexAndy', 'Streamers', 'Magic'],
  ['minibossmo', 'MiniBossMo', 'Tier 2 Epic', 'Bosses'],
  ['sundayraid', 'SundayRaid', 'Streamers', 'Raids'],
  ['papaquest', 'PapaQuest', 'Tier 1 Superior', 'Adventure'],
  ['jellybyte', 'JellyByte', 'Streamers', 'Retro'],
  ['novapike', 'NovaPike', 'Tier 2 Epic', 'Space'],
  ['rustyfern', 'RustyFern', 'Tier 3 Legendary', 'Building'],
  ['cloudbiscuit', 'CloudBiscuit', 'Tier 1 Superior', 'Farming'],
];

/**
 * Must be created before `TUTORIAL_CARDS`, because building that table already calls `findPerson`
 * for each row.
 */
const people = createPeople(createRandom('tour'), createImageFactory());

/** Finds a person by name, so they look the same as on other cards. Some streamers appear only in the tutorials. */
function findPerson(name: string): Person {
  // Ignores upper and lower case, so a title may be written differently from the handle.
  const hasName = ({ handle }: { handle: string }) => handle.toLowerCase() === name.toLowerCase();
  const player = people.players.find(hasName);
  // Players are searched first, so a player wins over a streamer with the same name.
  if (player) return playerOf(people, player.id);
  // A known streamer is drawn from the id, any other name from the name itself. Either way the
  // seed is the same on each run, as long as the id is.
  return { seed: `streamer ${people.streamers.find(hasName)?.id ?? name}` };
}

interface CardImage {
  draw: () => Drawing;
  /** Pixels per point. Lower for the opponents' cards, which are always small. */
  scale: number;
}

/** The tutorials' cards, by their path in `assets/images/`. */
export const TUTORIAL_CARDS: Record<string, CardImage> = Object.fromEntries([
  ...cards('csgo-2020', '2020', FIRST_TEAM, 1.486),
  ...cards(
    'csgo-2020',
    '2020',
    opponents(['purple02', 'purple01', 'purple05', 'purple04', 'purple03']),
    1.486,
  ),
  ...cards('csgo-2021', '2021', FIRST_TEAM, 1.486),
  ...cards(
    ...(['csgo-2021', '2021'] as const),
    opponents(['purple_rifler', 'purple_support', 'purple_entry', 'purple_sniper', 'purple_flex']),
    1.486,
  ),
  ...cards('streamers-2019', '2019', STREAMERS, 5 / 3),
  ...cards('tierone-2020', '2020', TIER_ONE, 5 / 3),
]);

function cards(folder: string, season: string, list: TutorialCard[], ratio: number) {
  return list.map(([file, title, tier, role, team]): [string, CardImage] => {
    // With a team the subtitle reads `Entry · Kestrel`. Without one it is just the role, and
    // `logo` stays undefined.
    const design: CardDesign = {
      tier,
      season,
      title,
      ratio,
      role,
      person: findPerson(title),
      variation: 'tour',
      subtitle: team ? `${role} · ${team}` : role,
      logo: team && drawTeamLogo(team),
    };
    // The path becomes a key of `TUTORIAL_CARDS`, where a later row replaces an earlier one with
    // the same path. File names must therefore differ within a folder, but may repeat between
    // folders.
    return [
      `onboarding/${folder}/${file}.png`,
      { draw: () => drawCard(design), scale: file.startsWith('purple') ? 0.6 : 1.2 },
    ];
  });
}
