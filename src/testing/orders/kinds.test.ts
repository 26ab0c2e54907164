import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { scenarios } from './scenarios';

/* The types require a scenario for every kind of order. An order that reuses another one's kind would have none. */
test('no two orders share a kind', () => {
  const app = join(__dirname, '../..');
  const code = readdirSync(app, { recursive: true, encoding: 'utf8' })
    .filter((path) => /(?<!\.test)\.tsx?$/.test(path) && !/^testing\b|\bkinds\.ts$/.test(path))
    .map((path) => readFileSync(join(app, path), 'utf8'))
    .join('\n');
  const kinds = Object.keys(scenarios).filter((name) => !name.includes(': '));
  expect(kinds.filter((kind) => code.split(`'${kind}'`).length !== 2)).toEqual([]);
});
