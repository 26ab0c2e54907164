/*
 * Checks which design `chooseCardBack` picks for minimal cards that differ in type, category,
 * season, variation and relic. Each table row gives the expected design name, the card type and
 * the remaining traits, and the comparison is by `name`, so renaming a design breaks its rows.
 * Rows that fit several designs pin down the order of the list in `backs.ts`.
 */
import type { Card, CardType } from '@/data/records';
import { chooseCardBack } from './backs';

/**
 * What a row may vary. An omitted `categoryId` becomes 1, the esports category, so rows for other
 * categories have to state theirs.
 */
interface Traits {
  categoryId?: number;
  season?: string | number;
  variation?: string;
  hasRelic?: boolean;
}

/**
 * Builds just enough of a card for the choice, and the cast covers the absent fields. An empty
 * object is enough as a relic, because only its presence counts.
 */
const aCard = (cardType: string, { categoryId = 1, season, variation, hasRelic }: Traits): Card =>
  ({
    id: 1,
    relic: hasRelic ? {} : undefined,
    cardTemplate: { cardType: cardType as CardType, categoryId, treatment: { season, variation } },
  }) as Card;

test.each<[string, string, Traits]>([
  ['PlayerCardBack2019', 'player', { season: '2019', variation: 'full_2019' }],
  ['PlayerCardBack2020', 'player', { season: '2020' }],
  ['PlayerCardBack2021', 'player', { season: '2021' }],
  ['PlayerCardBack2022', 'player', { season: '2022' }],
  ['NonPlayerCardBack2019', 'insert', { season: '2019' }],
  ['NonPlayerCardBack2020', 'team', { season: '2020' }],
  ['NonPlayerCardBack2022', 'relic', { season: '2022' }],
  ['BlastCardBack', 'player', { season: '2018', variation: 'blast_istanbul_2018_player_card' }],
  ['FaceitPlayerCardBack', 'player', { season: '2018', variation: 'faceit_major_2018_player_card' }],
  ['FaceitTeamCardBack', 'team', { season: '2018', variation: 'faceit_major_2018_team_card' }],
  ['DefaultCardBack', 'player', { season: 'First Edition', variation: 'full' }],
  // These cards have no design of their own.
  ['DefaultCardBack', 'team', { season: '2021' }],
  ['DefaultCardBack', 'player', { season: '2031' }],

  // The season takes precedence over the event. The relic design only applies in its own season.
  ['NonPlayerCardBack2019', 'team', { season: '2019', variation: 'faceit_major_2018_team_card' }],
  ['RelicCardBack2019', 'player', { season: '2019', variation: 'relic_2019' }],
  ['NonPlayerCardBack2019', 'relic', { season: '2019', variation: 'relic_2019' }],
  ['PlayerCardBack2020', 'player', { season: '2020', variation: 'relic_2019' }],
  // In the esports category, an attached relic makes no difference.
  ['PlayerCardBack2020', 'player', { season: '2020', hasRelic: true }],

  ['OtherCategoryPlayerCardBack', 'player', { categoryId: 2, season: '2019', hasRelic: true }],
  ['CardRelicBack', 'team', { categoryId: 2, hasRelic: true }],
  ['CardRelicBack', 'relic', { categoryId: 4, hasRelic: true }],
  ['RelicCardBack2019', 'relic', { categoryId: 5 }],
  ['InsertCardBack', 'insert', { categoryId: 2, season: '2022' }],
  ['TeamCardBack', 'team', { categoryId: 4 }],
  ['StreamerCardBack', 'streamer', { categoryId: 2 }],
])('%s is the back of a %s card with %j', (name, cardType, traits) => {
  // With `?.`, a card without a back fails as a wrong name instead of throwing.
  expect(chooseCardBack(aCard(cardType, traits))?.name).toBe(name);
});

// The last design in the list asks for nothing but the esports category, so it also catches types
// that no design mentions.
test('a card of an unknown type only has a back in the esports category', () => {
  expect(chooseCardBack(aCard('poster', { categoryId: 2 }))).toBeUndefined();
  expect(chooseCardBack(aCard('poster', {}))?.name).toBe('DefaultCardBack');
});
