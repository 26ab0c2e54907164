import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { WEB_BUILD } from '../../scripts/appBuild.mjs';
import { findChrome, PHONE } from '../../scripts/chrome.mjs';
import type { Journey } from './journey';
import { LocalService } from './LocalService';
import { type Site, serveFolder } from './serveFolder';
import { LOW_RESOLUTION_PHONE, User } from './User';

const FOLDER = join(__dirname, '..');
const SCREENSHOTS = join(FOLDER, '../build/shots');
const ENDING = '.journey.ts';

/** A test that takes longer than this, in milliseconds, fails. */
const TIMEOUT = 180_000;

interface Options {
  /** The tests to run. If empty, all of them. */
  names: string[];
  /** Saves a screenshot of every step in `build/shots/<name>/`. */
  withScreenshots?: boolean;
}

function choose(names: string[]): string[] {
  const all = readdirSync(FOLDER)
    .filter((file) => file.endsWith(ENDING))
    .map((file) => file.slice(0, -ENDING.length));
  const unknown = names.filter((name) => !all.includes(name));
  if (unknown.length)
    throw new Error(`There is no end-to-end test "${unknown.join('", "')}". Choose from: ${all.join(', ')}`);
  return names.length ? names : all;
}

async function runJourney(
  name: string,
  browser: Browser,
  service: LocalService,
  site: Site,
  withScreenshots: boolean,
) {
  const { default: journey }: { default: Journey } = await import(`../${name}${ENDING}`);
  const folder = join(SCREENSHOTS, name);
  rmSync(folder, { recursive: true, force: true });

  await service.restart(journey);
  const context = await browser.newContext(withScreenshots ? PHONE : LOW_RESOLUTION_PHONE);
  let timer: NodeJS.Timeout | undefined;
  try {
    const user = await User.create(context, {
      site: site.url,
      service,
      screenshotFolder: withScreenshots ? folder : undefined,
    });
    const timeout = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(new Error(`Timed out after ${TIMEOUT / 1000} s`)), TIMEOUT);
    });
    try {
      await Promise.race([journey.run(user), timeout]);
      if (user.errors.length) throw new Error('The page reported errors');
    } catch (error) {
      mkdirSync(folder, { recursive: true });
      const screenshot = join(folder, 'failure.png');
      await user.page.screenshot({ path: screenshot }).catch(() => {});
      const reason = error instanceof Error ? error.stack : String(error);
      throw new Error([reason, ...user.errors, `Screenshot: ${screenshot}`].join('\n\n'));
    }
  } finally {
    clearTimeout(timer);
    await context.close();
  }
  return journey.title;
}

/** Runs end-to-end tests in the built web app, several at the same time, and returns how many failed. */
export async function runJourneys({ names, withScreenshots = false }: Options): Promise<number> {
  const chosen = choose(names);
  const site = await serveFolder(WEB_BUILD);
  // Several pages run at the same time. A page's helper threads would slow down the other pages more than they help.
  const browser = await chromium.launch({
    executablePath: findChrome(),
    args: ['--js-flags=--single-threaded'],
  });

  const runAll = async (journeys: string[], workers: number): Promise<string[]> => {
    const waiting = [...journeys];
    const failed: string[] = [];
    const runNext = async (service: LocalService): Promise<void> => {
      const name = waiting.shift();
      if (!name) return service.stop();
      const start = Date.now();
      const seconds = () => `${((Date.now() - start) / 1000).toFixed(1)} s`;
      try {
        const title = await runJourney(name, browser, service, site, withScreenshots);
        console.log(`✓ ${name}: ${title} (${seconds()})`);
      } catch (error) {
        failed.push(name);
        console.log(`✗ ${name} (${seconds()})\n${error instanceof Error ? error.message : error}\n`);
      }
      return runNext(service);
    };
    const services = await Promise.all(Array.from({ length: workers }, () => LocalService.start()));
    await Promise.all(services.map(runNext));
    return failed;
  };

  const workers = Math.ceil(availableParallelism() * 0.75);
  const failedFirst = await runAll(chosen, Math.min(chosen.length, workers));
  // On a busy machine, a tap can come too late for a moving element. A real fault fails again when the test runs alone.
  if (failedFirst.length) console.log(`Retrying one at a time: ${failedFirst.join(', ')}`);
  const failed = await runAll(failedFirst, Math.min(failedFirst.length, 1));

  await browser.close();
  site.close();
  console.log(`\n${chosen.length - failed.length} passed, ${failed.length} failed`);
  return failed.length;
}
