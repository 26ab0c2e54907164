/*
 * Holds the images, video and card ids of the game tutorial in two complete sets, one per year,
 * and picks one by a setting. Two helper functions turn images named by role into rosters, so both
 * sets share the same roles, ids and order and differ in their pictures. `useGameAssets` reads the
 * setting from the store, so a component that uses it switches sets when the setting changes.
 */
import glen2020 from '@assets/images/onboarding/csgo-2020/entry_glen.png';
import pack2020 from '@assets/images/onboarding/csgo-2020/pack.png';
import severin2020 from '@assets/images/onboarding/csgo-2020/purple01.png';
import medvid2020 from '@assets/images/onboarding/csgo-2020/purple02.png';
import kostyan2020 from '@assets/images/onboarding/csgo-2020/purple03.png';
import taigaa2020 from '@assets/images/onboarding/csgo-2020/purple04.png';
import polarr2020 from '@assets/images/onboarding/csgo-2020/purple05.png';
import brixx2020 from '@assets/images/onboarding/csgo-2020/rifler_brixx.png';
import wrenn2020 from '@assets/images/onboarding/csgo-2020/rifler_wrenn.png';
import ivko2020 from '@assets/images/onboarding/csgo-2020/sniper_ivko.png';
import lyng2020 from '@assets/images/onboarding/csgo-2020/sniper_lyng.png';
import mirou2020 from '@assets/images/onboarding/csgo-2020/support_mirou.png';
import glen from '@assets/images/onboarding/csgo-2021/entry_glen.png';
import pack from '@assets/images/onboarding/csgo-2021/pack.png';
import polarr from '@assets/images/onboarding/csgo-2021/purple_entry.png';
import kostyan from '@assets/images/onboarding/csgo-2021/purple_flex.png';
import medvid from '@assets/images/onboarding/csgo-2021/purple_rifler.png';
import taigaa from '@assets/images/onboarding/csgo-2021/purple_sniper.png';
import severin from '@assets/images/onboarding/csgo-2021/purple_support.png';
import brixx from '@assets/images/onboarding/csgo-2021/rifler_brixx.png';
import wrenn from '@assets/images/onboarding/csgo-2021/rifler_wrenn.png';
import ivko from '@assets/images/onboarding/csgo-2021/sniper_ivko.png';
import lyng from '@assets/images/onboarding/csgo-2021/sniper_lyng.png';
import mirou from '@assets/images/onboarding/csgo-2021/support_mirou.png';
import video2020 from '@assets/images/packs/nuvra/2020/onboarding-csgo.mp4';
import video from '@assets/images/packs/nuvra/2021/onboarding-csgo.mp4';
import type { ImageRequireSource } from 'react-native';
import { useAppSelector } from '@/core/store';
import type { OnboardingCard } from '@/routes/auth';
import type { TutorialScript } from '../script';

/**
 * One place in a roster: the role to show, the picture to draw, and the id that links it to the
 * replay.
 */
export interface TutorialRosterCard {
  role: string;
  /** The card's id in the replay's messages. */
  id: number;
  card: ImageRequireSource;
}

interface GameAssets {
  pack: ImageRequireSource;
  video: TutorialScript['video'];
  /** The cards that the pack contains. */
  cards: OnboardingCard[];
  /**
   * Five of the six cards in the pack, one for each role. Brixx is in the pack but has no place
   * here.
   */
  userRoster: TutorialRosterCard[];
  nuvraRoster: TutorialRosterCard[];
}

/**
 * Passing images by role name rather than by position makes a missing or misspelled role a type
 * error.
 */
type ImagesByRole = Record<'rifler' | 'support' | 'entry' | 'sniper' | 'flex', ImageRequireSource>;

/**
 * The array order is the order in which a component that maps over the roster draws it. The ids
 * must match those in the replay's messages, or a card would find no health under its id.
 */
const userRoster = ({ rifler, support, entry, sniper, flex }: ImagesByRole): TutorialRosterCard[] => [
  { role: 'Rifler', id: 71561958, card: rifler },
  { role: 'Support', id: 71569493, card: support },
  { role: 'Entry', id: 71573144, card: entry },
  { role: 'Sniper', id: 71583365, card: sniper },
  { role: 'Flex', id: 71588158, card: flex },
];

/**
 * Same role order as the user's roster, but the ids don't follow it: the rifler has 71511049 and
 * the flex has 71511048. Pair them by role, not by counting up.
 */
const nuvraRoster = ({ rifler, support, entry, sniper, flex }: ImagesByRole): TutorialRosterCard[] => [
  { role: 'Rifler', id: 71511049, card: rifler },
  { role: 'Support', id: 71511052, card: support },
  { role: 'Entry', id: 71511050, card: entry },
  { role: 'Sniper', id: 71511051, card: sniper },
  { role: 'Flex', id: 71511048, card: flex },
];

/**
 * The file names of Nuvra's cards carry numbers instead of roles here, so the role is decided by
 * this mapping: `purple02.png` is imported as `medvid2020` and becomes the rifler.
 */
const ASSETS_2020: GameAssets = {
  pack: pack2020,
  video: video2020,
  cards: [
    { image: glen2020, title: 'Glen', isNew: true },
    { image: ivko2020, title: 'Ivko', isNew: true },
    { image: wrenn2020, title: 'Wrenn', isNew: true },
    { image: lyng2020, title: 'Lyng', isNew: true },
    { image: mirou2020, title: 'Mirou', isNew: true },
    { image: brixx2020, title: 'Brixx', isNew: true },
  ],
  userRoster: userRoster({
    rifler: wrenn2020,
    support: mirou2020,
    entry: glen2020,
    sniper: lyng2020,
    flex: ivko2020,
  }),
  nuvraRoster: nuvraRoster({
    rifler: medvid2020,
    support: severin2020,
    entry: polarr2020,
    sniper: taigaa2020,
    flex: kostyan2020,
  }),
};

/**
 * Lists the same cards in the same order as the 2020 set, so a switch while a screen is open
 * changes pictures but not places. Ivko's file is named as a sniper, yet he fills the flex place,
 * because Lyng is the sniper.
 */
const ASSETS_2021: GameAssets = {
  pack,
  video,
  cards: [
    { image: glen, title: 'Glen', isNew: true },
    { image: ivko, title: 'Ivko', isNew: true },
    { image: wrenn, title: 'Wrenn', isNew: true },
    { image: lyng, title: 'Lyng', isNew: true },
    { image: mirou, title: 'Mirou', isNew: true },
    { image: brixx, title: 'Brixx', isNew: true },
  ],
  userRoster: userRoster({ rifler: wrenn, support: mirou, entry: glen, sniper: lyng, flex: ivko }),
  nuvraRoster: nuvraRoster({
    rifler: medvid,
    support: severin,
    entry: polarr,
    sniper: taigaa,
    flex: kostyan,
  }),
};

/**
 * Anything but an explicit `true` gives the 2020 set, including settings that have no `onboarding`
 * yet. The selector returns a boolean, so other changes to the settings cause no render through
 * it, and the returned object stays the same one between renders.
 */
export const useGameAssets = (): GameAssets =>
  useAppSelector(({ app }) => app.settings.onboarding?.switchOnboarding2021 === true)
    ? ASSETS_2021
    : ASSETS_2020;
