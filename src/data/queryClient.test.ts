import { QueryObserver } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import { queryClient } from './queryClient';
import { SHOWS_ITEMS, userItemsChanged } from './userItems';

/** Reads a number of packs that changes; each answer waits until it is let through. */
function watchPacks() {
  const world = { packs: 1 };
  const answers: (() => void)[] = [];
  const observer = new QueryObserver(queryClient, {
    queryKey: ['packs'],
    meta: SHOWS_ITEMS,
    staleTime: Number.POSITIVE_INFINITY,
    queryFn: () => {
      const { packs } = world;
      return new Promise<number>((resolve) => answers.push(() => resolve(packs)));
    },
  });
  const answer = async () => {
    await waitFor(() => expect(answers).toHaveLength(1));
    answers.pop()?.();
  };
  const shows = (packs: number) => waitFor(() => expect(observer.getCurrentResult().data).toBe(packs));
  return { world, observer, answers, answer, shows };
}

afterEach(() => queryClient.clear());

test('what changes while it is read for the first time is read once more', async () => {
  const { world, observer, answers, answer, shows } = watchPacks();
  const leave = observer.subscribe(() => undefined);
  world.packs = 2;
  userItemsChanged();
  userItemsChanged();
  await answer();
  await shows(1);
  await answer();
  await shows(2);
  expect(answers).toEqual([]);
  leave();
});

test('what changes while nobody looks is read when somebody does', async () => {
  const { world, observer, answer, shows } = watchPacks();
  const leave = observer.subscribe(() => undefined);
  await answer();
  await shows(1);
  userItemsChanged();
  leave();
  world.packs = 2;
  userItemsChanged();
  await answer();
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));

  const leaveAgain = observer.subscribe(() => undefined);
  await answer();
  await shows(2);
  leaveAgain();
});
