/*
 * Loads `config.ts` afresh for each case, because it computes its constants once, on loading. Each
 * case chooses two inputs: the URL that the app's code came from, which gives the default host,
 * and the settings, which override the defaults one by one.
 */
import type * as Config from './config';

const SERVED = 'http://192.168.1.20:8081/index.bundle?platform=ios&dev=true';

/** The configuration of an app whose code was loaded from this URL. */
function configWith(scriptURL: string | null, extra: Record<string, string>): typeof Config {
  let config: typeof Config | undefined;
  // Gives `config.ts` and its imports a registry of their own, so that no values from an earlier
  // case remain.
  jest.isolateModules(() => {
    // Unlike `jest.mock`, `doMock` isn't moved to the top, so it can use `extra`. Both fakes must
    // be in place before `config` is required.
    jest.doMock('expo-constants', () => ({ __esModule: true, default: { expoConfig: { extra } } }));
    require('react-native').NativeModules.SourceCode.getConstants = () => ({ scriptURL });
    config = require('./config');
  });
  if (!config) throw new Error('Not loaded');
  return config;
}

test('by default, all URLs point to the machine that served the app', () => {
  const config = configWith(SERVED, {});
  expect(config).toMatchObject({
    API_BASE_URL: 'http://192.168.1.20:4000/api/v1/',
    API_UPLOAD_URL: 'http://192.168.1.20:4000/api/v1/',
    CDN_URL: 'http://192.168.1.20:4000/cdn',
    WEB_URL: 'http://192.168.1.20:4000',
    WEB_STAGING_URL: 'http://192.168.1.20:4000',
    SITE_URL: 'http://192.168.1.20:4000',
  });
});

// The host is kept without its port, and an IPv6 address keeps its brackets: `[fe80::1c2d]:8081`
// becomes `[fe80::1c2d]:4000`. Code loaded from the device itself names no host, which leaves
// `localhost`.
test.each([
  ['http://10.0.2.2:8081/index.bundle?platform=android', '10.0.2.2'],
  ['http://[fe80::1c2d]:8081/index.bundle?platform=ios', '[fe80::1c2d]'],
  ['https://tunnel.example.com/index.bundle', 'tunnel.example.com'],
  ['assets://index.android.bundle', 'localhost'],
  ['file:///var/containers/Nuvra.app/main.jsbundle', 'localhost'],
  [null, 'localhost'],
])('an app loaded from %s expects the local service on %s', (address, host) => {
  expect(configWith(address, {}).WEB_URL).toBe(`http://${host}:4000`);
});

test('the captcha comes from hCaptcha if there is a site key, and from the local service otherwise', () => {
  expect(configWith(SERVED, {}).CAPTCHA_SCRIPT_URL).toBe('http://192.168.1.20:4000/captcha.js');
  const config = configWith(null, {
    NUVRA_CAPTCHA_SITE_KEY: 'key',
    NUVRA_WEB_URL: 'https://web.example.com',
  });
  // The site key alone switches the script; the page URL falls back to `WEB_URL`.
  expect(config.CAPTCHA_SCRIPT_URL).toMatch('https://js.hcaptcha.com/');
  expect(config.CAPTCHA_PAGE_URL).toBe('https://web.example.com');
});

test('settings override the defaults, with or without a trailing slash', () => {
  const config = configWith(SERVED, {
    NUVRA_API_URL: 'https://api.example.com/api/v1',
    NUVRA_CDN_URL: 'https://cdn.example.com/',
    NUVRA_WEB_URL: '',
    NUVRA_SITE_URL: 'https://site.example.com/',
  });
  // The empty `NUVRA_WEB_URL` counts as not set, so the local service remains. The upload URL has
  // no setting here and follows the API's. API URLs end with a slash, the others don't.
  expect(config).toMatchObject({
    API_BASE_URL: 'https://api.example.com/api/v1/',
    API_UPLOAD_URL: 'https://api.example.com/api/v1/',
    CDN_URL: 'https://cdn.example.com',
    WEB_URL: 'http://192.168.1.20:4000',
    SITE_URL: 'https://site.example.com',
  });
});
