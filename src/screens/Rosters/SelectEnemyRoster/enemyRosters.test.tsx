import { screen } from '@testing-library/react-native';
import { sendPvpChallengeModal } from '@/routes/matches';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';

test('only playable rosters are listed, and the user must choose one', async () => {
  // Of the user's rosters, two are complete, one is over the salary cap and one has an empty slot.
  const { user } = await openApp(() => {});
  await settle(() => sendPvpChallengeModal(user));
  await screen.findByRole('button', { name: 'First Five' });
  expect(screen.getByRole('button', { name: 'Veterans' })).toBeTruthy();
  for (const name of ['Big Names', 'Next Season']) expect(screen.queryByText(name)).toBeNull();
  expect(screen.getByRole('button', { name: 'SELECT ROSTER' })).toBeDisabled();
  await press('Veterans');
  await press('SELECT ROSTER');
  expect(shownScreen().name).toBe('nuvra.screens.rosters.SelectRoster');
  expect(shownScreen().props).toMatchObject({ enemyRoster: { name: 'Veterans' } });
});
