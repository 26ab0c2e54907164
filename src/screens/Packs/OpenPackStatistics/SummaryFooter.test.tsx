import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Button } from 'react-native';
import { setUserFunds } from '@/core/session/slice';
import { queryClient } from '@/data/queryClient';
import { useOpenPackMutation } from '@/data/queryHooks';
import type { PackTemplate } from '@/data/records';
import { dismissAllModals, dismissModal } from '@/navigation/navigator';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import { PackFooter } from './SummaryFooter';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  dismissModal: jest.fn(),
  dismissAllModals: jest.fn(),
}));

async function showFooter(change: Partial<PackTemplate>, balance: number, owned = 0) {
  jest.clearAllMocks();
  const { connection, store, user } = await startSignedIn();
  const { catalogue, items } = connection.world;
  const [template] = catalogue.packTemplates;
  if (!template) throw new Error('No pack');
  for (const pack of items.packs.copies(user.id, template.id)) items.packs.remove(pack);
  for (let count = 0; count < owned; count++) items.addPack(template.id, user.id);
  store.dispatch(setUserFunds({ usd: 0, deruduvi: 0, craftingcoins: 0, silvercoins: balance }));
  const packTemplate = { ...template, costType: 'silvercoins' as const, cost: 500, ...change };
  renderScreen(<PackFooter componentId="summary" packTemplate={packTemplate} />, store);
  // The look for a further pack.
  await waitFor(() => {
    expect(connection.calls.join()).toContain('GET packs/user');
    expect(queryClient.isFetching()).toBe(0);
  });
}

test.each<[balance: number, change: Partial<PackTemplate>, offered: boolean]>([
  [500, {}, false],
  [501, {}, true],
  [501, { starter: true }, false],
  [401, { sale: true, saleCost: 400 }, true],
  [401, { sale: true, saleCost: 0 }, false],
])('with %i coins and %j another pack is offered: %s', async (balance, change, offered) => {
  await showFooter(change, balance);
  // It stands there until it is known that there is no other pack.
  await waitFor(() => expect(screen.queryByText('OPEN ANOTHER')).toBeNull());
  expect(screen.queryByText('BUY ANOTHER') !== null).toBe(offered);
  fireEvent.press(screen.getByText('CLOSE'));
  expect(dismissAllModals).toHaveBeenCalled();
});

test('a further pack of the same kind is opened first, and closing leads back to it', async () => {
  await showFooter({}, 10_000, 2);
  expect(screen.getByText('OPEN ANOTHER')).toBeTruthy();
  expect(screen.queryByText('BUY ANOTHER')).toBeNull();
  fireEvent.press(screen.getByText('CLOSE'));
  expect(dismissModal).toHaveBeenCalledWith('summary');
  expect(dismissAllModals).not.toHaveBeenCalled();
});

function Opener({ packId }: { packId: number }) {
  const { mutate } = useOpenPackMutation(packId);
  return <Button title="Open it" onPress={() => mutate()} />;
}

test('a pack that has just been opened is not offered again while the list can not be read anew', async () => {
  const { connection, store, user } = await startSignedIn();
  const { catalogue, items } = connection.world;
  const [packTemplate] = catalogue.packTemplates;
  if (!packTemplate) throw new Error('No pack');
  for (const owned of items.packs.copies(user.id, packTemplate.id)) items.packs.remove(owned);
  const pack = items.addPack(packTemplate.id, user.id);
  renderScreen(
    <>
      <Opener packId={pack.id} />
      <PackFooter componentId="summary" packTemplate={packTemplate} />
    </>,
    store,
  );
  await waitFor(() => expect(screen.getByText('OPEN ANOTHER')).toBeEnabled());
  await connection.dev('fault', { path: 'packs/user', kind: 'drop' });
  fireEvent.press(screen.getByText('Open it'));
  await waitFor(() => expect(screen.queryByText('OPEN ANOTHER')).toBeNull());
});
