import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, relative } from 'node:path';
import { type CollectedText, collectTexts } from './collectTexts';
import { findTextsAtModuleLevel } from './textsAtModuleLevel';

const PROJECT = join(__dirname, '..');
const SOURCES = join(PROJECT, 'src');
const FILE = join(PROJECT, 'service/translations/en-US.json');

const readSources = () =>
  readdirSync(SOURCES, { recursive: true, withFileTypes: true })
    .filter(({ name }) => /\.tsx?$/.test(name) && !/\.(test|d)\.tsx?$/.test(name))
    .map(({ parentPath, name }) => {
      const path = join(parentPath, name);
      return [readFileSync(path, 'utf8'), relative(PROJECT, path)] as const;
    });

const readTexts = () => {
  try {
    return readFileSync(FILE, 'utf8');
  } catch {
    return '';
  }
};

/** Lists the keys that other languages lack. They are translated by hand; until then, those texts show in English. */
function listMissing(keys: string[]) {
  for (const file of readdirSync(dirname(FILE)).filter((name) => name !== basename(FILE))) {
    const translations = JSON.parse(readFileSync(join(dirname(FILE), file), 'utf8'));
    const missing = keys.filter((key) => !(key in translations));
    if (missing.length > 0) console.log(`${file} has no translation for: ${missing.join(', ')}`);
  }
}

/**
 * `npm run translations` collects the app's English texts for the local service. With `--check`, it only reports
 * whether they are up to date. A key with two different texts is left out, so that each place shows its own text.
 * Also reports calls of `t` that run when their module loads: those texts wouldn't change with the language.
 */
function run(isCheck: boolean) {
  const sources = readSources();
  const atModuleLevel = sources.flatMap((source) => findTextsAtModuleLevel(...source));
  for (const line of atModuleLevel) console.log(line);
  if (atModuleLevel.length > 0) process.exitCode = 1;

  const byKey = new Map<string, CollectedText[]>();
  for (const found of sources.flatMap((source) => collectTexts(...source)))
    byKey.set(found.key, [...(byKey.get(found.key) ?? []), found]);

  const texts: Record<string, string> = {};
  for (const [key, found] of [...byKey].sort(([one], [other]) => (one < other ? -1 : 1))) {
    const [first] = found;
    if (first && found.every(({ text }) => text === first.text)) texts[key] = first.text;
    else if (!isCheck) {
      console.log(`"${key}" has different texts:`);
      for (const { text, location } of found) console.log(`  ${location}  "${text}"`);
    }
  }

  const content = `${JSON.stringify(texts, null, 2)}\n`;
  const isCurrent = content === readTexts();
  if (isCheck && !isCurrent) {
    console.log('The English texts have changed. To update them, run: npm run translations');
    process.exitCode = 1;
  } else if (!isCurrent) {
    mkdirSync(dirname(FILE), { recursive: true });
    writeFileSync(FILE, content);
  }
  if (!isCheck) listMissing([...byKey.keys()]);
  if (!isCheck) console.log(`Saved ${Object.keys(texts).length} texts to ${relative(PROJECT, FILE)}`);
}

run(process.argv.includes('--check'));
