import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

/** Seconds between two strokes of one who means the first. */
const TWICE = 0.3;
const ENTER = { key: 'Enter', code: 'Enter', windowsVirtualKeyCode: 13, text: '\r' };

export default journey(
  'Somebody strikes a key twice or holds it, and nothing is pressed but what was chosen',
  async (player) => {
    const { page, service } = player;
    const { keyboard } = page;
    const browser = await page.context().newCDPSession(page);

    const chooses = async (name: string | RegExp) => {
      const target = player.finds(name);
      await player.comesToRest(target);
      await target.focus();
    };
    const isBackOn = (name: string | RegExp) => player.finds(name).and(page.locator(':focus')).waitFor();

    const strikes = async (timestamp: number) => {
      await browser.send('Input.dispatchKeyEvent', { ...ENTER, type: 'keyDown', timestamp });
      await browser.send('Input.dispatchKeyEvent', { ...ENTER, type: 'keyUp', timestamp });
    };
    /** The second stroke meets what has the focus next: what lay beneath, or what has opened. */
    const strikesTwice = async (first: string | RegExp, next: string | RegExp) => {
      await chooses(first);
      const start = Date.now() / 1000;
      await strikes(start);
      await isBackOn(next);
      // A busy machine delays it, but not its own time.
      await strikes(start + TWICE);
    };
    /** The keyboard repeats what is held. */
    const holds = async (close: string) => {
      await chooses(close);
      for (let times = 0; times < 50; times += 1) {
        await keyboard.down('Enter');
        await page.waitForTimeout(30);
      }
      await keyboard.up('Enter');
    };

    await player.opensSignedIn();
    const start = await wealthOf(service);
    for (const closes of [strikesTwice, holds]) {
      await chooses(/^Starter Bundle/);
      await keyboard.press('Enter');
      await closes('Cancel', /^Starter Bundle/);
      // So long a button rests.
      await page.waitForTimeout(1100);
      await isBackOn(/^Starter Bundle/);
    }

    await player.taps(/add funds/);
    await strikesTwice(/^10 Dollars/, 'Cancel');
    await isBackOn(/^10 Dollars/);
    await player.taps('Close');

    await player.taps('Market');
    await player.taps('BUY OFFERS, 4');
    await chooses('ACCEPT OFFER');
    for (const [quest, collects] of [
      ['Good company', strikesTwice],
      ['First purchase', holds],
    ] as const) {
      await service.do('complete-quest', { user: 'collector', quest });
      await player.sees(quest);
      await collects('COLLECT REWARD', 'ACCEPT OFFER');
      await page.waitForTimeout(1100);
      await isBackOn('ACCEPT OFFER');
    }
    const { items } = await wealthOf(service);
    if (items !== start.items) throw new Error('A card was sold');
    // Whoever means it is heard.
    await keyboard.press('Enter');
    await player.taps('Close');
    await player.finds('BUY OFFERS, 3').waitFor();
  },
  { isLean: true },
);
