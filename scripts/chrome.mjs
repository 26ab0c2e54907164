/** The browser that the browser tests and measurements drive, and the phone that it plays. */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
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

const APPLICATIONS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  `${process.env.PROGRAMFILES}\\Google\\Chrome\\Application\\chrome.exe`,
];

function installed() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [...NAMES.flatMap((name) => folders.map((folder) => join(folder, name))), ...APPLICATIONS].find(
    existsSync,
  );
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
    'The browser tests need Chrome or Chromium. Install one (https://www.google.com/chrome, or your system’s package "chromium"), or name it: CHROME=/path/to/chrome npm test',
  );
}
