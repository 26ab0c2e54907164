/*
 * Tests the password form in the whole app against a test service, whose recorded calls and stored
 * passwords show what really happened. The cases cover input that is refused before sending, lost
 * requests and answers, refusals by the service, and errors that arrive after the form was closed.
 * Faults are set after the form opens and before the button is pressed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { showChangePassword } from '@/routes/nav';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';

/**
 * Counts attempts as well as successes: a repeated request adds another entry.
 */
const changes = ({ calls }: Connection) => calls.filter((call) => call.startsWith('PATCH user/password'));
const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text);

function fill(oldPassword: string, newPassword: string, confirmation = newPassword) {
  type('Old Password', oldPassword);
  type('New Password', newPassword);
  type('Confirm New Password', confirmation);
}

/**
 * Some tests press the button several times in quick succession, so the cooldown is skipped before
 * each press.
 */
const change = async () => {
  skipCooldown();
  await press('CHANGE PASSWORD');
};

// Each row passes the checks before the one it tests. Seven spaces are long enough but blank,
// 'abcde1' has a digit but only 6 characters, and the last confirmation differs just by a trailing
// space, which shows that passwords are compared untrimmed.
test.each([
  ['  ', '', '', 'Your old password cannot be blank.'],
  ['old', '       ', '       ', 'Your new password cannot be blank.'],
  ['old', 'abcde1', 'abcde1', 'Your new password should be more than 6 characters.'],
  ['old', 'abcdefg', 'abcdefg', 'Your new password should contain at least 1 number.'],
  ['old', 'abcdef1', 'abcdef1 ', 'Your passwords do not match.'],
])(
  'the old password %j, new password %j and confirmation %j are refused: %s',
  async (oldPassword, newPassword, confirmation, problem) => {
    const { connection } = await openApp(showChangePassword);
    fill(oldPassword, newPassword, confirmation);
    await change();
    expect(await screen.findByText(problem)).toBeTruthy();
    expect(screen.getByRole('button', { name: 'CHANGE PASSWORD' })).toBeDisabled();
    // The form itself has to stop the change, without asking the service.
    expect(changes(connection)).toHaveLength(0);

    // Typing in any field removes the error, even if the problem was in another one.
    await act(async () => type('Old Password', 'other'));
    expect(screen.queryByText(problem)).toBeNull();
  },
);

/** Opens the form, and lets tests make the next password changes fail. */
async function openForm() {
  const { connection, store, user } = await openApp(showChangePassword);
  return {
    connection,
    // Asks the service's own data, so it tells whether the password changed even if the app never
    // got an answer.
    hasPassword: (password: string) =>
      connection.world.users.hasPassword(connection.world.users.get(user.id), password),
    fault: (kind: string, times = 1) => connection.dev('fault', { path: 'user/password', kind, times }),
    toasts: () => store.getState().notifications.map(({ title }) => title),
  };
}

// 'lose' lets the change happen but loses the answer, while 'drop' loses the request. The app
// can't tell them apart, so both must end in one success message.
test.each([
  ['response', 'lose'],
  ['request', 'drop'],
])('after a lost %s, the change is sent again', async (_, kind) => {
  const { hasPassword, fault, toasts } = await openForm();
  fill('collector', 'sunset1');
  await fault(kind);
  await change();
  await waitFor(() => expect(toasts()).toEqual(['Changed password successfully!']));
  expect(hasPassword('sunset1')).toBe(true);
  await waitFor(() => expect(screen.queryByText('Change Password')).toBeNull());
});

test('a password that may have been changed is tried as the old one the next time', async () => {
  const { connection, hasPassword, fault, toasts } = await openForm();
  fill('collector', 'sunset1');
  // Two lost answers use up the first try and its repetition. The user sees a failure although the
  // password is now 'sunset1'.
  await fault('lose', 2);
  await change();
  await waitFor(() => expect(toasts()).toEqual(['Connection lost.']));
  expect(hasPassword('sunset1')).toBe(true);
  fill('collector', 'sunset2');
  // These requests don't arrive, so 'sunset1' stays the password and 'sunset2' becomes a second
  // unconfirmed one.
  await fault('drop', 2);
  await change();
  // Two requests for each of the two changes.
  await waitFor(() => expect(changes(connection)).toHaveLength(4));

  // The typed old password is out of date by now. The change can succeed only because the form
  // remembers 'sunset1'.
  fill('collector', 'sunset3');
  await change();
  await waitFor(() => expect(hasPassword('sunset3')).toBe(true));
  await waitFor(() => expect(screen.queryByText('Change Password')).toBeNull());
});

test.each([
  ['wrong', undefined, 'Your old password isn’t right.'],
  ['refused for too many tries', { status: 429, error: 'Wait a while.' }, 'Wait a while.'],
])('an old password that is %s is sent only once', async (_, fault, message) => {
  const { connection } = await openForm();
  if (fault) await connection.dev('fault', { path: 'user/password', ...fault });
  fill('guessed', 'sunset1');
  await change();
  expect(await screen.findByText(message)).toBeTruthy();
  // The service did answer, so there is no reason to repeat the request.
  expect(changes(connection)).toHaveLength(1);
});

test('an error is gone when the form is opened again, and shows as a toast if it arrives after closing', async () => {
  const { store } = await openApp(showChangePassword);
  fill('guessed', 'sunset1');
  await change();
  expect(await screen.findByText('Your old password isn’t right.')).toBeTruthy();
  await press('Close');
  await act(async () => showChangePassword());
  expect(screen.queryByText('Your old password isn’t right.')).toBeNull();

  fill('guessed', 'sunset1');
  // Holds back the answer until the form has been closed and opened again.
  const release = holdNextAnswer('user/password');
  await change();
  await press('Close');
  await act(async () => showChangePassword());
  await act(async () => release());
  await waitFor(() =>
    expect(store.getState().notifications).toMatchObject([{ subtitle: 'Your old password isn’t right.' }]),
  );
  // The late error belongs to the closed form, so the newly opened one must not show it.
  expect(store.getState().screens.nav.ChangePassword.error).toBeUndefined();
});
