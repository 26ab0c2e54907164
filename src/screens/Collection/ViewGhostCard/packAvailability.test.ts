import { createService } from '@service/createService';
import { isObtainable } from './packAvailability';

test('packs are unavailable if they are sold out, announced, expired or only for new users', () => {
  const { catalogue, clock } = createService({ seed: 'test' }).world;
  const outOfReach = catalogue.packTemplates.filter((pack) => !isObtainable(pack, clock.now()));
  expect(outOfReach.map(({ name }) => name)).toEqual([
    'Headliner Pack',
    'Winter Finals Pack',
    'Autumn Finals Pack',
    'Starter Pack',
    'Collector Box',
    'Museum Pack',
  ]);
});
