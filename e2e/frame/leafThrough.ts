import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { Player } from './Player';

interface Pages {
  /** Of the folder in `build/` in which a developer finds the pages. */
  name: string;
  /** How long it takes until all stands as it will stay. */
  settling: number;
}

/** Takes a picture of every page of an open picture book; fails over art that is missing. */
export async function leafThrough({ page }: Player, { name, settling }: Pages) {
  const folder = join(__dirname, '../../build', name);
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const book = page.getByTestId('PICTURE_BOOK');
  await book.waitFor();

  for (let number = 1, isLast = false; !isLast; number += 1) {
    // The drawn cards first, then the pages inside the page.
    for (const frame of page.frames()) {
      await frame
        .waitForFunction(() =>
          [...document.images].every(({ loading, complete }) => loading === 'lazy' || complete),
        )
        .catch(() => undefined);
    }
    await page.waitForTimeout(settling);
    const missing = await page.evaluate(() =>
      [...document.images]
        .filter(({ complete, src, naturalWidth }) => complete && src && !naturalWidth)
        .map(({ src }) => src),
    );
    if (missing.length) throw new Error(`Not drawn: ${missing.join(', ')}`);
    await page.screenshot({ path: join(folder, `${String(number).padStart(2, '0')}.png`) });
    isLast = await book.evaluate((list) => {
      const before = list.scrollTop;
      list.scrollTop += list.clientHeight * 0.9;
      return list.scrollTop === before;
    });
  }
}
