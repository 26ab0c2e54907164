import { execFileSync } from 'node:child_process';
import type { Page } from 'playwright-core';
import type { BenchApp } from './BenchApp';
import { fling } from './fling';
import { renderCards } from './renderCards';

/** Only a few, because each round takes more than a minute. */
export const ROUNDS = 3;

interface Result {
  framesPerSecond: number;
  megabytes: number;
}

const results = new Map<string, Result[]>();

let rendered: Promise<void> | undefined;

/** The memory of the page's process, in megabytes. */
async function measureMemory(page: Page): Promise<number> {
  const browser = await page.context().browser()?.newBrowserCDPSession();
  const { processInfo = [] } = (await browser?.send('SystemInfo.getProcessInfo')) ?? {};
  await browser?.detach();
  const sizes = processInfo
    .filter(({ type }) => type === 'renderer')
    .map(({ id }) => Number(execFileSync('ps', ['-o', 'rss=', '-p', String(id)], { encoding: 'utf8' })));
  return Math.max(...sizes) / 1000;
}

/**
 * Scrolls a grid of cards or, for the empty app that Nuvra is compared with, of plain boxes. Each round runs only once,
 * even if several benchmarks use its result.
 */
export async function scrollGrid(app: BenchApp, round: number): Promise<Result | undefined> {
  if (round >= ROUNDS) return undefined;
  rendered ??= renderCards(app.service);
  await rendered;
  const known = results.get(app.name) ?? [];
  results.set(app.name, known);
  const nuvraPage = `/?screen=${app.name === 'empty' ? 'box-grid' : 'card-grid'}`;
  known[round] ??= await app.load({ isSignedIn: false, nuvraPage }, async (page) => {
    const grid = page.getByTestId('CARD_GRID');
    await grid.waitFor();
    await page.waitForFunction(() => [...document.images].every((image) => image.complete));
    const framesPerSecond = await fling(grid);
    return { framesPerSecond, megabytes: await measureMemory(page) };
  });
  return known[round];
}

/** Returns a function that numbers an app's rounds: 0 at the first call for the app, 1 at the second, and so on. */
export function countRounds(): (app: BenchApp) => number {
  const counts = new Map<string, number>();
  return ({ name }) => {
    const round = counts.get(name) ?? 0;
    counts.set(name, round + 1);
    return round;
  };
}
