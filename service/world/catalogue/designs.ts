import type { CardType } from '@service/records';
import { FOUNDER_SEASON } from './seasons';

/** Designation of relics (cards that come with an in-game item) whose item was never used in a match. */
export const UNUSED_RELIC = 'non-game_used,_unredeemed_relics';

/** What to create in a category's season: one treatment (a card design) and the card templates that use it. */
export interface Design {
  cardType: CardType;
  tier: string;
  /** Name of the treatment (the design that the cards share). By default, the name of the tier. */
  name?: string;
  /** The layout of the card's front, such as 'full_2019'. */
  variation: string;
  /** Number of card templates. There are fewer if the category doesn't have that many players, teams or streamers. */
  amount: number;
  /** Kind of the cards, such as 'Team' or 'Event'. By default, 'Player'. */
  designation?: string;
  /** Name of the collection. By default, the tier. Designs with the same collection name share one collection. */
  collection?: string;
  /** Puts the collection into one of the Library's groups: 'event_primary', 'zuq_primary' … */
  collectionType?: string;
  isPhysical?: boolean;
}

/** `variation` of player cards by season and tier. All others are 'standard'. */
const PLAYER_VARIATIONS: Record<string, Record<string, string>> = {
  [FOUNDER_SEASON]: { Uncommon: 'full', 'Tier 2 Epic': 'full', 'Tier 3 Legendary': 'full' },
  2018: {
    'Tier 1 Superior': 'full',
    'Tier 2 Epic': 'full',
    'Tier 3 Legendary': 'full',
    'FACEIT Major 2018': 'faceit_major_2018_player_card',
    'Blast Pro Series 2018': 'blast_istanbul_2018_player_card',
    'Blast Pro Series 2018 Holographic': 'blast_istanbul_2018_player_card',
  },
  2019: {
    Common: 'base_2019',
    Onboarding: 'base_2019',
    Uncommon: 'full_2019',
    Roles: 'full_2019_role',
    'Mastery Roles': 'full_2019_role',
    'Legendary Roles': 'full_2019_role',
    'Tier 1 Superior': 'full_2019_both',
    'Tier 2 Epic': 'full_2019',
    'Tier 3 Legendary': 'full_minimal',
    'Limited Editions': 'relic_2019',
    'Top Frags': 'csgo_clip',
  },
};

const INSERT_VARIATIONS_2019 = [
  'base_2019',
  'insert2019',
  'full_minimal',
  'streamer_mintBottomMiddle',
  'currency_2019',
];

function esportsDesigns(season: string): Design[] {
  const player = (tier: string, amount: number, more: Partial<Design> = {}): Design => ({
    cardType: 'player',
    tier,
    amount,
    variation: PLAYER_VARIATIONS[season]?.[tier] ?? 'standard',
    ...more,
  });
  const team = (variation: string, amount: number): Design => ({
    cardType: 'team',
    tier: 'Team Tier',
    designation: 'Team',
    variation,
    amount,
  });
  const insert = (tier: string, place: number, more: Partial<Design> = {}): Design => ({
    cardType: 'insert',
    tier,
    amount: 2,
    variation: season === '2019' ? (INSERT_VARIATIONS_2019[place] ?? 'standard') : 'standard',
    ...more,
  });
  const event = (tier: string, name: string, amount = 5) =>
    player(tier, amount, { name, designation: 'Event', collection: name, collectionType: 'event_primary' });

  const events: Record<string, Design[]> = {
    [FOUNDER_SEASON]: [event('Special Editions', 'Founders Cup')],
    2018: [
      event('FACEIT Major 2018', 'Autumn Major 2018'),
      event('Blast Pro Series 2018', 'Istanbul 2018'),
      {
        ...event('Blast Pro Series 2018 Holographic', 'Istanbul 2018', 3),
        name: 'Istanbul 2018 Holographic',
      },
    ],
  };
  const teams: Record<string, Design[]> = {
    2018: [team('faceit_major_2018_team_card', 12)],
    2019: [team('full_2019', 6), { ...team('base_2019', 6), name: 'Team Base' }],
  };
  const isLate = Number(season) >= 2019;
  const isCurrent = season === '2022';
  return [
    player('Common', isCurrent ? 40 : 15),
    player('Uncommon', 8),
    player('Roles', 5),
    player('Tier 1 Superior', 7),
    player('Mastery Roles', 4),
    player('Tier 2 Epic', 5),
    player('Legendary Roles', 3),
    player('Tier 3 Legendary', 4),
    player('Onboarding', 3),
    ...(teams[season] ?? [team('standard', 12)]),
    ...(events[season] ?? [event('Special Editions', `Harbour Open ${season}`)]),
    player('The Headliners', 3),
    player('Limited Editions', 3),
    ...(isLate ? [player('Top Frags', 3)] : []),
    {
      cardType: 'relic',
      tier: 'Limited Editions',
      name: 'Relics',
      designation: UNUSED_RELIC,
      variation: season === '2019' ? 'relic_2019' : 'standard',
      amount: 3,
    },
    insert('Crafting', 0),
    insert('Rewards', 1),
    insert('Redeemable', 2),
    insert('Spinner', 3),
    insert('Special Editions', 4, {
      name: 'Loadout',
      collection: 'Armoury',
      collectionType: 'zuq_primary',
    }),
    ...(isLate
      ? [player('Special Editions', 6, { name: 'Boxed Set', collection: 'Boxed Set', isPhysical: true })]
      : []),
  ];
}

const streamer = (tier: string, variation: string, amount: number, name?: string): Design => ({
  cardType: 'streamer',
  tier,
  variation,
  amount,
  name,
});

const STREAMER_DESIGNS: Design[] = [
  streamer('Streamers', 'streamer_full', 14),
  streamer('Tier 1 Superior', 'streamer_mintBottomRight', 7),
  streamer('Tier 2 Epic', 'tier2_streamer', 5),
  streamer('Tier 3 Legendary', 'tier3_streamer', 4),
  streamer('Special Editions', 'artwork_streamer', 4, 'Artwork'),
  streamer('Top Frags', 'streamer_clips', 3, 'Clips'),
  streamer('The Headliners', 'streamer_millions', 3),
  streamer('Limited Editions', 'streamer_mintBottomMiddle', 3),
  { cardType: 'insert', tier: 'Rewards', variation: 'streamer_mintBottomMiddle', amount: 2 },
];

const mobilePlayer = (tier: string, amount: number): Design => ({
  cardType: 'player',
  tier,
  variation: 'standard',
  amount,
});

const MOBILE_DESIGNS: Design[] = [
  mobilePlayer('Common', 20),
  mobilePlayer('Uncommon', 8),
  mobilePlayer('Tier 1 Superior', 6),
  mobilePlayer('Tier 2 Epic', 4),
  mobilePlayer('Tier 3 Legendary', 3),
  { cardType: 'team', tier: 'Team Tier', designation: 'Team', variation: 'standard', amount: 4 },
  { cardType: 'relic', tier: 'Limited Editions', name: 'Relics', variation: 'standard', amount: 2 },
];

/** The list is empty if the category had no cards in that season. */
export function designsOf(categoryId: number, season: string): Design[] {
  if (categoryId === 1) return esportsDesigns(season);
  if (categoryId === 2 && Number(season) >= 2019) return STREAMER_DESIGNS;
  if (categoryId === 4 && Number(season) >= 2021) return MOBILE_DESIGNS;
  if (categoryId === 5 && Number(season) >= 2021) return STREAMER_DESIGNS.slice(0, 5);
  return [];
}
