/*
 * Opens packs from a seeded service and checks the order in which their cards are revealed.
 */
import { createService } from '@service/createService';
import { openPack } from '@service/domains/packs/contents';
import { tierLook } from './tierLook';

test('the cards that are revealed with the strongest effects come last in a pack', () => {
  const { world } = createService({ seed: 'reveal' });
  const userId = world.users.named('collector').id;
  for (const { id, name } of world.catalogue.packTemplates) {
    // Several packs of each template are opened, since one could be in order by chance.
    for (let count = 0; count < 5; count++) {
      const { cards } = openPack(world, world.items.addPack(id, userId), userId);
      const ranks = cards.map(({ cardTemplate }) => tierLook(cardTemplate).rank);
      // The pack's name is on both sides only so that a failure shows which pack it was.
      expect([name, ranks]).toEqual([name, [...ranks].sort()]);
    }
  }
});
