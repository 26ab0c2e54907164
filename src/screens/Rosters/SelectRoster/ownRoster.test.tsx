import { rosterBook } from '@service/domains/rosters/book';
import { fireEvent, screen } from '@testing-library/react-native';
import { userItemsChanged } from '@/data/queryHooks';
import type { Circuit, PveRoster } from '@/data/records';
import { newPveBattleModal } from '@/routes/matches';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

const ENEMY: PveRoster = {
  id: 1,
  name: 'Glasshouse',
  shortName: 'GLH',
  teamId: 1,
  rating: 60,
  level: 1,
  cards: [],
};

test('before a match, the user can fill empty slots, or create a first roster', async () => {
  const circuit = { rules: { rosterLevel: 5 } } as Circuit;
  const { connection, user } = await openApp(() => newPveBattleModal(ENEMY, () => undefined, circuit));
  // Works for a roster with the wrong level, too.
  await press('Empty slot', 0);
  await screen.findByRole('heading', { name: 'Next Season' });
  await press('Back');

  const rosters = rosterBook(connection.world);
  for (const { id, userId } of [...rosters.values()]) if (userId === user.id) rosters.delete(id);
  await settle(userItemsChanged);
  await press('PLEASE CREATE A ROSTER');
  await settle(async () => fireEvent.changeText(await screen.findByLabelText('Enter Roster Name'), 'Fresh'));
  await press('CONTINUE');
  await screen.findByRole('heading', { name: 'Fresh' });
  await press('Back');
  await screen.findByText('LEVEL WARNING');
  expect(screen.getAllByRole('button', { name: 'Empty slot' })).toHaveLength(5);
});

test('a second press deselects a roster, and a much stronger roster needs a confirmation', async () => {
  await openApp(() => newPveBattleModal(ENEMY, () => undefined));
  await press('First Five');
  expect(screen.getByRole('button', { name: 'CONTINUE TO MAP BANS' })).toBeEnabled();
  skipCooldown();
  await press('First Five');
  expect(screen.getByRole('button', { name: 'SELECT ROSTER' })).toBeDisabled();
  skipCooldown();
  await press('First Five');
  await press('CONTINUE TO MAP BANS');
  await screen.findByText(/^That’s a great roster/);
  await press('CONFIRM');
  expect(shownScreen().name).toBe('nuvra.screens.game.SelectMapBans');
  expect(screen.queryByText(/^That’s a great roster/)).toBeNull();
});
