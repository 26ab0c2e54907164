/*
 * Checks the transactions screen in the opened app with incomplete records and after a failed
 * request.
 */
import { screen } from '@testing-library/react-native';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { showTransactions } from '@/routes/nav';
import { openApp, settle } from '@/testing/openApp';

test('a transaction without a description shows its other details', async () => {
  await openApp(showTransactions, { lean: { without: ['Transaction.description'] } });
  // Matches the time at the end of a row's date, such as ", 4:07pm", which doesn't depend on the
  // description.
  expect(await screen.findAllByText(/, \d+:\d\d[ap]m$/)).not.toHaveLength(0);
});

test('transactions that failed to load are retried when the service is back', async () => {
  const { connection } = await openApp(() => undefined);
  // Set the fault before the screen opens, since opening it sends the request. Only one request is
  // dropped, so the retry succeeds.
  await connection.dev('fault', { path: 'user/transactions', kind: 'drop', times: 1 });
  await settle(showTransactions);
  await screen.findByText('We couldn’t load this.');
  await settle(notifyServiceRecovered);
  expect(await screen.findAllByText(/^Bought /)).not.toHaveLength(0);
});
