/** Links into the app, each with a text on the screen that it opens. */
export const LINKS: [link: string, text: RegExp][] = [
  ['nuvra://csgo/2022/packs', /^Season 2022 Premium Pack$/],
  ['nuvra://csgo/2022/packs/owned', /^My Packs$/],
  ['nuvra://csgo/2022/funds/boosts', /^Add Funds$/],
  ['nuvra://csgo/2022/market/card/1', /^View Listings$/],
  ['nuvra://csgo/2022/trades/1', /^View Trade$/],
  ['nuvra://csgo/2022/leaderboards', /^Library Leaderboard$/],
  ['nuvra://csgo/2022/achievements', /^Quests$/],
  ['nuvra://csgo/2022/spinner', /^Prize Wheel$/],
  ['nuvra://csgo/2022/game/rosters', /^My Rosters$/],
  ['nuvra://csgo/2022/game/challenges', /^PVP Challenges$/],
  ['nuvra://csgo/2022/game/open-battles', /^PVP Open Battles$/],
  ['nuvra://csgo/2022/game/pvp', /^Zarn$/],
  ['nuvra://user/carefulcat', /^carefulcat/],
  ['nuvra://qr/BOX-MINE', /^Already Owned$/],
];
