import { runInNewContext } from 'node:vm';
import { render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { WEB_URL } from './config';
import { WebPage } from './WebPage';

let mockShown: WebViewProps | undefined;

jest.mock('react-native-webview', () => ({
  WebView: (properties: WebViewProps) => {
    mockShown = properties;
    return null;
  },
}));

beforeEach(() => {
  mockShown = undefined;
});

/** What a page at `origin` finds in its window after the app's script. */
function afterScript(origin: string) {
  const page: Record<string, unknown> = { location: { origin } };
  page.window = page;
  runInNewContext(String(mockShown?.injectedJavaScriptBeforeContentLoaded), page);
  return page;
}

test('gives its script to pages of the address’s own host only', () => {
  render(<WebPage url="https://support.example.com/a?b" scriptBeforeLoad="window.jwt = 'secret'" />);
  expect(afterScript('https://support.example.com').jwt).toBe('secret');
  expect(afterScript('https://elsewhere.example.com').jwt).toBeUndefined();
});

test('a script that fails does no harm', () => {
  render(<WebPage url="https://example.com" scriptBeforeLoad="document.body.style.color = 'red'" />);
  expect(() => afterScript('https://example.com')).not.toThrow();
});

test('refuses insecure pages, except those of the local service', () => {
  const onError = jest.fn();
  const onLoadEnd = jest.fn();
  render(<WebPage url="http://example.com" onError={onError} onLoadEnd={onLoadEnd} />);
  expect(mockShown).toBeUndefined();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(onLoadEnd).toHaveBeenCalledTimes(1);

  render(<WebPage url={`${WEB_URL}/zendesk.html`} />);
  expect(mockShown?.source).toEqual({ uri: `${WEB_URL}/zendesk.html` });
});

test('a page that the app brings along stands at the address, and its links leave the app', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  render(<WebPage url="https://example.com" html="<p>Hello</p>" />);
  expect(mockShown?.source).toEqual({ html: '<p>Hello</p>', baseUrl: 'https://example.com' });
  mockShown?.onOpenWindow?.({ nativeEvent: { targetUrl: 'https://elsewhere.example.com' } } as never);
  expect(open).toHaveBeenCalledWith('https://elsewhere.example.com');
});

test('reports each address once', () => {
  const onAddressChange = jest.fn();
  render(<WebPage url="https://example.com" onAddressChange={onAddressChange} />);
  for (const url of [
    'https://example.com/',
    'https://example.com/auth?code=1',
    'https://example.com/auth?code=1',
  ]) {
    mockShown?.onNavigationStateChange?.({ url } as never);
  }
  expect(onAddressChange.mock.calls).toEqual([['https://example.com/'], ['https://example.com/auth?code=1']]);
});
