/*
 * Tests the Android path of `FormScroll` by faking what the device would report: the view's place
 * in the window, its layout, and the keyboard's top edge.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { act } from 'react';
import { DeviceEventEmitter, Platform, View, type ViewInstance } from 'react-native';
import { FormScroll } from './FormScroll';

const TOP_BAR = 95;
const HEIGHT = 705;
const KEYBOARD = 300;

test('on Android, a form below a top bar ends right above the keyboard', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest
    .spyOn(View.prototype as ViewInstance, 'measureInWindow')
    .mockImplementation((callback) => callback(0, TOP_BAR, 390, HEIGHT));
  render(<FormScroll>{null}</FormScroll>);
  const layout = { x: 0, y: 0, width: 390, height: HEIGHT };
  for (const view of screen.UNSAFE_getAllByType(View).slice(0, 2))
    await act(async () => fireEvent(view, 'layout', { persist() {}, nativeEvent: { layout } }));

  // 95 + 705 - 300 = 500, while the form ends at 800, so 300 points are covered. If the top bar
  // were ignored, the form would seem to end at 705, and the padding would be 205.
  const screenY = TOP_BAR + HEIGHT - KEYBOARD;
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY } }));
  expect(JSON.stringify(screen.toJSON())).toContain(`"paddingBottom":${KEYBOARD}`);
});
