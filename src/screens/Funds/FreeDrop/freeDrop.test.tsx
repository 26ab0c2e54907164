/*
 * Opens the two gift pages as modals and checks that they show the right name and that CONTINUE
 * returns to the screen the app started on.
 */
import { screen } from '@testing-library/react-native';
import { screen as layout } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';

test('a gift is shown until the user presses CONTINUE: a prize, or the first of several packs', async () => {
  const { connection } = await openApp(() => undefined);
  const { packTemplates } = connection.world.catalogue;
  const [first, second] = packTemplates;
  if (!first || !second) throw new Error('No packs');
  const home = shownScreen().key;

  // The ids are in the reverse order of the templates, so the test fails if the page takes the
  // first template instead of the first id.
  const packs = { packTemplateIds: [second.id, first.id], packTemplates };
  await settle(() => openModal(layout('nuvra.funds.screens.FreePacks', packs)));
  await screen.findByText(second.name);
  await press('CONTINUE');
  expect(shownScreen().key).toBe(home);

  await settle(() => openModal(layout('nuvra.funds.screens.FreeSpin', { prize: { name: 'Gold coin' } })));
  await screen.findByText('GOLD COIN');
  await press('CONTINUE');
  expect(shownScreen().key).toBe(home);
});
