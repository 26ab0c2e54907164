/*
 * Checks the world that `createWorld` builds from a seed and a function for the current time: its
 * catalogue, its items and its clock for delayed tasks. Several tests use and change one shared
 * world, so they don't rely on exact starting counts. Tests that compare worlds or move time
 * create their own.
 */
import type { CardType } from '@service/records';
import type { Items } from './items';
import { DEMO, RIVAL } from './seedUsers';
import { createWorld } from './World';

/**
 * Months count from zero here, so the fixed time is 2 May 2022.
 */
const world = createWorld({ seed: 'test', now: () => Date.UTC(2022, 4, 2) });
const { catalogue, items, users } = world;
const demo = users.named(DEMO.username);
const rival = users.named(RIVAL.username);

test('the catalogue has every card type and every group of collections', () => {
  const types = new Set(catalogue.cardTemplates.map(({ cardType }) => cardType));
  expect(types).toEqual(new Set<CardType>(['player', 'team', 'streamer', 'insert', 'relic']));
  const current = catalogue.collections.filter(
    ({ season, categoryId }) => season === '2022' && categoryId === 1,
  );
  const tiers = current.map(({ collection }) => collection.properties.tiers[0]);
  const kinds = current.map(({ collection }) => collection.properties.types[0]);
  expect(tiers).toEqual(expect.arrayContaining(['Common', 'Crafting', 'Rewards', 'Redeemable', 'Stickers']));
  expect(kinds).toEqual(expect.arrayContaining(['event_primary', 'zuq_primary', 'team_primary']));
  expect(current.some(({ collection }) => collection.physical)).toBe(true);
  for (const { cardTemplateIds } of current) for (const id of cardTemplateIds) catalogue.cardTemplate(id);
});

test('no two items share an id or a mint', () => {
  const all = [...items.cards.all(), ...items.stickers.all(), ...items.packs.all()];
  expect(new Set(all.map(({ id }) => id)).size).toBe(all.length);
  const cards = items.cards.all();
  // A mint number has to be unique only within its template and batch, so the key joins all three:
  // template 7 with batch A and number 12 gives '7 A12'.
  const mints = cards.map((card) => `${card.cardTemplateId} ${card.mintBatch}${card.mintNumber}`);
  expect(new Set(mints).size).toBe(cards.length);
});

test('a transferred card leaves one user and reaches the other', () => {
  const [card] = items.cards.of(demo.id);
  if (!card) throw new Error('The demo user has no card.');
  // The rival may already own copies of this template, so the count is taken before the transfer.
  const before = items.cards.copies(rival.id, card.cardTemplateId).length;
  items.give(card, rival.id, { type: 'trade' });
  expect(items.cards.of(demo.id)).not.toContain(card);
  expect(items.cards.copies(rival.id, card.cardTemplateId)).toHaveLength(before + 1);
  expect(items.template(card.cardTemplateId, rival.id).ownedCardIds).toContain(card.id);
  expect(card.history.at(-1)).toMatchObject({
    type: 'trade',
    sender: { username: DEMO.username },
    receiver: { username: RIVAL.username },
  });
});

test("worlds with the same seed start with the same data, and a change in one doesn't affect the others", () => {
  const createItems = () => createWorld({ seed: 'alike', now: () => Date.UTC(2022, 4, 2) }).items;
  // A string is a snapshot that later changes to the cards can't alter, and comparing strings also
  // compares the order of the items.
  const contentsOf = ({ cards, stickers, packs }: Items) =>
    JSON.stringify([cards, stickers, packs].map((shelf) => shelf.all()));
  const [first, one, other] = [createItems(), createItems(), createItems()];
  const start = contentsOf(first);

  const [given, removed] = one.cards.of(demo.id);
  if (!given || !removed) throw new Error('The demo user has no cards.');
  // Changes the card object itself, which would show up in `other` if the worlds shared their
  // records.
  given.status = 'market';
  one.give(given, rival.id, { type: 'trade' });
  one.cards.remove(removed);
  expect(one.cards.find(removed.id)).toBeUndefined();
  expect(one.cards.all()).not.toContain(removed);
  const minted = one.mintCard(given.cardTemplateId, demo.id);

  expect(contentsOf(other)).toBe(start);
  // This has to follow the comparison, because it changes `other` too. Equal cards mean that
  // giving and removing cards in `one` had no effect on what is minted next.
  expect(other.mintCard(given.cardTemplateId, demo.id)).toEqual(minted);
});

test('a limited edition is complete after its last card', () => {
  const template = catalogue.cardTemplates.find(({ limitedEdition }) => limitedEdition);
  if (!template) throw new Error('There is no limited edition.');
  const mintAll = () => {
    // `<=` makes one attempt more than the edition has cards, so the limit is reached even if none
    // was minted before. With 10 cards, 3 of them minted, the 8th call throws.
    for (let count = 0; count <= template.inCirculation; count++) items.mintCard(template.id);
  };
  expect(mintAll).toThrow('has been minted');
  expect(items.template(template.id).minted).toBe(template.inCirculation);
});

test('tasks run when they are due, in order', () => {
  let now = 0;
  const { clock } = createWorld({ seed: 'test', now: () => now });
  const ended: string[] = [];
  // The later task is added first, so the expected order depends on the due times, not on the
  // order of these calls.
  clock.later('second', 2000, () => ended.push('second'));
  clock.later('first', 1000, () => ended.push('first'));
  clock.later('last', 9000, () => ended.push('last'));
  clock.runDue();
  expect(ended).toEqual([]);
  now = 3000;
  clock.runDue();
  expect(ended).toEqual(['first', 'second']);
  // The time is still 3000, so `finish` has to run the task that is due at 9000 without waiting
  // for it.
  clock.finish();
  expect(ended).toEqual(['first', 'second', 'last']);
});
