import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

const RECEIPTS = 'balance/google/iap';

export default journey(
  'A receipt that is refused until the app is opened again is credited once',
  async (player) => {
    const { page, service } = player;
    player.expectsError(/400/);
    await player.opensSignedIn();
    const before = await wealthOf(service);
    await service.fault({ path: RECEIPTS, kind: 'refuse', error: 'The store can’t be asked.' });

    await player.taps(/add funds/);
    await player.sees('Active Funds');
    await player.shows('add funds');
    await player.taps(/^10 Dollars/);
    await player.shows('till', { atOnce: true });
    const refused = page.waitForResponse((answer) => answer.url().includes(RECEIPTS));
    await player.taps('Pay');
    await refused;
    await player.shows('refused', { atOnce: true });

    await service.do('clear-faults');
    await player.opens();
    await player.sees('Purchase successful');
    await player.shows('credited');
    await player.opens();
    await player.finds('Home', 'tab').waitFor();
    const after = await wealthOf(service);
    if (after.usd !== before.usd + 10) throw new Error(`$${after.usd} after $${before.usd}`);
  },
  { isLean: true },
);
