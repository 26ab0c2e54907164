import { journey } from './frame/journey';

export default journey(
  'At the end of Home no floating button lies over what comes last',
  async (player) => {
    const { page } = player;
    await page.setViewportSize({ width: 320, height: 568 });
    // A category without bundles: the quest comes last.
    await page.context().addInitScript(() => localStorage.setItem('category', '4'));
    await player.opensSignedIn();
    const button = player.finds(/^Quests: /);
    await player.comesToRest(button);

    const quest = player.finds('CLAIM First purchase');
    await quest.evaluate((row) => {
      for (let page = row.parentElement; page; page = page.parentElement) page.scrollTop = page.scrollHeight;
    });
    await player.shows('end');
    const [row, floating] = [await quest.boundingBox(), await button.boundingBox()];
    if (!row || !floating || row.y + row.height > floating.y) throw new Error('CLAIM is covered');
  },
  { isLean: true },
);
