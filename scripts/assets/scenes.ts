/*
 * Lists the app's still images as SVG drawings, each under the path it is saved to. Small pictures
 * such as titles, rating rings and badges are put together here from SVG text and icons, while
 * packs, maps and backdrops come from imported helpers. `IMAGES` holds finished drawings, so its
 * helpers run as soon as the module loads. `BACKGROUNDS` holds functions, so a pack or map is
 * drawn only when its entry is called. Gradient ids can be short and repeat between drawings,
 * because `rasterize` puts each drawing into an `<svg>` element of its own.
 */
import { lighten } from '../../service/art/colors';
import { iconShapes } from '../../service/art/icons';
import { lookOf } from '../../service/art/looks';
import { drawPack } from '../../service/art/pack';
import { drawMap } from '../../service/art/scenes';
import { FACE } from '../../service/art/svg';
import { signature } from '../../service/art/things';
import {
  armory,
  glow,
  lightLeak,
  person,
  reveal,
  shards,
  signIn,
  softLight,
  splinters,
  withIcon,
} from './backgrounds';
import { crack, crackLight } from './cracks';
import type { Drawing } from './render';
import { SPINNER } from './spinner';

/**
 * The word is painted twice: first a dark copy moved by 3 and 4 units as a shadow, then the
 * gradient copy over it. Both are centered on x 160, half the width. The word goes into the markup
 * unescaped, so it must not contain `<` or `&`.
 */
function resultTitle(word: string, light: string, deep: string): Drawing {
  return {
    width: 320,
    height: 70,
    body: `<defs><linearGradient id="w" x1="0" y1="0" x2="0" y2="1"><stop offset="0.2" stop-color="#fff"/><stop offset="0.55" stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs>
      <g transform="translate(160 54) skewX(-8)" text-anchor="middle" ${FACE.title} font-size="54"><text x="3" y="4" fill="#050509" fill-opacity="0.6">${word}</text><text fill="url(#w)">${word}</text></g>`,
  };
}

/** The ring around a roster's rating, white so that the app can tint it. Higher levels have more `spikes`. */
function ratingRing(spikes: number): Drawing {
  // With 0 spikes the list is empty, so the divisions by `spikes` below never run and the plain
  // ring remains.
  const parts = Array.from({ length: spikes * 4 }, (_, index) => {
    // The marks are spread evenly, starting at 45 degrees. With 3 spikes there are 12 marks, 30
    // degrees apart.
    const turn = (index * 360) / (spikes * 4) + 45;
    // One long mark starts each group of `spikes`, so four long ones always sit on the diagonals.
    // With 3 spikes, indexes 0, 3, 6 and 9 land on 45, 135, 225 and 315 degrees. With 1 spike, all
    // four marks are long.
    const isLong = index % spikes === 0;
    // Each mark is drawn at the top of the ring and then turned around the center, 50 50. Its
    // inner point at y 11 lies within the ring's stroke, so no gap shows between them.
    return `<path d="M44 ${isLong ? 1 : 5}L50 ${isLong ? -3 : 2} 56 ${isLong ? 1 : 5} 50 11Z" transform="rotate(${turn} 50 50)" fill="#fff"/>`;
  });
  // The shapes use a circle centered on 50 50. The transform moves that center to (50 + 5.5) *
  // 0.54, about 30, the middle of the image. The long tips reach 53 units from the center, about
  // 28.6 after scaling, so they just fit into the 60 points.
  return {
    width: 60,
    height: 60,
    body: `<g transform="scale(0.54) translate(5.5 5.5)"><circle cx="50" cy="50" r="40" fill="none" stroke="#fff" stroke-width="${4 + spikes}"/>${spikes > 2 ? '<circle cx="50" cy="50" r="32" fill="none" stroke="#fff" stroke-width="1.5" stroke-opacity="0.6"/>' : ''}${parts.join('')}</g>`,
  };
}

/**
 * The dark hand must come first. It is slightly larger and starts 2 units further up and left, so
 * it stays visible around the second hand as an outline.
 */
const tap: Drawing = {
  width: 120,
  height: 120,
  body: `<circle cx="52" cy="40" r="27" fill="none" stroke="#fff" stroke-width="4" stroke-opacity="0.5"/><circle cx="52" cy="40" r="16" fill="#fff" fill-opacity="0.25"/>
    <g transform="translate(18 26) scale(0.36)">${iconShapes('hand-pointing-fill', '#08090d')}</g><g transform="translate(20 28) scale(0.345)">${iconShapes('hand-pointing-fill')}</g>`,
};

const verified: Drawing = {
  width: 100,
  height: 100,
  body: `<defs><linearGradient id="v" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${lighten('#0baaaa', 0.5)}"/><stop offset="1" stop-color="#077b86"/></linearGradient></defs><g transform="scale(0.39)">${iconShapes('seal-check-fill', 'url(#v)')}</g>`,
};

/** The icon shows the action: creating a token for the card, sending it to another wallet, or taking it back. */
function cardOnBlockchain(action: 'plus' | 'arrow-right' | 'arrow-left'): Drawing {
  // `x` and `y` place the icon's origin, not its center. The short lines that link the three
  // blocks below have fixed coordinates, so they must be moved together with the blocks.
  const block = (x: number, y: number) =>
    `<g transform="translate(${x} ${y}) scale(0.2)">${iconShapes('cube-fill', '#0baaaa')}</g>`;
  // Later shapes cover earlier ones: the round badge has to follow the dotted line to sit on top
  // of it. `action` becomes part of an icon name, for example `plus-bold`, so a new action needs
  // an icon with that name.
  return {
    width: 250,
    height: 125,
    body: `<defs><linearGradient id="c" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#ff5c8a"/><stop offset="1" stop-color="#8d0433"/></linearGradient></defs>
      <path d="M92 62H160" stroke="#1f2333" stroke-width="6" stroke-dasharray="2 12" stroke-linecap="round"/>
      <rect x="26" y="16" width="62" height="93" rx="8" fill="url(#c)" stroke="#ff9db9" stroke-width="2.5"/><path d="M30 84L70 18H82L38 106H34Z" fill="#fff" fill-opacity="0.2"/>
      <g transform="translate(41 46) scale(0.125)">${iconShapes('star-fill')}</g>
      ${block(158, 10)}${block(184, 38)}${block(158, 66)}<path d="M184 58V66M200 50 206 54M200 78 206 74" stroke="#bceeef" stroke-width="4" stroke-linecap="round"/>
      <circle cx="124" cy="62" r="20" fill="#0baaaa"/><g transform="translate(111 49) scale(0.102)">${iconShapes(`${action}-bold`)}</g>`,
  };
}

/**
 * The size and the view box follow the spread so that they replace those of the signature. A view
 * box of 460 by 200 in 230 by 100 points shows it at half size.
 */
const handwritten = (name: string): Drawing => ({
  ...signature(name),
  width: 230,
  height: 100,
  viewBox: '0 0 460 200',
});

/** Images that are saved in three resolutions, by their path in `assets/images/`. */
export const IMAGES: Record<string, Drawing> = {
  ...SPINNER,
  'animation/tap.png': tap,
  'icons/verification_badge.png': verified,
  'blockchain/blockchainCREATE.png': cardOnBlockchain('plus'),
  'blockchain/blockchainUP.png': cardOnBlockchain('arrow-right'),
  'blockchain/blockchainDOWN.png': cardOnBlockchain('arrow-left'),
  'backgrounds/victory/victoryText.png': resultTitle('VICTORY', '#ffd36b', '#e08a12'),
  'backgrounds/victory/victoryGlow.png': softLight('#ffb02e', 360, 200),
  'backgrounds/defeat/defeatText.png': resultTitle('DEFEAT', '#ff8fae', '#b30a3d'),
  'backgrounds/defeat/defeatGlow.png': softLight('#c90a46', 360, 200),
  'backgrounds/game/challenge_character.png': person('arena 1', '#ffaa21'),
  'backgrounds/game/pve_character.png': person('arena 7', '#0fc2c0'),
  'backgrounds/game/ctguy.png': person('arena 5', '#ff4d7d'),
  'borders/OVR/common_OVR_border.png': ratingRing(0),
  'borders/OVR/uncommon_OVR_border.png': ratingRing(1),
  'borders/OVR/superior_OVR_border.png': ratingRing(2),
  'borders/OVR/epic_OVR_border.png': ratingRing(3),
  'borders/OVR/legendary_OVR_border.png': ratingRing(4),
  'signatures/officer.png': handwritten('Ada Vezir'),
  'signatures/player.png': handwritten('Havlund'),
};

/** Large images that are saved in a single resolution, by their path in `assets/images/`. */
export const BACKGROUNDS: Record<string, () => Drawing | Promise<Drawing>> = {
  'backgrounds/authBG.jpg': signIn,
  'backgrounds/loadoutBG.png': () => armory,
  'backgrounds/shards.jpg': () => shards,
  'backgrounds/packopening/common.jpg': () => reveal('Common'),
  'backgrounds/packopening/uncommon.jpg': () => reveal('Uncommon'),
  'backgrounds/packopening/superior.jpg': () => reveal('Tier 1 Superior'),
  'backgrounds/packopening/epic.jpg': () => reveal('Tier 2 Epic'),
  'backgrounds/packopening/legendary.jpg': () => reveal('Tier 3 Legendary'),
  'backgrounds/packopening/crafting.jpg': () => reveal('Crafting'),
  'backgrounds/game/challenge_background.png': () => withIcon('Tier 3 Legendary', 'sword-fill', 350, 180),
  'backgrounds/game/pve_background.png': () => withIcon('Roles', 'users-fill', 350, 180),
  'backgrounds/game/rosters_BG.png': () => withIcon('Tier 1 Superior', 'cards-three-fill', 142, 200),
  'packs/assets/crack-1.png': () => crack(1),
  'packs/assets/crack-2.png': () => crack(2),
  'packs/assets/crack-3.png': () => crack(3),
  'packs/assets/crack-1-light.png': () => crackLight(1),
  'packs/assets/crack-2-light.png': () => crackLight(2),
  'packs/assets/crack-3-light.png': () => crackLight(3),
  'packs/assets/particles.png': () => splinters,
  'packs/assets/light-leak.jpg': () => lightLeak,
  'onboarding/csgo-2020/inferno.jpg': () => drawMap('Inferno'),
  'onboarding/csgo-2020/pack.png': () =>
    tutorialPack('Season 2020 Pack', 'Tier 1 Superior', 'first 1', '6 CARDS'),
  'onboarding/csgo-2021/pack.png': () => tutorialPack('Season 2021 Pack', 'Onboarding', 'first 2', '6 CARDS'),
  'onboarding/csgo-2021/pack_purple.png': () => tutorialPack('Reward Pack', 'Tier 2 Epic', 'first 3'),
  'onboarding/streamers-2019/starter.png': () =>
    tutorialPack('Starter Pack', 'Streamers', 'first 4', '4 CARDS'),
  'onboarding/streamers-2020/purplex2.png': () => tutorialPack('Streamer Pack', 'Tier 2 Epic', 'first 5'),
  'onboarding/tierone-2020/onboarding.png': () => tutorialPack('Tier One Pack', 'The Headliners', 'first 6'),
  ...glows('', ['Tier 1 Superior', 'Tier 2 Epic', 'Tier 3 Legendary']),
  ...glows('2021/', ['Roles', 'Mastery Roles', 'Legendary Roles']),
};

/**
 * Defined after `BACKGROUNDS`, which works because the entries there call it only later. Four of
 * these packs also have an opening video in `videos.ts` with the same name, tier, seed and note,
 * so change both together.
 */
const tutorialPack = (name: string, tier: string, seed: string, note?: string) =>
  drawPack({ name, person: { seed }, look: lookOf(tier), note });

/**
 * Has to stay a function declaration: `BACKGROUNDS` calls it while the module is still loading,
 * before a constant defined here would exist. The tiers are matched by position, so `Roles` in
 * first place becomes the `superior` glow of the `2021/` folder.
 */
function glows(folder: string, [superior = '', epic = '', legendary = '']: string[]) {
  const path = (name: string) => `animation/sequences/glow/${folder}${name}-glow.webp`;
  return {
    [path('superior')]: () => glow(superior),
    [path('epic')]: () => glow(epic),
    [path('legendary')]: () => glow(legendary),
  };
}
