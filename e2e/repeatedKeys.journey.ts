import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

/** Seconds between the two presses of an accidental double press. */
const DOUBLE_PRESS = 0.3;
const ENTER = { key: 'Enter', code: 'Enter', windowsVirtualKeyCode: 13, text: '\r' };

export default journey(
  'Pressing Enter twice or holding it presses only the focused button',
  async (user) => {
    const { page, service } = user;
    const { keyboard } = page;
    const devTools = await page.context().newCDPSession(page);

    const focuses = async (name: string | RegExp) => {
      const target = user.finds(name);
      await user.waitsForAnimations(target);
      await target.focus();
    };
    const seesFocusOn = (name: string | RegExp) => user.finds(name).and(page.locator(':focus')).waitFor();

    const pressesEnter = async (timestamp: number) => {
      await devTools.send('Input.dispatchKeyEvent', { ...ENTER, type: 'keyDown', timestamp });
      await devTools.send('Input.dispatchKeyEvent', { ...ENTER, type: 'keyUp', timestamp });
    };
    /** The second press goes to the control that has the focus by then, and must be ignored. */
    const pressesEnterTwice = async (first: string | RegExp, next: string | RegExp) => {
      await focuses(first);
      const start = Date.now() / 1000;
      await pressesEnter(start);
      await seesFocusOn(next);
      // On a busy machine, the key press may arrive late. So pass the intended time, which the app goes by.
      await pressesEnter(start + DOUBLE_PRESS);
    };
    /** A key that is held down keeps sending key presses. */
    const holdsEnter = async (name: string) => {
      await focuses(name);
      for (let times = 0; times < 50; times += 1) {
        await keyboard.down('Enter');
        await page.waitForTimeout(30);
      }
      await keyboard.up('Enter');
    };

    await user.opensAppSignedIn();
    const start = await fetchInventory(service);
    for (const closes of [pressesEnterTwice, holdsEnter]) {
      await focuses(/^Starter Bundle/);
      await keyboard.press('Enter');
      await closes('Cancel', /^Starter Bundle/);
      // The app ignores further key presses for a moment.
      await page.waitForTimeout(1100);
      await seesFocusOn(/^Starter Bundle/);
    }

    await user.taps(/add funds/);
    await pressesEnterTwice(/^10 Dollars/, 'Cancel');
    await seesFocusOn(/^10 Dollars/);
    await user.taps('Close');

    await user.taps('Market');
    await user.taps('BUY OFFERS, 4');
    await focuses('ACCEPT OFFER');
    for (const [quest, collects] of [
      ['Good company', pressesEnterTwice],
      ['First purchase', holdsEnter],
    ] as const) {
      await service.do('complete-quest', { user: 'collector', quest });
      await user.sees(quest);
      await collects('COLLECT REWARD', 'ACCEPT OFFER');
      await page.waitForTimeout(1100);
      await seesFocusOn('ACCEPT OFFER');
    }
    const { items } = await fetchInventory(service);
    if (items !== start.items) throw new Error('A card was sold by accident');
    // After the pause above, a key press must work again.
    await keyboard.press('Enter');
    await user.taps('Close');
    await user.finds('BUY OFFERS, 3').waitFor();
  },
  { isLean: true },
);
