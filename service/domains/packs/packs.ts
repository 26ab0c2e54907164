/*
 * Sets up the routes for browsing, counting, buying and opening packs, and two development actions
 * that give packs away or change one in the store. It also starts the timers that release packs
 * and repeat sales. The routes check who owns a pack and whether it can be opened, then leave the
 * work to buyPacks and openPack. They rely on refuse to end the request, as the code after it
 * assumes that the check has passed.
 */
import { pageOf } from '../../core/paging';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { isInSeasons } from '../../world/catalogue/seasons';
import { HOUR } from '../../world/time';
import { advanceQuests } from '../quests/book';
import { openPack } from './contents';
import { buyPacks } from './purchase';
import { runSales } from './sales';

/**
 * How long to wait before an opened pack counts for quests, in milliseconds. A completed quest would interrupt the
 * reveal.
 */
const QUEST_DELAY = 25_000;

export const packs: Domain = ({ api, world, dev }) => {
  const { catalogue, clock, items, users } = world;
  runSales(world);

  // The lists and the count share this function, so they agree on what is unopened: packs on the
  // market are left out. The filter makes a new array, so sorting it doesn't reorder the stored
  // packs.
  const unopened = (userId: number, categoryId: number) =>
    items.packs
      .of(userId)
      .filter(({ isMarketList, packTemplate }) => !isMarketList && packTemplate.categoryId === categoryId)
      // In the same order as in the store.
      .sort((one, other) => one.packTemplateId - other.packTemplateId || one.id - other.id);

  api.get('packs', ({ query }) => {
    const categoryId = query.number('categoryId') ?? 1;
    const requested = query.texts('season');
    // Without a requested season, all packs of the category match. Otherwise one season in common
    // is enough.
    const templates = catalogue.packTemplates.filter(
      (template) =>
        template.categoryId === categoryId &&
        (requested.length === 0 ||
          template.properties.seasons.some((season) => isInSeasons(season, requested))),
    );
    return pageOf(templates, query).entries;
  });

  api.get('packs/template/:packTemplateId', ({ path }) => catalogue.packTemplate(path.id('packTemplateId')));

  api.get('packs/contains', ({ query }) => {
    // Looks at the first id alone, and a sticker takes precedence over a card. The condition has
    // to match that of drawStickers, or the app would name packs that can't hold the sticker.
    const [stickerTemplateId] = query.ids('stickerTemplateIds');
    if (stickerTemplateId !== undefined) {
      const { categoryId, properties } = catalogue.stickerTemplate(stickerTemplateId);
      return catalogue.packTemplates.filter(
        (template) =>
          template.categoryId === categoryId && isInSeasons(properties.season, template.properties.seasons),
      );
    }
    const [cardTemplateId = 0] = query.ids('cardTemplateIds');
    const treatmentId = catalogue.findCardTemplate(cardTemplateId)?.treatmentId;
    // Compares treatments because drawCards picks a treatment before a card. For an unknown card
    // the treatment id is undefined, which equals none of the ids in the odds, so the list is
    // empty.
    return catalogue.packTemplates.filter(({ treatmentsChance }) =>
      treatmentsChance.some((odds) => odds.treatmentId === treatmentId),
    );
  });

  api.get('packs/count', ({ query, user }) => ({
    total: unopened(user.id, query.number('categoryId') ?? 1).length,
  }));

  api.get('packs/user', ({ query, user }) => ({
    packs: pageOf(unopened(user.id, query.number('categoryId') ?? 1), query).entries,
  }));

  // Unlike the route for the user's own packs, this one returns the whole list without paging.
  api.get('packs/user/:userId', ({ path, query }) => ({
    packs: unopened(path.id('userId'), query.number('categoryId') ?? 1),
  }));

  api.post('packs/buy', ({ body, user }) =>
    buyPacks(world, user.id, catalogue.packTemplate(body.id('packTemplateId')), body.number('amount') ?? 1),
  );

  api.post('packs/open2', ({ body, user }) => {
    const pack = items.packs.find(body.id('packId'));
    // A pack that doesn't exist has an undefined owner, so it gets the same answer as a pack of
    // another user.
    if (pack?.userId !== user.id) return refuse('You don’t have this pack, or you’ve already opened it.');
    if (pack.isMarketList) refuse('This pack is on the market. Take it off the market to open it.');
    if (pack.packTemplate.comingSoon) refuse('This pack can’t be opened yet.');
    const contents = openPack(world, pack, user.id);
    // Scheduled after openPack, so a refused opening doesn't count for quests. The callback still
    // reads the category from the pack object, although the pack has been removed from the items
    // by then.
    clock.later('The quest of an opened pack', QUEST_DELAY, () =>
      advanceQuests(world, user.id, 'openPack', 1, pack.packTemplate.categoryId),
    );
    return contents;
  });

  const named = (name: string) =>
    catalogue.packTemplates.find((template) => template.name === name) ??
    refuse(`There’s no pack called "${name}".`);
  const names = catalogue.packTemplates.map(({ name }) => name);

  dev.action('grant-packs', 'Give packs', { user: 'collector', pack: names, amount: 1 }, (input) => {
    const { id } = users.named(input.text('user'));
    const template = named(input.text('pack'));
    // At most 100 packs at once: a request for 250 gives 100.
    const amount = Math.min(input.number('amount') ?? 1, 100);
    return Array.from({ length: amount }, () => items.addPack(template.id, id).id);
  });
  dev.action(
    'change-pack',
    'Change a store pack',
    { pack: names, inventoryCount: 100, sale: [false, true].map(String), saleCost: 100, hoursLeft: 24 },
    (input) => {
      const template = named(input.text('pack'));
      // Changes the catalogue's own template, so the store and buyPacks see the new values
      // immediately. A missing input keeps the current value. When a sale repeats, repeatSales
      // replaces the stock and the end date again, but leaves the sale flag and the sale price.
      template.inventoryCount = input.number('inventoryCount') ?? template.inventoryCount;
      template.sale = input.flag('sale') ?? template.sale;
      template.saleCost = input.number('saleCost') ?? template.saleCost;
      const hours = input.number('hoursLeft');
      if (hours !== undefined) template.purchaseEnd = clock.date(hours * HOUR);
      return template;
    },
  );
};
