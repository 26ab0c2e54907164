import type * as Config from './config';

function configWith(hostUri: string | undefined, extra: Record<string, string>): typeof Config {
  let config: typeof Config | undefined;
  jest.isolateModules(() => {
    jest.doMock('expo-constants', () => ({ __esModule: true, default: { expoConfig: { hostUri, extra } } }));
    config = require('./config');
  });
  if (!config) throw new Error('Not loaded');
  return config;
}

test('by default everything is on the machine that served the app', () => {
  const config = configWith('192.168.1.20:8081', {});
  expect(config).toMatchObject({
    API_BASE_URL: 'http://192.168.1.20:4000/api/v1/',
    API_UPLOAD_URL: 'http://192.168.1.20:4000/api/v1/',
    CDN_URL: 'http://192.168.1.20:4000/cdn',
    WEB_URL: 'http://192.168.1.20:4000',
    WEB_STAGING_URL: 'http://192.168.1.20:4000',
  });
  expect(configWith(undefined, {}).WEB_URL).toBe('http://localhost:4000');
});

test('settings win, with or without a slash at the end', () => {
  const config = configWith('192.168.1.20:8081', {
    NUVRA_API_URL: 'https://api.example.com/api/v1',
    NUVRA_CDN_URL: 'https://cdn.example.com/',
    NUVRA_WEB_URL: '',
  });
  expect(config).toMatchObject({
    API_BASE_URL: 'https://api.example.com/api/v1/',
    API_UPLOAD_URL: 'https://api.example.com/api/v1/',
    CDN_URL: 'https://cdn.example.com',
    WEB_URL: 'http://192.168.1.20:4000',
  });
});
