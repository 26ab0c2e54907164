import { screen } from '@testing-library/react-native';
import { noteServiceReturn } from '@/network/serviceReturn';
import { showTransactions } from '@/routes/nav';
import { openApp, settle } from '@/testing/openApp';

test('what could not be loaded comes by itself when the service is back', async () => {
  const { connection } = await openApp(() => undefined);
  await connection.dev('fault', { path: 'user/transactions', kind: 'drop', times: 1 });
  await settle(showTransactions);
  await screen.findByText('This could not be loaded.');
  await settle(noteServiceReturn);
  expect(await screen.findAllByText(/^Bought /)).not.toHaveLength(0);
});
