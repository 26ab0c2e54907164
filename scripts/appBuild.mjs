import { existsSync, mkdtempSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { PROJECT, run, runNode } from './machine.mjs';

export const WEB_BUILD = join(PROJECT, 'build/web');

export const EXPO = join(PROJECT, 'node_modules/expo/bin/cli');
/** Keeps Expo from asking questions and from contacting its servers. */
export const EXPO_ENV = {
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};

/** `ensureWebBuild` and `ensurePhoneBundle` build the app again after a change in one of these. */
const SOURCES = [
  'src',
  'assets',
  'public',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'metro.images.js',
  '.env',
  'package-lock.json',
];

function lastChange(path) {
  if (!existsSync(path)) return 0;
  const stats = statSync(path);
  const entries = stats.isDirectory() ? readdirSync(path).map((name) => lastChange(join(path, name))) : [];
  return Math.max(stats.mtimeMs, ...entries);
}

/** Each worker takes time to start, so more of them aren't always faster. */
const WORKERS = ['--max-workers', String(Math.ceil(availableParallelism() / 2))];

const exportWeb = (folder, cwd = PROJECT) =>
  runNode([EXPO, 'export', '--platform', 'web', '--output-dir', folder, ...WORKERS], { cwd, env: EXPO_ENV });

/** Writes the JavaScript of the phones' release builds into files: `{ android: 'build/android.js' }`. */
export async function bundleForPhones(files, cwd = PROJECT) {
  const platforms = Object.keys(files);
  const folder = mkdtempSync(join(PROJECT, 'build/phones-'));
  const options = ['--no-minify', '--no-bytecode', '--output-dir', folder];
  // With a single worker, modules that are the same on both platforms are compiled only once. See metro.bothPhones.js.
  const oneWorker = platforms.length > 1 ? ['--max-workers', '1'] : [];
  const result = await runNode(
    [EXPO, 'export', ...platforms.flatMap((platform) => ['--platform', platform]), ...options, ...oneWorker],
    { cwd, env: { ...EXPO_ENV, BOTH_PHONES: oneWorker.length ? '1' : '' } },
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

/** Compiles a bundle to Hermes bytecode, like the release build but without optimizing it. */
export function compileForPhone(file) {
  const compiler = join(PROJECT, 'node_modules/hermes-compiler/hermesc', HERMES[process.platform]);
  return run(compiler, ['-emit-binary', '-O0', '-w', '-out', `${file}.hbc`, file]);
}

/** Builds the web app in a temporary folder, so that the previous build can be used until the new one is complete. */
export async function buildWeb() {
  const folder = `${WEB_BUILD}-${process.pid}`;
  const result = await exportWeb(folder);
  if (result.code === 0) {
    rmSync(WEB_BUILD, { recursive: true, force: true });
    renameSync(folder, WEB_BUILD);
  }
  rmSync(folder, { recursive: true, force: true });
  return result;
}

async function ensureBuild(output, sources, build) {
  const path = join(PROJECT, output);
  if (sources.every((source) => lastChange(join(PROJECT, source)) < lastChange(path))) return path;
  console.log(`Building ${output} …`);
  const result = await build(path);
  if (result.code !== 0) throw new Error(result.output);
  return path;
}

export const ensureWebBuild = () => ensureBuild('build/web', SOURCES, buildWeb);

/** A nearly empty app that benchmarks compare Nuvra with. */
const EMPTY_APP = join(PROJECT, 'scripts/bench/empty');
const EMPTY_SOURCES = [
  'scripts/bench/empty/index.tsx',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

export const ensureEmptyWebBuild = () =>
  ensureBuild('build/empty', EMPTY_SOURCES, (folder) => exportWeb(folder, EMPTY_APP));

export const ensurePhoneBundle = () =>
  ensureBuild('build/bench-phone.js', SOURCES, (android) => bundleForPhones({ android }));

export const ensureEmptyPhoneBundle = () =>
  ensureBuild('build/bench-phone-empty.js', EMPTY_SOURCES, (android) =>
    bundleForPhones({ android }, EMPTY_APP),
  );
