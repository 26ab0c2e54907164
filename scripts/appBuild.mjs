/** The app as browsers and phones get it in production, in `build/`. */
import { existsSync, mkdtempSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { PROJECT, run, runNode } from './machine.mjs';

export const WEB_BUILD = join(PROJECT, 'build/web');

export const EXPO = join(PROJECT, 'node_modules/expo/bin/cli');
/** Asks nobody anything and fetches nothing. */
export const EXPO_ENV = {
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};

/** What a build is made from. */
const SOURCES = [
  'src',
  'assets',
  'public',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'metro.pictures.js',
  '.env',
  'package-lock.json',
];

function newest(path) {
  if (!existsSync(path)) return 0;
  const stats = statSync(path);
  const inside = stats.isDirectory() ? readdirSync(path).map((name) => newest(join(path, name))) : [];
  return Math.max(stats.mtimeMs, ...inside);
}

/** More workers than that take longer to warm up than they save. */
const WORKERS = ['--max-workers', String(Math.ceil(availableParallelism() / 2))];

const exportWeb = (folder, cwd = PROJECT) =>
  runNode([EXPO, 'export', '--platform', 'web', '--output-dir', folder, ...WORKERS], { cwd, env: EXPO_ENV });

/**
 * Writes the JavaScript that the phones' release builds compile: `{ android: 'build/android.js' }`. Both at once take
 * little more work than one.
 */
export async function bundleForPhones(files, cwd = PROJECT) {
  const platforms = Object.keys(files);
  const folder = mkdtempSync(join(PROJECT, 'build/phones-'));
  const options = ['--no-minify', '--no-bytecode', '--output-dir', folder];
  // Within one process they share what is the same. Each further one would have to warm up first, too.
  const combineQueries = platforms.length > 1 ? ['--max-workers', '1'] : [];
  const result = await runNode(
    [
      EXPO,
      'export',
      ...platforms.flatMap((platform) => ['--platform', platform]),
      ...options,
      ...combineQueries,
    ],
    { cwd, env: { ...EXPO_ENV, BOTH_PHONES: combineQueries.length ? '1' : '' } },
  );
  if (result.code === 0) {
    const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
    for (const platform of platforms)
      renameSync(join(folder, fileMetadata[platform].bundle), files[platform]);
  }
  rmSync(folder, { recursive: true, force: true });
  return result;
}

const HERMES = { darwin: 'osx-bin/hermesc', linux: 'linux64-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/** Compiles a phone's bundle with the phones' own compiler, as the release build does. */
export function compileForPhone(file) {
  const compiler = join(PROJECT, 'node_modules/hermes-compiler/hermesc', HERMES[process.platform]);
  return run(compiler, ['-emit-binary', '-O0', '-w', '-out', `${file}.hbc`, file]);
}

/** Builds anew; a build that somebody reads at this moment is replaced in one go. */
export async function buildWeb() {
  const fresh = `${WEB_BUILD}-${process.pid}`;
  const result = await exportWeb(fresh);
  if (result.code === 0) {
    rmSync(WEB_BUILD, { recursive: true, force: true });
    renameSync(fresh, WEB_BUILD);
  }
  rmSync(fresh, { recursive: true, force: true });
  return result;
}

/** Builds only when something has changed since the last time. */
async function ensure(built, sources, build) {
  const path = join(PROJECT, built);
  if (sources.every((source) => newest(join(PROJECT, source)) < newest(path))) return path;
  console.log(`Building ${built} …`);
  const { code, output } = await build(path);
  if (code !== 0) throw new Error(output);
  return path;
}

export const ensureWebBuild = () => ensure('build/web', SOURCES, buildWeb);

/** An empty app of the same stack, to measure against. */
const EMPTY = join(PROJECT, 'scripts/bench/empty');
const EMPTY_SOURCES = [
  'scripts/bench/empty/index.tsx',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

export const ensureEmptyWebBuild = () =>
  ensure('build/empty', EMPTY_SOURCES, (folder) => exportWeb(folder, EMPTY));

export const ensurePhoneBundle = () =>
  ensure('build/bench-phone.js', SOURCES, (android) => bundleForPhones({ android }));

export const ensureEmptyPhoneBundle = () =>
  ensure('build/bench-phone-empty.js', EMPTY_SOURCES, (android) => bundleForPhones({ android }, EMPTY));
