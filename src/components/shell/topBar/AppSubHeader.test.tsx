import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { setUserFunds } from '@/core/session/slice';
import { queryClient } from '@/data/queryClient';
import * as network from '@/platform/network';
import { storage } from '@/platform/storage';
import { sections } from '@/screens/sections';
import { renderScreen } from '@/testing/renderScreen';
import { startService } from '@/testing/startService';
import { withAppSubHeader } from '../withAppSubHeader';

let online: ReturnType<typeof startService>;
let store: ReturnType<typeof buildScreenRegistry>;

const mounted = jest.fn();
const Root = withAppSubHeader(function Root({ season }: { season: string }) {
  useEffect(mounted, []);
  return <Text>{season}</Text>;
});

beforeEach(async () => {
  jest.clearAllMocks();
  await storage.clear();
  queryClient.clear();
  online = startService();
  store = buildScreenRegistry(sections);
  await online.signIn();
});

test('the tab’s root waits for its category, and a new token leaves it as it is', async () => {
  renderScreen(<Root season="2022" />, store);
  expect(screen.queryByText('2022')).toBeNull();
  expect(await screen.findByText('2022')).toBeTruthy();
  await act(async () =>
    store.dispatch(setUserFunds({ usd: 1050, deruduvi: 0, silvercoins: 0, craftingcoins: 0 })),
  );
  expect(screen.getByText('$1,050')).toBeTruthy();

  await online.dev('fault', { path: 'categories' });
  await act(async () => void queryClient.setQueryData(['jwt'], 'another token'));
  await waitFor(() => expect(online.calls.filter((call) => call.includes('categories'))).toHaveLength(2));
  expect(screen.getByText('2022')).toBeTruthy();
  expect(mounted).toHaveBeenCalledTimes(1);
});

test('categories that can’t be loaded leave the bar, a message and another try', async () => {
  await online.dev('fault', { path: 'categories', times: 2 });
  renderScreen(<Root season="2022" />, store);
  const tryAgain = await screen.findByText('TRY AGAIN', {}, { timeout: 5000 });
  expect(screen.getByRole('button', { name: 'Menu' })).toBeTruthy();
  fireEvent.press(tryAgain);
  expect(await screen.findByText('2022')).toBeTruthy();
});

test('without a connection the banner shows even before the tab’s root', () => {
  jest.spyOn(network, 'useIsOnline').mockReturnValue(false);
  renderScreen(<Root season="2022" />, store);
  expect(screen.getByText('No Internet Connection Detected')).toBeTruthy();
  expect(screen.queryByText('2022')).toBeNull();
});
