const { resolver, server, watcher } = require('../metro.config');

test('Metro, which shows whatever it watches, watches no file of secrets', () => {
  const endings = [...resolver.sourceExts, ...resolver.assetExts, ...watcher.additionalExts];
  const secrets = ['.env', '.env.local', '.env.development', '.env.production.local'];
  const isWatched = (file: string) => endings.some((ending) => file.endsWith(`.${ending}`));
  expect(isWatched('index.ts')).toBe(true);
  expect(secrets.filter(isWatched)).toEqual([]);
});

test.each([
  ['ios', 'false'],
  ['android', 'false'],
  ['web', 'true'],
])('code for %s is asked for with lazy=%s', (platform, lazy) => {
  const asked = `http://localhost:8081/index.bundle?platform=${platform}&dev=true&lazy=true&minify=false`;
  expect(server.rewriteRequestUrl(asked)).toBe(asked.replace('lazy=true', `lazy=${lazy}`));
});
