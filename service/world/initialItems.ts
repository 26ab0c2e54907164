/*
 * Decides which cards, stickers and packs users own when a world starts. The demo user and the
 * rival get large collections, other verified users small ones, and some users also get physical
 * cards. Everything goes through one item factory, which numbers items in the order they are
 * added, so the order of the steps below fixes ids and mint numbers. The result is memoized by
 * seed, and each world continues from the numbering returned at the end.
 */
import type { Card, CardTemplate, Sticker } from '@service/records';
import { tierOf } from './catalogue/tiers';
import { type InitialItem, indexInitialItems, type OwnedPack } from './inventory';
import { createItemFactory } from './itemFactory';
import { memoizeBySeed } from './parts';
import type { Random } from './random';
import { DEMO, RIVAL } from './seedUsers';
import { DAY } from './time';
import type { World } from './World';

const FIRST_ID = 100_001;

/** More copies of one card than the counter on its tile can show. */
const HOARD = 120;

/** About how many users own cards of each physical collection: enough for several pages of its leaderboard. */
const PHYSICAL_COLLECTORS = 50;

/** Rare cards are picked less often. */
function createTemplatePicker(templates: readonly CardTemplate[], random: Random) {
  // Running totals of the weights. A Common card of 2022 (300) followed by an Uncommon one of 2021
  // (50) gives 300 and 350, so a place of 320 picks the second.
  const ends: number[] = [];
  let total = 0;
  for (const { treatment, season } of templates) {
    // Users have more cards of the current season.
    total += tierOf(treatment.tier).weight * (season.id === '2022' ? 3 : 1);
    ends.push(total);
  }
  return () => {
    const place = random.fraction() * total;
    // Binary search for the first total above `place`. A template of weight 0 has the same total
    // as the one before it, so it is passed over as long as some template has a weight.
    let low = 0;
    let high = ends.length - 1;
    while (low < high) {
      const middle = (low + high) >> 1;
      if ((ends[middle] ?? 0) > place) high = middle;
      else low = middle + 1;
    }
    // Undefined if there are no templates, which is why `give` checks the result.
    return templates[low];
  };
}

type WorldStart = Pick<World, 'seed' | 'random' | 'users' | 'catalogue'>;

export type InitialItems = ReturnType<typeof createInitialItems>;

export const createInitialItems = memoizeBySeed(({ random: randomFor, users, catalogue }: WorldStart) => {
  const { cardTemplates, stickerTemplates, packTemplates } = catalogue;
  const demo = users.byEmail(DEMO.email);
  const rival = users.byEmail(RIVAL.email);

  const itemRandom = randomFor('items');
  // Cuts off the last 12 digits, which the factory fills with the item's id in hexadecimal: 100001
  // becomes 0000000186a1.
  const uuidStart = itemRandom.uuid().slice(0, -12);
  const itemFactory = createItemFactory(catalogue, {
    nextId: FIRST_ID,
    uuidStart,
    random: itemRandom,
    taken: new Map(),
  });
  const cards: InitialItem<Card>[] = [];
  const stickers: InitialItem<Sticker>[] = [];
  // Only what identifies a pack and its owner. Each world builds the full pack, with its template,
  // in `createItems`.
  const packs: Pick<OwnedPack, 'id' | 'packTemplateId' | 'userId'>[] = [];

  const addCard = (templateId: number, userId: number, ago: number, source = 'pack') =>
    void cards.push({ item: itemFactory.card(templateId, userId), source, ago });
  const addPack = (packTemplateId: number, userId: number) =>
    void packs.push({ id: itemFactory.newId(), packTemplateId, userId });

  // Who gets what is drawn from a different generator than the items' own numbers.
  const random = randomFor('collections');
  const pickTemplate = createTemplatePicker(cardTemplates, random);
  function give(userId: number, cardCount: number, stickerCount: number) {
    for (let count = 0; count < cardCount; count++) {
      const template = pickTemplate();
      if (template) addCard(template.id, userId, random.whole(2, 400) * DAY);
    }
    for (let count = 0; count < stickerCount; count++) {
      const { id } = random.pick(stickerTemplates);
      const ago = random.whole(2, 400) * DAY;
      stickers.push({ item: itemFactory.sticker(id, userId), source: 'pack', ago });
    }
  }

  // Unverified users and the demo user are skipped after the draw, not replaced, so a collection
  // can have fewer collectors than `PHYSICAL_COLLECTORS`.
  function givePhysicalCards() {
    const choice = randomFor('physical cards');
    for (const { collection, cardTemplateIds } of catalogue.collections) {
      if (!collection.physical) continue;
      for (const { id, verifiedEmail } of choice.some(users.all(), PHYSICAL_COLLECTORS)) {
        if (!verifiedEmail || id === demo?.id) continue;
        for (const templateId of choice.some(cardTemplateIds, choice.whole(1, cardTemplateIds.length))) {
          addCard(templateId, id, choice.whole(2, 300) * DAY, 'qr');
        }
      }
    }
  }

  if (demo) {
    // Complete some collections. Also add cards of objects (inserts) and cards with an in-game item (relics), which
    // packs rarely or never contain.
    const complete = cardTemplates.filter(
      ({ season, treatment }) => season.id === '2022' && ['Common', 'Team Tier'].includes(treatment.tier),
    );
    const rewards = random.some(
      cardTemplates.filter(({ cardType }) => cardType === 'insert' || cardType === 'relic'),
      40,
    );
    // One copy of each, so the collections are complete whatever the random cards below bring.
    for (const { id } of [...complete, ...rewards]) addCard(id, demo.id, random.whole(2, 90) * DAY);
    give(demo.id, 2000, 120);
    for (const { id, acquireType } of packTemplates) {
      // The demo user gets a random number of each store pack, possibly none, but exactly one of
      // every other pack, so those can always be tried.
      const amount = acquireType.includes('store') ? random.whole(0, 3) : 1;
      for (let count = 0; count < amount; count++) addPack(id, demo.id);
    }
  }
  if (rival) {
    give(rival.id, 500, 40);
    for (const { id } of packTemplates.slice(0, 6)) addPack(id, rival.id);
  }
  for (const { id, verifiedEmail } of users.all()) {
    // If the demo user or rival is missing, its id is undefined here and excludes nobody.
    if (id !== demo?.id && id !== rival?.id && verifiedEmail) give(id, random.whole(8, 30), 2);
  }
  givePhysicalCards();
  if (demo) {
    // `inCirculation` is 0 for unlimited editions, so the many copies cannot exceed an edition's
    // size.
    const hoarded = cardTemplates.find(({ season, inCirculation }) => season.id === '2022' && !inCirculation);
    for (let count = 0; hoarded && count < HOARD; count++) addCard(hoarded.id, demo.id, 0);
  }
  // Runs after the last item is added: `newId` takes the next free id, and a world's factory gives
  // exactly that id to its first new item. The generator is shared by worlds with this seed, so
  // `createItems` works on a copy of it.
  return {
    cards: indexInitialItems(({ cardTemplateId }) => cardTemplateId, cards),
    stickers: indexInitialItems(({ stickerTemplateId }) => stickerTemplateId, stickers),
    packs,
    numbering: { nextId: itemFactory.newId(), uuidStart, random: itemRandom, taken: itemFactory.taken },
  };
});
