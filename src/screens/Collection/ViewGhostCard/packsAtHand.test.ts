import { createService } from '@service/createService';
import { canBeHad } from './packsAtHand';

test('a card is not in packs that are sold out, announced, over, or only for others', () => {
  const { catalogue, clock } = createService({ seed: 'test' }).world;
  const outOfReach = catalogue.packTemplates.filter((pack) => !canBeHad(pack, clock.now()));
  expect(outOfReach.map(({ name }) => name)).toEqual([
    'Headliner Pack',
    'Winter Finals Pack',
    'Autumn Finals Pack',
    'Starter Pack',
    'Collector Box',
    'Museum Pack',
  ]);
});
