/** The browser that the browser tests and measurements drive, and the phone that it plays. */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';

/** As the app sees it. */
export const PHONE = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: 'en-US',
};

// The first draws no window of its own, which spares a fifth of the work.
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

/** Macs and Windows install programs for everybody or for one user. */
function installed() {
  const { PATH = '', PROGRAMFILES = '', 'PROGRAMFILES(X86)': OLDER = '', LOCALAPPDATA = '' } = process.env;
  const places = [
    { names: NAMES, folders: PATH.split(delimiter) },
    { names: MAC_NAMES, folders: ['/Applications', join(homedir(), 'Applications')] },
    { names: WINDOWS_NAMES, folders: [PROGRAMFILES, OLDER, LOCALAPPDATA] },
  ];
  return places
    .flatMap(({ names, folders }) => names.flatMap((name) => folders.map((folder) => join(folder, name))))
    .find(existsSync);
}

/** Debian's own package, where this user may install it. */
function install() {
  const apt = (...args) => spawnSync('apt-get', ['-qq', ...args], { stdio: 'ignore' }).status === 0;
  return process.getuid?.() === 0 && apt('update') && apt('install', '-y', 'chromium-headless-shell');
}

/** The browser's path. Throws with advice when there is none. */
export function findChrome() {
  const { CHROME } = process.env;
  if (CHROME) {
    if (existsSync(CHROME)) return CHROME;
    throw new Error(`CHROME names "${CHROME}", and there is no such file.`);
  }
  const chrome = installed() ?? (install() ? installed() : undefined);
  if (chrome) return chrome;
  throw new Error(
    'The browser tests need Chrome, Chromium or Edge. Install one (https://www.google.com/chrome, or your system’s package "chromium"), or name its file in the environment variable CHROME.',
  );
}
