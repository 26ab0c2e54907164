/** The app as the browser gets it in production, in `build/web`. */
import { existsSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { PROJECT, runNode } from './machine.mjs';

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
  '.env',
  'package-lock.json',
];

function newest(path) {
  if (!existsSync(path)) return 0;
  const stats = statSync(path);
  const inside = stats.isDirectory() ? readdirSync(path).map((name) => newest(join(path, name))) : [];
  return Math.max(stats.mtimeMs, ...inside);
}

/** Writes one platform's production bundle and gives the command's exit code and output. */
export const exportApp = (platform, folder, cwd = PROJECT) =>
  runNode([EXPO, 'export', '--platform', platform, '--output-dir', folder], { cwd, env: EXPO_ENV });

/** Builds anew; a build that somebody reads at this moment is replaced in one go. */
export async function buildWeb() {
  const fresh = `${WEB_BUILD}-${process.pid}`;
  const result = await exportApp('web', fresh);
  if (result.code === 0) {
    rmSync(WEB_BUILD, { recursive: true, force: true });
    renameSync(fresh, WEB_BUILD);
  }
  rmSync(fresh, { recursive: true, force: true });
  return result;
}

const isOlder = (folder, sources) => {
  const built = newest(join(folder, 'index.html'));
  return sources.some((path) => newest(join(PROJECT, path)) >= built);
};

/** Builds only when something has changed since the last time. */
export async function ensureWebBuild() {
  if (!isOlder(WEB_BUILD, SOURCES)) return;
  console.log('Building the app for the browser …');
  const { code, output } = await buildWeb();
  if (code !== 0) throw new Error(output);
}

/** An empty app of the same stack, to measure against. Gives its folder. */
export async function ensureEmptyBuild() {
  const folder = join(PROJECT, 'build/empty');
  const source = 'scripts/bench/empty';
  if (!isOlder(folder, [`${source}/index.tsx`, 'babel.config.js', 'package-lock.json'])) return folder;
  console.log('Building an empty app to compare with …');
  const { code, output } = await exportApp('web', folder, join(PROJECT, source));
  if (code !== 0) throw new Error(output);
  return folder;
}
