/*
 * Starts the whole app with a store in which every pack has expired, then brings the packs back
 * and reloads through the retry button.
 */
import { screen } from '@testing-library/react-native';
import { MAIN_TABS } from '@/core/roots/tabs';
import { selectTab } from '@/navigation/navigator';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';

test('an empty store can be reloaded, and then shows the new packs', async () => {
  const { connection } = await openApp(() => undefined);
  const { packTemplates } = connection.world.catalogue;
  // Kept in catalogue order, because the old values are put back by index.
  const ends = packTemplates.map(({ purchaseEnd }) => purchaseEnd);
  for (const template of packTemplates) template.purchaseEnd = new Date(0).toISOString();
  await settle(() => selectTab(MAIN_TABS, 'PacksTab'));
  await screen.findByText('No packs available');

  for (const [index, template] of packTemplates.entries()) template.purchaseEnd = ends[index];
  // Must come before the press: the request has to be still unanswered when the button is checked
  // for being disabled.
  const answer = holdNextAnswer('packs?');
  await press('TRY AGAIN');
  expect(screen.getByRole('button', { name: 'TRY AGAIN' })).toBeDisabled();
  await settle(answer);
  await screen.findByText('Last Call Pack');
  await press('Buy Physical Packs');
  await screen.findByText('Nuvra Shop');
});
