import { fireEvent, render, screen } from '@testing-library/react-native';
import { act } from 'react';
import { DeviceEventEmitter, Dimensions, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AboveKeyboard } from './AboveKeyboard';

const HOME_INDICATOR = 34;
const KEYBOARD = 336;

test('in an iPhone’s sheet, the text field of a chat sits right above the keyboard', async () => {
  const window = Dimensions.get('window').height;
  render(
    <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom: HOME_INDICATOR }}>
      <AboveKeyboard hasBottomInput>{null}</AboveKeyboard>
    </SafeAreaInsetsContext>,
  );
  const layout = { x: 0, y: 0, width: 390, height: window - 130 };
  for (const view of screen.UNSAFE_getAllByType(View).slice(0, 2))
    await act(async () => fireEvent(view, 'layout', { persist() {}, nativeEvent: { layout } }));

  const endCoordinates = { screenY: window - KEYBOARD };
  await act(async () => DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates }));
  expect(JSON.stringify(screen.toJSON())).toContain(`"paddingBottom":${KEYBOARD - HOME_INDICATOR}`);
});
