import type { CardTemplate } from '@service/records';
import { tierOf } from './catalogue/tiers';
import type { Random } from './random';
import { DEMO, RIVAL } from './seedUsers';
import { DAY } from './time';
import type { World } from './World';

/** More copies of one card than a tile can tell. */
const HOARD = 120;

/** Of each physical collection. */
const PHYSICAL_COLLECTORS = 50;

/** Draws card templates as packs would: common ones often, rare ones seldom. */
function createDraw(templates: readonly CardTemplate[], random: Random) {
  const ends: number[] = [];
  let total = 0;
  for (const { treatment, season } of templates) {
    // Most collectors have begun lately.
    total += tierOf(treatment.tier).weight * (season.id === '2022' ? 3 : 1);
    ends.push(total);
  }
  return () => {
    const place = random.fraction() * total;
    let low = 0;
    let high = ends.length - 1;
    while (low < high) {
      const middle = (low + high) >> 1;
      if ((ends[middle] ?? 0) > place) high = middle;
      else low = middle + 1;
    }
    return templates[low];
  };
}

/** Enough people hold physical cards for a leaderboard of several pages. */
function seedPhysicalCards({ catalogue, items, users, clock, random: randomFor }: World) {
  const random = randomFor('physical cards');
  const demo = users.byEmail(DEMO.email);
  for (const { collection, cardTemplateIds } of catalogue.collections) {
    if (!collection.physical) continue;
    for (const { id, verifiedEmail } of random.some(users.all(), PHYSICAL_COLLECTORS)) {
      if (!verifiedEmail || id === demo?.id) continue;
      for (const templateId of random.some(cardTemplateIds, random.whole(1, cardTemplateIds.length))) {
        clock.ago(random.whole(2, 300) * DAY, () => void items.mintCard(templateId, id, 'qr'));
      }
    }
  }
}

/** What everybody owns at the start. */
export function seedItems(world: World) {
  const { catalogue, items, users, clock, random: randomFor } = world;
  const random = randomFor('collections');
  const { cardTemplates, stickerTemplates, packTemplates } = catalogue;
  const draw = createDraw(cardTemplates, random);

  function give(userId: number, cards: number, stickers: number) {
    for (let count = 0; count < cards; count++) {
      const template = draw();
      if (template) clock.ago(random.whole(2, 400) * DAY, () => void items.mintCard(template.id, userId));
    }
    for (let count = 0; count < stickers; count++) {
      const { id } = random.pick(stickerTemplates);
      clock.ago(random.whole(2, 400) * DAY, () => void items.mintSticker(id, userId));
    }
  }

  const demo = users.byEmail(DEMO.email);
  const rival = users.byEmail(RIVAL.email);
  if (demo) {
    // Some collections complete, and a few of what no pack holds.
    const complete = cardTemplates.filter(
      ({ season, treatment }) => season.id === '2022' && ['Common', 'Team Tier'].includes(treatment.tier),
    );
    const rewards = random.some(
      cardTemplates.filter(({ cardType }) => cardType === 'insert' || cardType === 'relic'),
      40,
    );
    for (const { id } of [...complete, ...rewards]) {
      clock.ago(random.whole(2, 90) * DAY, () => void items.mintCard(id, demo.id));
    }
    give(demo.id, 2000, 120);
    for (const { id, acquireType } of packTemplates) {
      const amount = acquireType.includes('store') ? random.whole(0, 3) : 1;
      for (let count = 0; count < amount; count++) items.addPack(id, demo.id);
    }
  }
  if (rival) {
    give(rival.id, 500, 40);
    for (const { id } of packTemplates.slice(0, 6)) items.addPack(id, rival.id);
  }
  for (const { id } of users.all()) {
    if (id !== demo?.id && id !== rival?.id && users.byId(id)?.verifiedEmail)
      give(id, random.whole(8, 30), 2);
  }
  seedPhysicalCards(world);
  if (demo) {
    const hoarded = cardTemplates.find(({ season, inCirculation }) => season.id === '2022' && !inCirculation);
    for (let count = 0; hoarded && count < HOARD; count++) items.mintCard(hoarded.id, demo.id);
  }
}
