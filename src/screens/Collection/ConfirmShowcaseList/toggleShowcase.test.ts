import { shelves } from '@service/domains/showcase';
import { MINUTE } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { listenTo } from '@/testing/orders/listenTo';
import { startSignedIn } from '@/testing/startSignedIn';
import { toggleShowcase } from './toggleShowcase';

stopTheClock();

test('while the outcome of one change is unknown, the next one has to wait, so that neither is lost', async () => {
  const { connection, store, user } = await startSignedIn();
  const { world, dev } = connection;
  const shown = () => shelves(world).get(user.id)?.cards ?? [];
  const [one, other] = world.items.cards
    .of(user.id)
    .filter((card) => card.status === 'available' && !shown().includes(card));
  if (!one || !other) throw new Error('Nothing to show');
  const { hear, wait } = listenTo(store);
  const add = ({ id }: typeof one) =>
    store.dispatch(toggleShowcase({ type: 'card', id, direction: 'in', onDone: () => undefined }));

  await dev('fault', { path: 'showcase/update2', kind: 'late', seconds: 10, times: 1 });
  for (const card of [one, other]) {
    add(card);
    expect(await hear()).toMatch(/^No answer yet/);
  }
  expect(await wait(3 * MINUTE)).toMatch(/added card: That was your earlier change\./);
  expect(shown()).toContain(one);

  add(other);
  await hear();
  expect(shown()).toEqual(expect.arrayContaining([one, other]));
});
