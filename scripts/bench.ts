import { readdirSync } from 'node:fs';
import { join, parse } from 'node:path';
import { chromium } from 'playwright-core';
import { LocalService } from '../e2e/helpers/LocalService';
import { serveFolder } from '../e2e/helpers/serveFolder';
import {
  ensureEmptyPhoneBundle,
  ensureEmptyWebBuild,
  ensurePhoneBundle,
  ensureWebBuild,
} from './appBuild.mjs';
import { BenchApp } from './bench/helpers/BenchApp';
import type { Measurement, Report } from './bench/helpers/measurement';
import { findChrome } from './chrome.mjs';

const ROUNDS = 7;

/** How long the splash screen's animation takes before the next screen can appear, in milliseconds. */
const SPLASH_ANIMATION = 1400;

const FOLDER = join(__dirname, 'bench');

function median(values: number[]): number {
  const sorted = [...values].sort((one, other) => one - other);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}

/** The apps take turns, so that other programs on this computer affect both about equally. */
async function compare({ title, unit, measure }: Measurement, apps: readonly [BenchApp, BenchApp]) {
  const results = new Map<BenchApp, number[]>(apps.map((app) => [app, []]));
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const app of round % 2 ? apps : [...apps].reverse()) {
      const value = await measure(app);
      if (value !== undefined) results.get(app)?.push(value);
    }
  }
  const [nuvra, empty] = apps.map((app) => median(results.get(app) ?? []));
  const format = (value = Number.NaN) =>
    (Number.isNaN(value) ? '–' : `${Math.round(value)} ${unit}`).padStart(10);
  const ratio = (nuvra ?? 0) / (empty ?? 0);
  console.log(
    `${title.padEnd(42)}${format(nuvra)}${format(empty)}${(Number.isNaN(ratio) ? '–' : ratio.toFixed(2)).padStart(8)}`,
  );
}

/** `npm run bench` runs all benchmarks, `npm run bench -- firstScreen` only one. */
async function run(names: string[]) {
  const build = await ensureWebBuild();
  const emptyBuild = await ensureEmptyWebBuild();
  const phoneBundle = await ensurePhoneBundle();
  const emptyPhoneBundle = await ensureEmptyPhoneBundle();
  const [site, emptySite, service, browser] = await Promise.all([
    serveFolder(build),
    serveFolder(emptyBuild),
    LocalService.start(),
    chromium.launch({ executablePath: findChrome() }),
  ]);
  try {
    const session = await service.fetchStoredSession();
    const common = { session, service: service.url, nuvraUrl: site.url };
    const apps = [
      new BenchApp(browser, {
        ...common,
        name: 'Nuvra',
        url: site.url,
        phoneBundle,
        animation: SPLASH_ANIMATION,
      }),
      new BenchApp(browser, {
        ...common,
        name: 'empty',
        url: emptySite.url,
        phoneBundle: emptyPhoneBundle,
        animation: 0,
      }),
    ] as const;

    console.log(
      `${`Medians of ${ROUNDS} rounds on a slow processor`.padEnd(42)}     Nuvra empty app   ratio`,
    );
    for (const file of readdirSync(FOLDER).filter((name) => name.endsWith('.ts'))) {
      const { name } = parse(file);
      if (names.length && !names.includes(name)) continue;
      const { default: measurement }: { default: Measurement | Report } = await import(`./bench/${file}`);
      if ('report' in measurement) console.log(`\n${await measurement.report(apps[0])}\n`);
      else await compare(measurement, apps);
    }
  } finally {
    await browser.close();
    service.stop();
    site.close();
    emptySite.close();
  }
}

run(process.argv.slice(2)).catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
