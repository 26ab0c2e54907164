/*
 * Finds a Chromium-based browser for the end-to-end tests, and holds phone-like page settings. A
 * path in `CHROME` wins; otherwise the usual install locations are searched. If that finds
 * nothing, a package may be installed and the search repeated, and an error ends a fruitless
 * search.
 */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';

export const PHONE = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: 'en-US',
};

// In order of preference. The headless shell has no window, which makes it faster.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

const MAC_NAMES = ['Google Chrome', 'Chromium', 'Microsoft Edge'].map(
  (name) => `${name}.app/Contents/MacOS/${name}`,
);

const WINDOWS_NAMES = [
  'Google/Chrome/Application/chrome.exe',
  'Chromium/Application/chrome.exe',
  'Microsoft/Edge/Application/msedge.exe',
];

/** macOS and Windows install programs for all users or only for the current one. */
function findInstalled() {
  // Unset variables become '', because `join` throws on undefined.
  const { PATH = '', PROGRAMFILES = '', 'PROGRAMFILES(X86)': OLDER = '', LOCALAPPDATA = '' } = process.env;
  const locations = [
    { names: NAMES, folders: PATH.split(delimiter) },
    { names: MAC_NAMES, folders: ['/Applications', join(homedir(), 'Applications')] },
    { names: WINDOWS_NAMES, folders: [PROGRAMFILES, OLDER, LOCALAPPDATA] },
  ];
  // Names come before folders: `chromium` in the last folder of `PATH` beats `chrome` in the
  // first. Locations of other systems drop out because their paths don't exist.
  return locations
    .flatMap(({ names, folders }) => names.flatMap((name) => folders.map((folder) => join(folder, name))))
    .find(existsSync);
}

function installChromium() {
  const apt = (...args) => spawnSync('apt-get', ['-qq', ...args], { stdio: 'ignore' }).status === 0;
  // Windows has no `process.getuid`, so the optional call yields undefined there and `apt-get`
  // never runs.
  return process.getuid?.() === 0 && apt('update') && apt('install', '-y', 'chromium-headless-shell');
}

export function findChrome() {
  const { CHROME } = process.env;
  if (CHROME) {
    if (existsSync(CHROME)) return CHROME;
    throw new Error(`The environment variable CHROME is set to "${CHROME}", but there is no such file.`);
  }
  // Installing only reports success, so a second search has to supply the path.
  const chrome = findInstalled() ?? (installChromium() ? findInstalled() : undefined);
  if (chrome) return chrome;
  throw new Error(
    'The end-to-end tests need Chrome, Chromium or Edge. Install one (https://www.google.com/chrome, or your system’s package "chromium"), or set the environment variable CHROME to its path.',
  );
}
