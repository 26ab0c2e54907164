import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { User } from './User';

interface Options {
  /** The folder in `build/` for the screenshots. */
  name: string;
  /** How long to wait for animations before each screenshot, in milliseconds. */
  delay: number;
}

/**
 * Scrolls through a long developer page and saves a screenshot of each part. Fails if one of the page's own images is
 * missing.
 */
export async function screenshotPages({ page }: User, { name, delay }: Options) {
  const folder = join(__dirname, '../../build', name);
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const list = page.getByTestId('PICTURE_BOOK');
  await list.waitFor();

  for (let number = 1, isLast = false; !isLast; number += 1) {
    // Wait for the page's own images, then for those in its frames, which show cards as web pages.
    for (const frame of page.frames()) {
      await frame
        .waitForFunction(() =>
          [...document.images].every(({ loading, complete }) => loading === 'lazy' || complete),
        )
        .catch(() => undefined);
    }
    await page.waitForTimeout(delay);
    const missing = await page.evaluate(() =>
      [...document.images]
        .filter(({ complete, src, naturalWidth }) => complete && src && !naturalWidth)
        .map(({ src }) => src),
    );
    if (missing.length) throw new Error(`Missing images: ${missing.join(', ')}`);
    await page.screenshot({ path: join(folder, `${String(number).padStart(2, '0')}.png`) });
    isLast = await list.evaluate((element) => {
      const before = element.scrollTop;
      element.scrollTop += element.clientHeight * 0.9;
      return element.scrollTop === before;
    });
  }
}
