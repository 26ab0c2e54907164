import { screen, waitFor } from '@testing-library/react-native';
import { openRosters } from '@/routes/rosters';
import { openApp, press, turnTo } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

const pressFirstMatch = () => {
  skipCooldown();
  return press(/VICTORY|DEFEAT/, 0);
};

test('the match history has a tab for each kind of match, and a press opens the match once it has loaded', async () => {
  const { connection, store } = await openApp(openRosters);
  await press('Edit First Five');
  await press('MATCH HISTORY');
  await screen.findAllByText('TOTW');
  expect(screen.getAllByText('CIRCUIT').length).toBeGreaterThan(3);
  // All opponents are in one request, in the format that the service expects.
  expect(connection.calls).toContainEqual(expect.stringMatching(/pve\/rosters\/\?.*ids=\d+%2C\d+/));
  await turnTo('PVP');
  await screen.findAllByText('rival');

  await connection.dev('fault', { path: 'ultimate-team/pvp/games/*', error: 'Not now.', times: 1 });
  await pressFirstMatch();
  await waitFor(() =>
    expect(store.getState().notifications.map(({ subtitle }) => subtitle)).toEqual(['Not now.']),
  );
  await pressFirstMatch();
  await screen.findByText('Battle Matchup');
});

test('a roster without matches doesn’t show those of another roster', async () => {
  await openApp(openRosters);
  for (const name of ['First Five', 'Veterans']) {
    await press(`Edit ${name}`);
    await press('MATCH HISTORY');
    await screen.findAllByText(name === 'Veterans' ? 'No PVE matches yet.' : 'TOTW');
    await press('Back');
    await press('Back');
    skipCooldown();
  }
});
