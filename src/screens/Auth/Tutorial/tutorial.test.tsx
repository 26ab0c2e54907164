import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { setAuthUser } from '@/core/session/operations';
import { acceptPress } from '@/platform/repeatedTaps';
import type { VideoView } from '@/platform/VideoView';
import { openTutorial, openTutorialSuccess } from '@/routes/auth';
import { goBack, openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { SwipeHint } from './parts/SwipeHint';

type Film = Parameters<typeof VideoView>[0];

let mockFilm: Film | undefined;
jest.mock('@/platform/VideoView', () => ({
  VideoView: (film: Film) => {
    mockFilm = film;
    return null;
  },
}));

const SUCCESS = 'nuvra.auth.onboarding.success';

test('however often the film of a pack ends, its cards come once, and "back" leaves neither', async () => {
  await openApp(() => openTutorial(shownScreen().key, 2, { username: 'robin' }));
  await screen.findByText('Welcome, robin');
  await press('OPEN PACK');
  await waitFor(() => expect(mockFilm).toBeDefined());
  expect(screen.queryByText('SKIP ANIMATION')).toBeNull();
  await goBack();
  const film = mockFilm;
  await settle(() => {
    film?.onError?.(new Error('Broken'));
    film?.onEnd?.();
  });
  expect(await screen.findAllByText('Swipe to view cards')).toHaveLength(1);
  await goBack();
  // Whoever is told to swipe does so.
  await settle(() =>
    fireGestureHandler(getByGestureTestId('hint'), [
      { state: State.BEGAN },
      { state: State.ACTIVE, translationX: -200 },
      { state: State.END, translationX: -200 },
    ]),
  );
  expect(screen.queryByText('Swipe to view cards')).toBeNull();
  expect(screen.getByText('MossyKnight')).toBeVisible();
});

test('whoever tapped on through the film still reads how the cards are looked at', () => {
  const seen = jest.fn();
  const tap = (timestamp: number) => ({ nativeEvent: { pageX: 195, pageY: 560, timestamp } });
  acceptPress(tap(10_000));
  render(<SwipeHint text={{ key: 'swipe', text: 'Swipe' }} onSeen={seen} />, {
    wrapper: GestureHandlerRootView,
  });
  for (const at of [10_700, 11_400]) fireEvent.press(screen.getByRole('button'), tap(at));
  expect(seen).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button'), tap(13_000));
  expect(seen).toHaveBeenCalledTimes(1);
});

test('a film that stops half-way leads to the cards all the same', async () => {
  mockFilm = undefined;
  await openApp(() => openTutorial(shownScreen().key, 2, { username: 'robin' }));
  await press('OPEN PACK');
  await waitFor(() => expect(mockFilm).toBeDefined());
  jest.useFakeTimers();
  act(() => mockFilm?.onReady?.());
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryByText('Swipe to view cards')).toBeNull();
  act(() => jest.advanceTimersByTime(3000));
  jest.useRealTimers();
  expect(await screen.findByText('Swipe to view cards')).toBeTruthy();
});

test('the end leads into the app, or to the email’s confirmation, also after a return from there', async () => {
  const { store, user } = await openApp(() => openTutorialSuccess(shownScreen().key));
  const setVerified = (verifiedEmail: boolean) =>
    settle(() => store.dispatch(setAuthUser({ user: { ...user, verifiedEmail } })));
  await setVerified(false);
  // What has been earned comes first.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1600)));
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
