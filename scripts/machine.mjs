/** The packages may not be installed yet, so this file uses only Node's own modules. */
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const PROJECT = join(dirname(fileURLToPath(import.meta.url)), '..');

export function exitWithError(message) {
  console.error(`\n${message}\n`);
  process.exit(1);
}

/**
 * Whether this version of Node is supported. Must match `engines` in package.json. Most others can't `require`
 * ES modules, as Expo does.
 */
const isSupported = (major, minor) =>
  (major === 20 && minor >= 19) || (major === 22 && minor >= 13) || major > 22;

function checkNode() {
  const { node } = process.versions;
  if (isSupported(...node.split('.').map(Number))) return;
  exitWithError(
    `Nuvra needs Node 22.13 or later (20.19 also works), but this is ${node}.\nInstall a newer version from https://nodejs.org and try again.`,
  );
}

const readJson = (path) => JSON.parse(readFileSync(join(PROJECT, path), 'utf8'));

/** npm's file `.package-lock.json` lists what is installed. */
function isInstalled() {
  if (!existsSync(join(PROJECT, 'node_modules/.package-lock.json'))) return false;
  const installed = readJson('node_modules/.package-lock.json').packages;
  return Object.entries(readJson('package-lock.json').packages).every(
    ([path, { version, optional }]) =>
      path === '' || (installed[path] ? installed[path].version === version : optional),
  );
}

export function ensureInstalled() {
  checkNode();
  if (isInstalled()) return;
  console.log('Installing packages …');
  // In an existing folder, install only what has changed. That is faster, and running programs usually keep working.
  const install = existsSync(join(PROJECT, 'node_modules')) ? 'install --no-save' : 'ci';
  // On Windows, npm starts only through a shell.
  const { status } = spawnSync(`npm ${install} --no-audit --no-fund --loglevel=error`, {
    cwd: PROJECT,
    stdio: 'inherit',
    shell: true,
  });
  if (status !== 0) exitWithError('The packages could not be installed. See the errors above.');
}

export const typescriptArgs = (file, ...args) => ['--import', 'tsx', file, ...args];

export function run(program, args, { env, cwd = PROJECT, signal } = {}) {
  return new Promise((resolve) => {
    const child = spawn(program, args, {
      cwd,
      signal,
      env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0', ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const add = (text) => {
      output += text;
    };
    child.stdout.setEncoding('utf8').on('data', add);
    child.stderr.setEncoding('utf8').on('data', add);
    child.on('error', (error) => resolve({ code: 1, output: String(error) }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

/** Keeps Node's helper threads idle, because they would slow down the other programs that run at the same time. */
export const runNode = (args, options) => run(process.execPath, ['--single-threaded', ...args], options);

export function isPortFree(port) {
  return new Promise((resolve) => {
    const server = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => server.close(() => resolve(true)))
      .listen(port);
  });
}
