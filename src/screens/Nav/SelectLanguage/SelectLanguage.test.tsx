/*
 * Runs the language picker in the opened app against a simulated service, and checks what a choice
 * changes: the account's locale, the stored language, `i18n`, the session token and the picker
 * itself. Faults and held answers have to be set up before the press that they should affect. The
 * tests share one `i18n`, so those that end in German switch it back to English for the next one.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { SET_SETTINGS } from '@/core/app/slice';
import { jwtQuery } from '@/data/jwt';
import { queryClient } from '@/data/queryClient';
import { storage } from '@/platform/storage';
import { openLanguagePicker, openSelectSeason, showFollowing } from '@/routes/nav';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { i18n } from '@/translations/i18n';

test('selecting a language changes the account and the app, but the current one only refetches the data', async () => {
  const { connection, user } = await openApp(openLanguagePicker);
  await press('Deutsche');
  await waitFor(() => expect(i18n.language).toBe('de-DE'));
  expect(await storage.getItem('user:language')).toBe('de-DE');
  expect(connection.world.users.get(user.id).locale).toBe('de-DE');
  await waitFor(() => expect(screen.queryByText('Select Language')).toBeNull());

  // Drop the calls made so far, because the comparison below expects the exact list for the second
  // choice.
  connection.calls.length = 0;
  await act(async () => openLanguagePicker());
  await press('Deutsche');
  // `switchTo` finds that `i18n` already uses this language, so it skips `changeTabs`, but it
  // still renews the token.
  await waitFor(() =>
    expect(connection.calls).toEqual(['PATCH user/info?', 'POST auth/refresh-jwt?', 'GET user/info']),
  );
  await act(() => i18n.changeLanguage('en-US'));
});

test('if the token couldn’t be renewed for a new language, choosing it again renews the queries’ token too', async () => {
  const { connection, store } = await openApp(openLanguagePicker);
  // The token exists twice: in the store and in the query cache. The function reads both anew on
  // each call, so results from before and after a renewal can be compared.
  const tokens = () => [store.getState().auth.jwt, queryClient.getQueryData(jwtQuery.queryKey)];
  // Without this wait, `old` could be undefined, and comparing with it would prove nothing.
  await waitFor(() => expect(tokens()[1]).toBeTruthy());
  const [, old] = tokens();
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await connection.dev('fault', { path: 'auth/refresh-jwt', kind: 'drop', times: 1 });
  connection.calls.length = 0;
  await press('Deutsche');
  await waitFor(() => expect(i18n.language).toBe('de-DE'));
  // The language changes before the renewal is sent, so waiting for the language alone would check
  // the token too early.
  await waitFor(() => expect(connection.calls).toContain('POST auth/refresh-jwt?'));
  expect(tokens()[1]).toBe(old);

  await act(async () => openLanguagePicker());
  await press('Deutsche');
  await waitFor(() => expect(tokens()[1]).not.toBe(old));
  expect(tokens()[0]).toBe(tokens()[1]);
  log.mockRestore();
  await act(() => i18n.changeLanguage('en-US'));
});

test('a refused language shows a toast and changes nothing, and without a response, the picker stays open', async () => {
  const { connection, store } = await openApp(openLanguagePicker);
  const toasts = () => store.getState().notifications.map(({ subtitle }) => subtitle);
  // A dropped request gets no response, so `onNoResponse` runs instead of `onError`: there is a
  // toast, but the picker stays open for another try.
  await connection.dev('fault', { path: 'user/info', kind: 'drop', times: 1 });
  await press('Deutsche');
  await waitFor(() => expect(toasts()).toHaveLength(1));
  expect(screen.getByText('Select Language')).toBeTruthy();

  // This time the service does answer, so `onError` closes the picker and shows the answer as the
  // toast's subtitle.
  await connection.dev('fault', { path: 'user/info', error: 'Not offered.', times: 1 });
  await press('Deutsche');
  await waitFor(() => expect(toasts()).toContain('Not offered.'));
  await waitFor(() => expect(screen.queryByText('Select Language')).toBeNull());
  expect(i18n.language).toBe('en-US');
  // The language is stored only in `switchTo`, which a refused request never reaches.
  expect(await storage.getItem('user:language')).toBeNull();
});

/** Delays the texts of the next language until the returned function is called. */
function holdTexts() {
  let release = () => {};
  jest.spyOn(i18n, 'loadLanguages').mockReturnValueOnce(
    new Promise<void>((resolve) => {
      // A promise runs its executor at once, so `release` is already the real resolver when
      // `holdTexts` returns.
      release = resolve;
    }),
  );
  return () => release();
}

test('a language that loads late is applied once the user has closed what they opened in the meantime', async () => {
  await openApp(openLanguagePicker);
  const release = holdTexts();
  await press('Deutsche');
  expect(screen.getByRole('button', { name: /Deutsche/ })).toBeBusy();
  await press('Close');
  await settle(showFollowing);
  // The texts arrive while another screen is open and the picker is gone, so `switchTo` waits in
  // `whenNothingIsOpen`.
  await settle(release);
  await settle(() => openSelectSeason());
  await press('Close');
  expect([shownScreen().name, i18n.language]).toEqual(['nuvra.nav.screens.Following', 'en-US']);

  // Following was the last open screen. Closing it ends the wait, and only then does the language
  // change.
  await press('Close');
  await waitFor(() => expect(i18n.language).toBe('de-DE'));
  await act(() => i18n.changeLanguage('en-US'));
});

// The two cases overtake German at different points. With held texts, the service has accepted it,
// and `isOutdated` stops it after loading. With a held response, English is accepted first, so
// German's lower number fails the check `choice < taken`.
test.each([
  ['translation', holdTexts],
  ['response', () => holdNextAnswer('user/info')],
])('the latest choice wins, even if the %s for an earlier one arrives after its own', async (_, hold) => {
  await openApp(openLanguagePicker);
  const release = hold();
  await press('Deutsche');
  await press('English');
  await waitFor(() => expect(screen.queryByText('Select Language')).toBeNull());
  release();
  // Nothing visible should happen now, so there is nothing to wait for. The pause gives the late
  // answer time to do harm.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(i18n.language).toBe('en-US');
  expect(await storage.getItem('user:language')).toBe('en-US');
});

test('the list changes if the languages do, but not for a new name', async () => {
  const { store } = await openApp(openLanguagePicker);
  const { settings } = store.getState().app;
  const offer = (locales: typeof settings.locales) =>
    act(async () => store.dispatch(SET_SETTINGS({ ...settings, locales })));
  const image = '';
  // Keeps the code `ru-RU` among the keys without any data, a case that the type forbids but the
  // picker has to survive.
  const nothing = undefined as never;
  await offer({ 'en-US': { name: 'English', image }, 'de-DE': { name: 'Deutsch', image }, 'ru-RU': nothing });
  expect(screen.getByText('Deutsch')).toBeTruthy();
  // The codes are the same as before, so the selector keeps its old value, and the row still says
  // "Deutsch".
  await offer({ 'en-US': { name: 'English', image }, 'de-DE': { name: 'German', image }, 'ru-RU': nothing });
  expect(screen.getByText('Deutsch')).toBeTruthy();
});
