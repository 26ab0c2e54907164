/*
 * Checks both ways to close the full-screen notification: a tap on its text and a press on its
 * button. After each, the home screen must be showing again.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { addFullscreenNotification } from '@/routes/fullscreen';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';

test('a full-screen notification closes with a tap anywhere or with its button', async () => {
  await openApp(() => addFullscreenNotification({ title: 'Token received', subtitle: 'It is yours' }));
  // The screen hands the press event to `acceptPress`, so the simulated tap carries a position and
  // a time.
  const touch = { nativeEvent: { pageX: 195, pageY: 200, timestamp: 10_000 } };
  await settle(() => fireEvent.press(screen.getByText('Token received'), touch));
  expect(shownScreen().name).toBe('nuvra.home.screens.home');

  await settle(() => addFullscreenNotification({ title: 'Token returned', subtitle: '' }, { text: 'Card' }));
  expect(screen.getByText('Card')).toBeTruthy();
  await press('CLOSE ME');
  expect(shownScreen().name).toBe('nuvra.home.screens.home');
});
