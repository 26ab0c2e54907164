/**
 * What every command needs of the machine. Runs before anything is installed, so it uses Node alone.
 */
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const PROJECT = join(dirname(fileURLToPath(import.meta.url)), '..');

/** Ends the program with a message for people instead of a stack. */
export function giveUp(message) {
  console.error(`\n${message}\n`);
  process.exit(1);
}

/** As `engines` in package.json says. Most of what lies between can't `require` ES modules, which Expo does. */
const canRun = (major, minor) => (major === 20 && minor >= 19) || (major === 22 && minor >= 13) || major > 22;

function checkNode() {
  const { node } = process.versions;
  if (canRun(...node.split('.').map(Number))) return;
  giveUp(
    `Nuvra needs Node 22.13 or later, or a 20 from 20.19 on; this is ${node}.\nGet one from https://nodejs.org and start again.`,
  );
}

const readJson = (path) => JSON.parse(readFileSync(join(PROJECT, path), 'utf8'));

/** Whether node_modules holds just what the lock file asks for. npm notes there what it installed. */
function isInstalled() {
  if (!existsSync(join(PROJECT, 'node_modules/.package-lock.json'))) return false;
  const installed = readJson('node_modules/.package-lock.json').packages;
  return Object.entries(readJson('package-lock.json').packages).every(
    ([path, { version, optional }]) =>
      path === '' || (installed[path] ? installed[path].version === version : optional),
  );
}

/** Checks Node and installs the packages where they are missing or not those of the lock file. */
export function prepare() {
  checkNode();
  if (isInstalled()) return;
  console.log('Installing packages …');
  // Into an existing folder only what has changed: faster, and nothing that runs loses its packages.
  const install = existsSync(join(PROJECT, 'node_modules')) ? 'install --no-save' : 'ci';
  // Windows starts npm only through a shell.
  const { status } = spawnSync(`npm ${install} --no-audit --no-fund --loglevel=error`, {
    cwd: PROJECT,
    stdio: 'inherit',
    shell: true,
  });
  if (status !== 0) giveUp('The packages could not be installed; npm says above why.');
}

/** The arguments with which Node runs a TypeScript file of the project. */
export const typescript = (file, ...args) => ['--import', 'tsx', file, ...args];

/** Runs a program in the project's folder and gives its exit code and all it printed. `signal` ends it early. */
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

/** Several run side by side: threads that help one of them take more from the others than they save. */
export const runNode = (args, options) => run(process.execPath, ['--single-threaded', ...args], options);

/** Whether nobody listens on this port. */
export function isFree(port) {
  return new Promise((resolve) => {
    const server = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => server.close(() => resolve(true)))
      .listen(port);
  });
}
