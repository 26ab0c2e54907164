import { journey } from './helpers/journey';

export default journey(
  'Users can use the app with just the keyboard, and closing a screen returns the focus',
  async (user) => {
    const { page } = user;

    /** Presses Tab until this control has the focus, then Enter. Fails if the focus lands on a covered element. */
    const pressesByKeyboard = async (name: string | RegExp) => {
      const target = user.finds(name);
      await user.waitsForAnimations(target);
      const passed: string[] = [];
      while (!(await target.evaluate((element) => element === document.activeElement))) {
        if (passed.length === 60) throw new Error(`Tab doesn’t reach ${name}: ${passed.join(', ')}`);
        await page.keyboard.press('Tab');
        const covered = page.locator(':focus').and(page.locator('[inert] *, [aria-hidden="true"] *'));
        if (await covered.count())
          throw new Error(`The focus is on a covered element before ${name}: ${passed.join(', ')}`);
        passed.push(await page.evaluate(() => document.activeElement?.ariaLabel ?? '-'));
      }
      await page.keyboard.press('Enter');
    };
    const seesFocusOn = (name: string | RegExp) => user.finds(name).and(page.locator(':focus')).waitFor();

    await user.opensAppSignedIn();
    await pressesByKeyboard('Menu');
    await user.sees('@collector');
    await pressesByKeyboard('Alerts');
    await pressesByKeyboard('Close');
    await seesFocusOn('Alerts');
    await user.goesBack();
    await seesFocusOn('Menu');

    await pressesByKeyboard(/^MY PACKS/);
    await user.sees('My Packs');
    await pressesByKeyboard('Close');
    await seesFocusOn(/^MY PACKS/);
    await pressesByKeyboard(/^Leaderboards/);
    await user.sees('My Overall Stats');
    await user.goesBack();
    await seesFocusOn(/^Leaderboards/);

    // When a system dialog or a toast closes, the focus must also return to where it was before.
    await pressesByKeyboard(/^Starter Bundle/);
    await pressesByKeyboard('OK');
    await pressesByKeyboard('Pay');
    await seesFocusOn(/^Starter Bundle/);
    await page.getByRole('alert', { name: /^Purchase successful/ }).press('Enter');
    await user.noLongerSees('Purchase successful');
    await seesFocusOn(/^Starter Bundle/);

    await pressesByKeyboard('Library');
    await pressesByKeyboard(/^Core/);
    await pressesByKeyboard(/Mastery Roles/i);
    await pressesByKeyboard(/^kvartz/);
    await pressesByKeyboard(/LEVEL UP/);
    await pressesByKeyboard('CANCEL');
    await seesFocusOn(/LEVEL UP/);
    await pressesByKeyboard('Close');
    await seesFocusOn(/^kvartz/);
  },
);
