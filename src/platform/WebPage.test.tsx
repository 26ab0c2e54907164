/*
 * Renders `WebPage` with a fake `WebView` that keeps the props it was given. The tests then play
 * the native side: they call the captured handlers with made-up events, and run the captured
 * scripts in a bare JavaScript context with a chosen origin. So each test has to render first and
 * read `mockShown` afterwards.
 */
import { runInNewContext } from 'node:vm';
import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { Linking } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { WEB_URL } from './config';
import { WebPage, type WebPageHandle } from './WebPage';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outside variables only if
 * their names start with `mock`.
 */
let mockShown: WebViewProps | undefined;
const mockRun = jest.fn();

jest.mock('react-native-webview', () => ({
  WebView: ({ ref, ...properties }: WebViewProps & { ref: { current: unknown } }) => {
    mockShown = properties;
    // `run` reaches the web view through this ref, so without it `injectJavaScript` would never be
    // called.
    ref.current = { injectJavaScript: mockRun };
    return null;
  },
}));

// A leftover value would hide that a refused page renders no `WebView` at all.
beforeEach(() => {
  mockShown = undefined;
});

/** Returns the `window` of a page from this origin after the app's script has run in it. */
function afterScript(origin: string, script = mockShown?.injectedJavaScriptBeforeContentLoaded) {
  const page: Record<string, unknown> = { location: { origin } };
  // Makes the global object its own `window`, so that a script's `window.jwt = …` can be read back
  // as `page.jwt`.
  page.window = page;
  runInNewContext(String(script), page);
  return page;
}

test('scripts run only in pages from the same origin as the URL', () => {
  const page = createRef<WebPageHandle>();
  render(
    <WebPage ref={page} url="https://support.example.com/a?b" scriptBeforeLoad="window.jwt = 'secret'" />,
  );
  page.current?.run("window.jwt = 'fresh'");
  // The script as the web view receives it, already wrapped in the origin check.
  const later = mockRun.mock.lastCall?.[0];
  expect(afterScript('https://support.example.com').jwt).toBe('secret');
  expect(afterScript('https://support.example.com', later).jwt).toBe('fresh');
  expect(afterScript('https://elsewhere.example.com').jwt).toBeUndefined();
  expect(afterScript('https://elsewhere.example.com', later).jwt).toBeUndefined();
});

test('an error in a script doesn’t reach the page', () => {
  // The bare context has no `document`, so this script throws a ReferenceError, which the
  // wrapper's `catch` must swallow.
  render(<WebPage url="https://example.com" scriptBeforeLoad="document.body.style.color = 'red'" />);
  expect(() => afterScript('https://example.com')).not.toThrow();
});

test('insecure pages are blocked, except those of the local service', () => {
  const onError = jest.fn();
  const onLoadEnd = jest.fn();
  render(<WebPage url="http://example.com" onError={onError} onLoadEnd={onLoadEnd} />);
  expect(mockShown).toBeUndefined();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(onLoadEnd).toHaveBeenCalledTimes(1);

  render(<WebPage url={`${WEB_URL}/zendesk.html`} />);
  expect(mockShown?.source).toEqual({ uri: `${WEB_URL}/zendesk.html` });
});

test('given HTML loads as if it came from the URL, and its links open outside the app', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  render(<WebPage url="https://example.com" html="<p>Hello</p>" />);
  expect(mockShown?.source).toEqual({ html: '<p>Hello</p>', baseUrl: 'https://example.com' });
  mockShown?.onOpenWindow?.({ nativeEvent: { targetUrl: 'https://elsewhere.example.com' } } as never);
  expect(open).toHaveBeenCalledWith('https://elsewhere.example.com');
});

// Plain HTTP to another host is a web address, so it's neither loaded nor handed to another app. A
// missing `isTopFrame` counts as the top frame; only an explicit `false` keeps the mail link from
// opening. The `file:` link must not reach `Linking` either.
test.each([
  ['https://elsewhere.example.com', true, 'here'],
  ['about:blank', false, 'here'],
  ['http://elsewhere.example.com', true, 'nowhere'],
  ['mailto:help@example.com', true, 'outside'],
  ['mailto:help@example.com', undefined, 'outside'],
  ['mailto:help@example.com', false, 'nowhere'],
  ['file:///data/secret', true, 'nowhere'],
])('a link to %s (in the top frame: %s) opens %s', async (url, isTopFrame, where) => {
  jest.spyOn(console, 'error').mockImplementation();
  // Spying again returns the existing spy, so calls from earlier cases have to be cleared.
  const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue();
  render(<WebPage url="https://example.com" />);
  expect(mockShown?.onShouldStartLoadWithRequest?.({ url, isTopFrame } as never)).toBe(where === 'here');
  expect(open.mock.calls).toEqual(where === 'outside' ? [[url]] : []);
});

test('each URL is reported once', () => {
  const onAddressChange = jest.fn();
  render(<WebPage url="https://example.com" onAddressChange={onAddressChange} />);
  // The component compares each address with the last one reported, so these three events lead to
  // two calls.
  for (const url of [
    'https://example.com/',
    'https://example.com/auth?code=1',
    'https://example.com/auth?code=1',
  ]) {
    mockShown?.onNavigationStateChange?.({ url } as never);
  }
  expect(onAddressChange.mock.calls).toEqual([['https://example.com/'], ['https://example.com/auth?code=1']]);
});
