import { screen, waitFor } from '@testing-library/react-native';
import { setAuthUser } from '@/core/session/operations';
import type { VideoView } from '@/platform/VideoView';
import { openTutorial, openTutorialSuccess } from '@/routes/auth';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

type Film = Parameters<typeof VideoView>[0];

let mockFilm: Film | undefined;
jest.mock('@/platform/VideoView', () => ({
  VideoView: (film: Film) => {
    mockFilm = film;
    return null;
  },
}));

const SUCCESS = 'nuvra.auth.onboarding.success';

test('however often the film of a pack ends, its cards come once', async () => {
  await openApp(() => openTutorial(shownScreen().key, 2, { username: 'robin' }));
  await screen.findByText('Welcome, robin');
  await press('OPEN PACK');
  await waitFor(() => expect(mockFilm).toBeDefined());
  expect(screen.queryByText('SKIP ANIMATION')).toBeNull();
  const film = mockFilm;
  await settle(() => {
    film?.onError?.(new Error('Broken'));
    film?.onEnd?.();
  });
  expect(await screen.findAllByText('Swipe to view cards')).toHaveLength(1);
  await press('Swipe to view cards');
  expect(screen.getByText('MossyKnight')).toBeVisible();
});

test('the end leads into the app, or to the e-mail’s confirmation, also after a return from there', async () => {
  const { store, user } = await openApp(() => openTutorialSuccess(shownScreen().key));
  const setVerified = (verifiedEmail: boolean) =>
    settle(() => store.dispatch(setAuthUser({ user: { ...user, verifiedEmail } })));
  await setVerified(false);
  for (const _ of ['first', 'again']) {
    await press('NEXT');
    await waitFor(() => expect(shownScreen().name).toBe('nuvra.auth.onboarding.confirmEmail'));
    await press('Back');
    await waitFor(() => expect(shownScreen().name).toBe(SUCCESS));
    skipCooldown();
  }
  await setVerified(true);
  await press('NEXT');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.splashScreen'));
});
