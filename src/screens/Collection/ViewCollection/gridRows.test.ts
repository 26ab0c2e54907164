/*
 * Checks the path from templates to grid rows: buildTemplateSections sorts and groups them, then
 * gridRows cuts them into rows of tiles and applies the trade filter. The grid helper runs both
 * steps and turns each row into a short text, so an expected grid reads from top to bottom.
 * Records are cast from the few fields that these steps read.
 */
import type { CardTemplate, Collection, StickerTemplate, UserCollection } from '@/data/records';
import { gridRows, type TradeFilter } from './gridRows';
import { buildTemplateSections } from './sections';

/** Creates a card template. The subject "b/kvartz/Player" has a team, a handle and a designation; a dot means none. */
function card(id: number, subject = '././.', treatment = 'base'): CardTemplate {
  const [team, handle, designation] = subject.split('/').map((part) => (part === '.' ? undefined : part));
  // The treatment's id comes from the first letter of its name, so "base" and "Gold" differ. Two
  // names with the same first letter would count as one treatment and give no sections.
  return {
    id,
    cardType: 'player',
    treatmentId: treatment.charCodeAt(0),
    treatment: { name: treatment, designation },
    team: team && { name: team },
    player: handle && { handle },
  } as unknown as CardTemplate;
}

const sticker = (id: number, title?: string) => ({ id, title }) as StickerTemplate;

const collection = (fields: Partial<Collection> = {}) =>
  ({ collection: { groupTreatments: true, ...fields } }) as UserCollection;

/** The grid's rows as texts. */
function grid(
  cards: CardTemplate[],
  {
    of = collection(),
    stickers = [],
    owned = {},
    trade,
  }: {
    of?: UserCollection;
    stickers?: StickerTemplate[];
    owned?: Record<number, number[]>;
    trade?: TradeFilter;
  } = {},
) {
  // Sticker 90 is owned in each grid, and no other sticker is. Owned cards come from the caller.
  return gridRows(buildTemplateSections(of, cards, stickers, owned, { 90: [1] }), trade).map((row) => {
    if ('templates' in row) return `${row.kind}: ${row.templates.map(({ id }) => id).join(' ')}`;
    if (!('section' in row)) return row.kind;
    const { title, count, total, percentage } = row.section;
    return `${title} ${count}/${total} ${percentage}%`;
  });
}

test('cards are sorted by team, handle and designation, followed by stickers sorted by title', () => {
  const cards = [
    card(1, './zed/.'),
    card(2, 'b/ann/.'),
    card(3, 'A/bob/Team'),
    card(4, 'A/Bob/Event'),
    card(5, 'A/ann/.'),
    card(6, 'b/./.'),
    card(7, 'b/ann/.'),
  ];
  const stickers = [sticker(8), sticker(7, 'zeta'), sticker(90, 'Eta')];
  // Case is ignored, so Bob and bob tie and the designation decides: Event before Team. Cards 2
  // and 7 tie completely and keep their input order. A missing value sorts last, as with card 6
  // within team b, card 1 without a team and sticker 8 without a title. Stickers start a new row
  // even though the last card row has space.
  expect(grid(cards, { stickers })).toEqual(['card: 5 4 3', 'card: 2 7 6', 'card: 1', 'sticker: 90 7 8']);
});

const GOLD_AND_BASE = [card(1, 'a/a/.', 'Gold'), ...[2, 3, 4, 5].map((id) => card(id))];

test('each of several treatments has its own section with the user’s progress, sorted by title', () => {
  const shown = {
    stickers: [sticker(90, 'one'), sticker(91, 'two')],
    owned: { 2: [20], 4: [40, 41], 1: [10] },
  };
  // Two of the four base cards are owned, 2 and 4. The second copy of card 4 doesn't raise the
  // count.
  expect(grid(GOLD_AND_BASE, shown)).toEqual([
    'base 2/4 50%',
    'card: 2 3 4',
    'card: 5',
    'Gold 1/1 100%',
    'card: 1',
    'Stickers 1/2 50%',
    'sticker: 90 91',
  ]);
});

test.each([
  ['one treatment', GOLD_AND_BASE.slice(1), {}],
  ['a collection that doesn’t want them', GOLD_AND_BASE, { groupTreatments: false }],
  ['teams', GOLD_AND_BASE, { tiers: 'Team Tier' }],
  ['streamers', GOLD_AND_BASE, { tiers: 'Streamers' }],
])('there are no sections for %s', (_, cards, fields) => {
  // The first row is enough to tell, since a grid with sections would start with a heading.
  expect(grid(cards, { of: collection(fields) })[0]).toMatch(/^card: /);
});

describe('for a trade', () => {
  const owned = { 2: [20], 3: [30] };

  // The expected rows differ for Gold, of which the owner has no card. Its heading stays when
  // nothing is filtered by need, but goes once notNeeded is given, because no listed card is
  // needed. Card 2 stays in its section since card 3 is needed. The headings still count the whole
  // section, so base remains 2/4.
  test.each<[string, Partial<Collection>, TradeFilter['notNeeded'], string[]]>([
    ['only the owner’s cards are listed', { groupTreatments: false }, undefined, ['card: 2 3']],
    ['cards that the other user has are left out', { groupTreatments: false }, { 2: [5] }, ['card: 3']],
    ['a section without cards stays', {}, undefined, ['base 2/4 50%', 'card: 2 3', 'Gold 0/1 0%']],
    ['a section stays complete if any of its cards is needed', {}, { 2: [5] }, ['base 2/4 50%', 'card: 2 3']],
  ])('%s', (_, fields, notNeeded, rows) => {
    const trade = { ownedCardIds: owned, notNeeded };
    expect(grid(GOLD_AND_BASE, { of: collection(fields), owned, trade })).toEqual(rows);
  });

  // With sections, this would leave two headings and no tiles. The result must be empty for the
  // grid to show its message.
  test('nothing is listed if the owner has none of the cards', () => {
    expect(grid(GOLD_AND_BASE, { trade: { ownedCardIds: {} } })).toEqual([]);
  });
});

test('a card and a sticker with the same id have different keys', () => {
  // A single treatment gives no headings, so the two keys belong to the card row and the sticker
  // row.
  const sections = buildTemplateSections(collection(), [card(7)], [sticker(7, 'one')], {}, {});
  const keys = gridRows(sections).map(({ key }) => key);
  expect(new Set(keys).size).toBe(2);
});
