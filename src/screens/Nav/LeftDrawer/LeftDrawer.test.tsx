import { screen } from '@testing-library/react-native';
import { changeTabs } from '@/core/roots';
import { leaveEmpty, showRoot } from '@/testing/openApp';
import { startSignedIn } from '@/testing/startSignedIn';
import { watchFront } from '@/testing/watchFront';

test('a name that another phone has changed shows at the next start, and when the app is back in front', async () => {
  const change = watchFront();
  const { connection, store, user } = await startSignedIn();
  const account = connection.world.users.get(user.id);
  const expectName = async (username: string) => {
    expect(await screen.findByText(`@${username}`, { includeHiddenElements: true })).toBeTruthy();
    expect(store.getState().auth.user?.username).toBe(username);
  };
  leaveEmpty('nuvra.home.screens.home');
  account.username = 'champion';
  await showRoot(() => changeTabs(user));
  await expectName('champion');

  account.username = 'veteran';
  await change('background', 'active');
  await expectName('veteran');
});
