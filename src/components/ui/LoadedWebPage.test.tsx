/*
 * Takes `LoadedWebPage` from loading to failed, and by another try back to loading and then
 * loaded, with events fired on the web view by hand.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { LoadedWebPage } from './LoadedWebPage';

test('a loader covers the page until it has loaded, and the user can try again if that fails', () => {
  // A function, because another try mounts a new web view, and one found earlier would be gone.
  const page = () => screen.UNSAFE_getByType(WebView);
  render(<LoadedWebPage url="https://example.com" />);
  expect(screen.getByRole('progressbar')).toBeTruthy();
  fireEvent(page(), 'error', { nativeEvent: { description: 'Offline' } });
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull();

  fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
  expect(screen.getByRole('progressbar')).toBeTruthy();
  fireEvent(page(), 'loadEnd');
  expect(screen.queryByRole('progressbar')).toBeNull();
});
