const { resolver, watcher } = require('../metro.config');

test('Metro, which shows whatever it watches, watches no file of secrets', () => {
  const endings = [...resolver.sourceExts, ...resolver.assetExts, ...watcher.additionalExts];
  const secrets = ['.env', '.env.local', '.env.development', '.env.production.local'];
  const isWatched = (file: string) => endings.some((ending) => file.endsWith(`.${ending}`));
  expect(isWatched('index.ts')).toBe(true);
  expect(secrets.filter(isWatched)).toEqual([]);
});
