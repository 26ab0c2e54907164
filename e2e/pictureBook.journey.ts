import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { journey } from './frame/journey';

/** Where a developer finds the pages. */
const PAGES = join(__dirname, '../build/picture-book');

/** Tall, so that a page holds many cards. */
const PAGE = { width: 390, height: 7000 };

/** The cards' web pages stay covered for a while, and their light comes last. */
const SETTLING = 4500;

export default journey('A developer leafs through the picture book of all cards', async (player) => {
  rmSync(PAGES, { recursive: true, force: true });
  mkdirSync(PAGES, { recursive: true });
  await player.page.setViewportSize(PAGE);
  await player.opens('/?screen=picture-book');
  const book = player.page.getByTestId('PICTURE_BOOK');
  await book.waitFor();

  for (let page = 1, isLast = false; !isLast; page += 1) {
    // The drawn cards first, then the pages inside the page.
    for (const frame of player.page.frames()) {
      await frame
        .waitForFunction(() =>
          [...document.images].every(({ loading, complete }) => loading === 'lazy' || complete),
        )
        .catch(() => undefined);
    }
    await player.page.waitForTimeout(SETTLING);
    const missing = await player.page.evaluate(() =>
      [...document.images]
        .filter(({ complete, src, naturalWidth }) => complete && src && !naturalWidth)
        .map(({ src }) => src),
    );
    if (missing.length) throw new Error(`Not drawn: ${missing.join(', ')}`);
    await player.page.screenshot({ path: join(PAGES, `${String(page).padStart(2, '0')}.png`) });
    isLast = await book.evaluate((list) => {
      const before = list.scrollTop;
      list.scrollTop += list.clientHeight * 0.9;
      return list.scrollTop === before;
    });
  }
  await player.sees(/^pack /);
});
