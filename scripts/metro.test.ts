/**
 * Checks two rules of the Metro config: no file ending that it handles may match an `.env` file,
 * and a bundle request keeps `lazy=true` for the web but gets `lazy=false` for phones.
 */
const { resolver, server, watcher } = require('../metro.config');

test('Metro doesn’t watch files with secrets, since anyone on the network can read the files that it watches', () => {
  const endings = [...resolver.sourceExts, ...resolver.assetExts, ...watcher.additionalExts];
  const secrets = ['.env', '.env.local', '.env.development', '.env.production.local'];
  const isWatched = (file: string) => endings.some((ending) => file.endsWith(`.${ending}`));
  // Without this, an empty list of endings would let the next check pass.
  expect(isWatched('index.ts')).toBe(true);
  expect(secrets.filter(isWatched)).toEqual([]);
});

test.each([
  ['ios', 'false'],
  ['android', 'false'],
  ['web', 'true'],
])('bundles for %s are requested with lazy=%s', (platform, lazy) => {
  const requested = `http://localhost:8081/index.bundle?platform=${platform}&dev=true&lazy=true&minify=false`;
  expect(server.rewriteRequestUrl(requested)).toBe(requested.replace('lazy=true', `lazy=${lazy}`));
});
