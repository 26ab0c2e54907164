import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, relative } from 'node:path';
import { type CollectedText, collectTexts } from './collectTexts';
import { textsAtModuleLevel } from './textsAtModuleLevel';

const PROJECT = join(__dirname, '..');
const SOURCES = join(PROJECT, 'src');
const FILE = join(PROJECT, 'service/translations/en-US.json');

/** Each file's text and its path. */
const readSources = () =>
  readdirSync(SOURCES, { recursive: true, withFileTypes: true })
    .filter(({ name }) => /\.tsx?$/.test(name) && !/\.(test|d)\.tsx?$/.test(name))
    .map(({ parentPath, name }) => {
      const path = join(parentPath, name);
      return [readFileSync(path, 'utf8'), relative(PROJECT, path)] as const;
    });

const read = () => {
  try {
    return readFileSync(FILE, 'utf8');
  } catch {
    return '';
  }
};

/** The other languages are written by hand. What they lack shows in English. */
function tellMissing(keys: string[]) {
  for (const file of readdirSync(dirname(FILE)).filter((name) => name !== basename(FILE))) {
    const translations = JSON.parse(readFileSync(join(dirname(FILE), file), 'utf8'));
    const missing = keys.filter((key) => !(key in translations));
    if (missing.length > 0) console.log(`${file} lacks ${missing.join(', ')}`);
  }
}

/**
 * `npm run translations` writes the app's English texts for the local service; with `--check` it only tells
 * whether they are up to date. A key that stands for two texts is left out, so that each place keeps its own.
 * Both report texts at module level.
 */
function run(isCheck: boolean) {
  const sources = readSources();
  const tooEarly = sources.flatMap((source) => textsAtModuleLevel(...source));
  for (const line of tooEarly) console.log(line);
  if (tooEarly.length > 0) process.exitCode = 1;

  const places = new Map<string, CollectedText[]>();
  for (const found of sources.flatMap((source) => collectTexts(...source)))
    places.set(found.key, [...(places.get(found.key) ?? []), found]);

  const texts: Record<string, string> = {};
  for (const [key, found] of [...places].sort(([one], [other]) => (one < other ? -1 : 1))) {
    const [first] = found;
    if (first && found.every(({ text }) => text === first.text)) texts[key] = first.text;
    else if (!isCheck) {
      console.log(`"${key}" has several texts:`);
      for (const { text, place } of found) console.log(`  ${place}  "${text}"`);
    }
  }

  const content = `${JSON.stringify(texts, null, 2)}\n`;
  const isCurrent = content === read();
  if (isCheck && !isCurrent) {
    console.log('The English texts have changed. Run: npm run translations');
    process.exitCode = 1;
  } else if (!isCurrent) {
    mkdirSync(dirname(FILE), { recursive: true });
    writeFileSync(FILE, content);
  }
  if (!isCheck) tellMissing([...places.keys()]);
  if (!isCheck) console.log(`${Object.keys(texts).length} texts in ${relative(PROJECT, FILE)}`);
}

run(process.argv.includes('--check'));
