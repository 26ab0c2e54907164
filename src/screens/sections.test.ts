import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { sections } from './sections';

const records = sections.flatMap(({ name, screens }) =>
  Object.entries(screens).map(([key, { path }]) => ({ screen: `${name}/${key}`, path: path as string })),
);

test('each screen has its own id, except for screens that replace another one', () => {
  const shared = records.filter(({ path }, i) => records.findIndex((other) => other.path === path) !== i);
  expect(shared.map(({ screen }) => screen)).toEqual([
    'auth/TierOneSuccess',
    'collection/WalletSend',
    'collection/WalletTake',
  ]);
});

test('the registered screens are exactly those that the routes declare', () => {
  const routes = join(__dirname, '../routes');
  const sources = readdirSync(routes)
    .filter((file) => !file.includes('.test.'))
    .map((file) => readFileSync(join(routes, file), 'utf8'));
  const declared = sources.flatMap((source) => source.match(/(?<=^ {2,4}')nuvra\.[\w.]+(?=': )/gm) ?? []);

  expect([...new Set(records.map(({ path }) => path))].sort()).toEqual(declared.sort());
});
