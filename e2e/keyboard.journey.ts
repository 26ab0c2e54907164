import { journey } from './frame/journey';

export default journey(
  'Somebody walks through the app with the keyboard alone, and finds back each time',
  async (player) => {
    const { page } = player;

    /** Tab by Tab, and never onto what can't be seen. */
    const enters = async (name: string | RegExp) => {
      const target = player.finds(name);
      await player.comesToRest(target);
      const passed: string[] = [];
      while (!(await target.evaluate((element) => element === document.activeElement))) {
        if (passed.length === 60) throw new Error(`No way to ${name}: ${passed.join(', ')}`);
        await page.keyboard.press('Tab');
        const covered = page.locator(':focus').and(page.locator('[inert] *, [aria-hidden="true"] *'));
        if (await covered.count()) throw new Error(`Covered, on the way to ${name}: ${passed.join(', ')}`);
        passed.push(await page.evaluate(() => document.activeElement?.ariaLabel ?? '-'));
      }
      await page.keyboard.press('Enter');
    };
    const isBackOn = (name: string | RegExp) => player.finds(name).and(page.locator(':focus')).waitFor();

    await player.opensSignedIn();
    await enters('Menu');
    await player.sees('@collector');
    await enters('Alerts');
    await enters('Close');
    await isBackOn('Alerts');
    await player.acceptBackPress();
    await isBackOn('Menu');

    await enters(/^MY PACKS/);
    await player.sees('My Packs');
    await enters('Close');
    await isBackOn(/^MY PACKS/);
    await enters(/^Leaderboards/);
    await player.sees('My Overall Stats');
    await player.acceptBackPress();
    await isBackOn(/^Leaderboards/);

    // The phone's own dialogs, and a notice.
    await enters(/^Starter Bundle/);
    await enters('OK');
    await enters('Pay');
    await isBackOn(/^Starter Bundle/);
    await page.getByRole('alert', { name: /^Purchase successful/ }).press('Enter');
    await player.seesNoMore('Purchase successful');
    await isBackOn(/^Starter Bundle/);

    await enters('Library');
    await enters(/^Core/);
    await enters(/Mastery Roles/i);
    await enters(/^rudyy/);
    await enters(/LEVEL UP/);
    await enters('CANCEL');
    await isBackOn(/LEVEL UP/);
    await enters('Close');
    await isBackOn(/^rudyy/);
  },
);
