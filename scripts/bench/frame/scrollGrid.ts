import { execFileSync } from 'node:child_process';
import type { Page } from 'playwright-core';
import type { BenchApp } from './BenchApp';
import { drawCards } from './drawCards';
import { fling } from './fling';

/** Enough for a steady median; every round takes a minute. */
export const ROUNDS = 3;

interface Result {
  framesPerSecond: number;
  megabytes: number;
}

const results = new Map<string, Result[]>();

let drawn: Promise<void> | undefined;

/** Memory of the page's process, decoded pictures included. */
async function memoryOf(page: Page): Promise<number> {
  const browser = await page.context().browser()?.newBrowserCDPSession();
  const { processInfo = [] } = (await browser?.send('SystemInfo.getProcessInfo')) ?? {};
  await browser?.detach();
  const sizes = processInfo
    .filter(({ type }) => type === 'renderer')
    .map(({ id }) => Number(execFileSync('ps', ['-o', 'rss=', '-p', String(id)], { encoding: 'utf8' })));
  return Math.max(...sizes) / 1000;
}

/**
 * Scrolls a grid of cards, or for the empty app the same grid of plain boxes. Each round is measured once,
 * whichever of its results is asked for first.
 */
export async function scrollGrid(app: BenchApp, round: number): Promise<Result | undefined> {
  if (round >= ROUNDS) return undefined;
  drawn ??= drawCards(app.service);
  await drawn;
  const known = results.get(app.name) ?? [];
  results.set(app.name, known);
  const ownPage = `/?screen=${app.name === 'empty' ? 'box-grid' : 'card-grid'}`;
  known[round] ??= await app.load({ signedIn: false, ownPage }, async (page) => {
    const grid = page.getByTestId('CARD_GRID');
    await grid.waitFor();
    await page.waitForFunction(() => [...document.images].every((image) => image.complete));
    const framesPerSecond = await fling(grid);
    return { framesPerSecond, megabytes: await memoryOf(page) };
  });
  return known[round];
}

/** Counts each app's rounds for one measurement. */
export function countRounds(): (app: BenchApp) => number {
  const counts = new Map<string, number>();
  return ({ name }) => {
    const round = counts.get(name) ?? 0;
    counts.set(name, round + 1);
    return round;
  };
}
