import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { setSeason } from '@/core/app/operations';
import { MAIN_TABS } from '@/core/roots/tabs';
import { queryClient } from '@/data/queryClient';
import { userCollectionsKey } from '@/data/queryHooks';
import { selectTab } from '@/navigation/navigator';
import { LIBRARY_ROOT, viewCollectionGroup } from '@/routes/collection';
import { selectTradeCollection } from '@/routes/trade';
import { openApp, press, settle } from '@/testing/openApp';

const openLibrary = () => selectTab(MAIN_TABS, 'LibraryTab');

/** Opens a group right after the Library, before any data has loaded. */
const openGroup = (type: string) => () => {
  openLibrary();
  viewCollectionGroup({ type });
};

const button = (name: string | RegExp) => screen.findByRole('button', { name });

test('selecting a season shows its groups, and pressing a group shows its collections', async () => {
  const { connection, store } = await openApp(openLibrary);
  await button('Physical');

  await press('Active');
  await press('Zaruvavi Vaveziv');
  await button('Zaruvavi Vaveziv');
  await screen.findByText(/^\d+\/10 Complete$/);
  expect(screen.getByText(/^\d+ Owned$/)).toBeTruthy();
  expect(screen.queryByText('Physical')).toBeNull();
  expect(store.getState().app.season).toBe('2017');
  expect(connection.calls.at(-1)).toContain('seasons=Zaruvavi%20Vaveziv');

  await press('Core');
  await screen.findByRole('heading', { name: 'CORE' });
  await press('Common');
  await screen.findByRole('heading', { name: 'Common' });
});

test.each([
  ['Loadout', 1],
  ['Events', 0],
])('the group %s shows the partner’s logo %d times', async (type, times) => {
  await openApp(openGroup(type));
  await screen.findAllByText(/Collected$/);
  expect(screen.queryAllByLabelText('Zuq Collectibles')).toHaveLength(times);
});

test('groups that failed to load can be retried', async () => {
  const { connection, store } = await openApp(openLibrary);
  await button('Core');
  await connection.dev('fault', { path: 'collections/*', kind: 'drop', times: 2 });
  await settle(() => store.dispatch(setSeason('2020')));
  await press('TRY AGAIN');
  await button('Core');
});

test('a group with several tiers has a tab for each, with up-to-date progress', async () => {
  const { connection, store, user } = await openApp(openGroup('Events'));
  await settle(() => store.dispatch(setSeason('2018')));
  const { catalogue, items } = connection.world;
  const major = catalogue.collections.find(({ collection }) => collection.name === 'Autumn Major 2018');
  await screen.findByRole('tab', { name: 'Blast Pro Series 2018' });
  await settle(() =>
    fireEvent.press(screen.getByRole('tab', { name: major?.collection.properties.tiers[0] })),
  );
  const row = await button('Autumn Major 2018');

  for (const id of major?.cardTemplateIds ?? []) items.mintCard(id, user.id);
  await settle(() => queryClient.invalidateQueries({ queryKey: userCollectionsKey() }));
  await waitFor(() => expect(within(row).getByText('5/5 Collected')).toBeTruthy());
});

test("items for a trade are picked from their owner's collections, without the Library's header", async () => {
  const { connection } = await openApp(openLibrary);
  const rival = connection.world.users.byUsername('rival');
  const picking = { direction: 'in', createTradeScreenId: LIBRARY_ROOT, userId: rival?.id } as const;
  await settle(() => selectTradeCollection(LIBRARY_ROOT, picking));
  await screen.findByRole('heading', { name: 'Add Items' });
  expect(screen.queryByRole('button', { name: 'CRAFTING' })).toBeNull();

  await press('Core');
  await button('Common');
  expect(connection.calls.filter((call) => call.includes('user-summary')).at(-1)).toContain(
    `users/${rival?.id}/`,
  );
  await press('Common');
  await screen.findByText('NEED ONLY');
  await act(async () => undefined);
});
