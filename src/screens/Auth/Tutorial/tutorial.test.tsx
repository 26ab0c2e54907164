/*
 * Tests the tutorial from the first pack to its end, mostly by opening the app and pressing real
 * buttons. The video player is replaced by a stub that renders nothing and keeps its latest props
 * in mockVideo, so a test can report that the video is ready, has failed or has ended. One test
 * renders SwipeHint alone to control the time of each tap.
 */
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

type VideoProps = Parameters<typeof VideoView>[0];

/**
 * The "mock" prefix is needed: Jest moves jest.mock above the imports and rejects factories that
 * use other outside variables.
 */
let mockVideo: VideoProps | undefined;
jest.mock('@/platform/VideoView', () => ({
  VideoView: (video: VideoProps) => {
    mockVideo = video;
    return null;
  },
}));

const SUCCESS = 'nuvra.auth.onboarding.success';

test('the cards show once, even if the video ends twice, and "back" closes neither the video nor the cards', async () => {
  await openApp(() => openTutorial(shownScreen().key, 2, { username: 'robin' }));
  await screen.findByText('Welcome, robin');
  await press('OPEN PACK');
  await waitFor(() => expect(mockVideo).toBeDefined());
  expect(screen.queryByText('SKIP ANIMATION')).toBeNull();
  await goBack();
  // Keeps the props of one render, so both callbacks below come from the same video even if a new
  // render replaces mockVideo.
  const video = mockVideo;
  // A failure and an end both call reveal. Without the guard in PackAnimation, the cards would
  // open twice and the next check would find two hints.
  await settle(() => {
    video?.onError?.(new Error('Broken'));
    video?.onEnd?.();
  });
  expect(await screen.findAllByText('Swipe to view cards')).toHaveLength(1);
  await goBack();
  // The hint says to swipe, so a swipe closes it too.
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

test('repeated taps from before the hint don’t close it', () => {
  const close = jest.fn();
  const tap = (timestamp: number) => ({ nativeEvent: { pageX: 195, pageY: 560, timestamp } });
  // Stands for a tap made before the hint appeared, at the same spot as the later ones.
  acceptPress(tap(10_000));
  render(<SwipeHint text={{ key: 'swipe', text: 'Swipe' }} onClose={close} />, {
    wrapper: GestureHandlerRootView,
  });
  // Each of these taps follows the one before by 700 ms, so they continue the series.
  for (const at of [10_700, 11_400]) fireEvent.press(screen.getByRole('button'), tap(at));
  expect(close).not.toHaveBeenCalled();
  // This tap comes 1600 ms after the last one and counts as a new press.
  fireEvent.press(screen.getByRole('button'), tap(13_000));
  expect(close).toHaveBeenCalledTimes(1);
});

test('the cards show even if the video gets stuck', async () => {
  // An earlier test may have left its props here, and the wait below would then pass before this
  // video has mounted.
  mockVideo = undefined;
  await openApp(() => openTutorial(shownScreen().key, 2, { username: 'robin' }));
  await press('OPEN PACK');
  await waitFor(() => expect(mockVideo).toBeDefined());
  // Switched on only now, so that opening the app and the overlay runs in real time.
  jest.useFakeTimers();
  act(() => mockVideo?.onReady?.());
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryByText('Swipe to view cards')).toBeNull();
  // The timer starts when the video is ready and runs for 5000 ms. After 3000 the cards must still
  // be missing; this brings the total to 6000, past the limit.
  act(() => jest.advanceTimersByTime(3000));
  jest.useRealTimers();
  expect(await screen.findByText('Swipe to view cards')).toBeTruthy();
});

test('the last step opens the email confirmation, even a second time, or the app if the email is confirmed', async () => {
  const { store, user } = await openApp(() => openTutorialSuccess(shownScreen().key));
  // Replaces the user in the store while the success screen is open, which is how that screen
  // learns of a confirmed email.
  const setVerified = (verifiedEmail: boolean) =>
    settle(() => store.dispatch(setAuthUser({ user: { ...user, verifiedEmail } })));
  await setVerified(false);
  // The button appears after the rewards.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1600)));
  // The second round proves that the button still works after a return from the confirmation
  // screen.
  for (const _ of ['first', 'again']) {
    await press('NEXT');
    await waitFor(() => expect(shownScreen().name).toBe('nuvra.auth.onboarding.confirmEmail'));
    await press('Back');
    await waitFor(() => expect(shownScreen().name).toBe(SUCCESS));
    skipCooldown();
  }
  // With the email confirmed, the same button must enter the app, which begins at the splash
  // screen.
  await setVerified(true);
  await press('NEXT');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.splashScreen'));
});
