import { journey } from './helpers/journey';

export default journey(
  'The floating button doesn’t cover the end of the Home tab',
  async (user) => {
    const { page } = user;
    await page.setViewportSize({ width: 320, height: 568 });
    // Category 4 has no bundles, so its Home tab ends with the quests, which the floating button could cover.
    await page.context().addInitScript(() => localStorage.setItem('category', '4'));
    await user.opensAppSignedIn();
    const button = user.finds(/^Quests: /);
    await user.waitsForAnimations(button);

    const quest = user.finds('CLAIM First purchase');
    await quest.evaluate((row) => {
      for (let page = row.parentElement; page; page = page.parentElement) page.scrollTop = page.scrollHeight;
    });
    await user.takesScreenshot('end');
    const [row, floating] = [await quest.boundingBox(), await button.boundingBox()];
    if (!row || !floating || row.y + row.height > floating.y) throw new Error('CLAIM is covered');
  },
  { isLean: true },
);
