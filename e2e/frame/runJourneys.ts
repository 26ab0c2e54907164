import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { WEB_BUILD } from '../../scripts/appBuild.mjs';
import { findChrome, PHONE } from '../../scripts/chrome.mjs';
import type { Journey } from './journey';
import { LocalService } from './LocalService';
import { COARSE_PHONE, Player } from './Player';
import { type Site, serveFolder } from './serveFolder';

const FOLDER = join(__dirname, '..');
const SHOTS = join(FOLDER, '../build/shots');
const ENDING = '.journey.ts';

/** A journey that takes longer hangs. */
const LIMIT = 180_000;

interface Options {
  /** Without any: all. */
  names: string[];
  /** Leaves a picture of every step in `build/shots/<journey>/`. */
  withPictures?: boolean;
}

function choose(names: string[]): string[] {
  const all = readdirSync(FOLDER)
    .filter((file) => file.endsWith(ENDING))
    .map((file) => file.slice(0, -ENDING.length));
  const unknown = names.filter((name) => !all.includes(name));
  if (unknown.length) throw new Error(`No journey "${unknown.join('", "')}". There are: ${all.join(', ')}`);
  return names.length ? names : all;
}

async function walk(
  name: string,
  browser: Browser,
  service: LocalService,
  site: Site,
  withPictures: boolean,
) {
  const { default: journey }: { default: Journey } = await import(`../${name}${ENDING}`);
  const pictures = join(SHOTS, name);
  rmSync(pictures, { recursive: true, force: true });

  await service.restart(journey);
  const context = await browser.newContext(withPictures ? PHONE : COARSE_PHONE);
  let limit: NodeJS.Timeout | undefined;
  try {
    const player = await Player.create(context, {
      site: site.url,
      service,
      pictures: withPictures ? pictures : undefined,
    });
    const timeUp = new Promise<never>((_, reject) => {
      limit = setTimeout(() => reject(new Error(`Not done after ${LIMIT / 1000} s`)), LIMIT);
    });
    try {
      await Promise.race([journey.story(player), timeUp]);
      if (player.complaints.length) throw new Error('The page reported errors');
    } catch (error) {
      mkdirSync(pictures, { recursive: true });
      const picture = join(pictures, 'failure.png');
      await player.page.screenshot({ path: picture }).catch(() => {});
      const reason = error instanceof Error ? error.stack : String(error);
      throw new Error([reason, ...player.complaints, `Last seen: ${picture}`].join('\n\n'));
    }
  } finally {
    clearTimeout(limit);
    await context.close();
  }
  return journey.title;
}

/** Walks journeys through the built web app, several at a time, and gives the number that failed. */
export async function runJourneys({ names, withPictures = false }: Options): Promise<number> {
  const chosen = choose(names);
  const site = await serveFolder(WEB_BUILD);
  // Several pages run side by side: threads that help one of them take more from the others than they save.
  const browser = await chromium.launch({
    executablePath: findChrome(),
    args: ['--js-flags=--single-threaded'],
  });

  /** Walks these and gives those that failed. */
  const walkAll = async (journeys: string[], atOnce: number): Promise<string[]> => {
    const waiting = [...journeys];
    const failed: string[] = [];
    const walkOn = async (service: LocalService): Promise<void> => {
      const name = waiting.shift();
      if (!name) return service.stop();
      const start = Date.now();
      const seconds = () => `${((Date.now() - start) / 1000).toFixed(1)} s`;
      try {
        const title = await walk(name, browser, service, site, withPictures);
        console.log(`✓ ${name}: ${title} (${seconds()})`);
      } catch (error) {
        failed.push(name);
        console.log(`✗ ${name} (${seconds()})\n${error instanceof Error ? error.message : error}\n`);
      }
      return walkOn(service);
    };
    const services = await Promise.all(Array.from({ length: atOnce }, () => LocalService.start()));
    await Promise.all(services.map(walkOn));
    return failed;
  };

  const atOnce = Math.ceil(availableParallelism() * 0.75);
  const stumbled = await walkAll(chosen, Math.min(chosen.length, atOnce));
  // Between tests and builds a finger can come too late for what moves by itself. A fault fails alone as well.
  if (stumbled.length) console.log(`Once more, one by one: ${stumbled.join(', ')}`);
  const failed = await walkAll(stumbled, Math.min(stumbled.length, 1));

  await browser.close();
  site.close();
  console.log(`\n${chosen.length - failed.length} passed, ${failed.length} failed`);
  return failed.length;
}
