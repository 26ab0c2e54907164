import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

const PACK = 'Last Call Pack';
const PRICE = 400;

export default journey(
  'After a lost answer the packs tell what was bought, not the coins',
  async (player) => {
    const { service } = player;
    player.expectsError(/ERR_|Failed to fetch/);
    await player.opensSignedIn();
    const { packs } = await wealthOf(service);
    const buy = async (kind: 'lose' | 'drop', coinsMeanwhile: number) => {
      await service.fault({ path: 'packs/buy', kind, times: 1 });
      // The app hears of its coins only after it has asked what became of the order.
      await service.fault({ path: 'user/funds', kind: 'slow', seconds: 1, times: 1 });
      await player.taps(/^Buy Now/);
      await player.taps('CONFIRM');
      await service.do('grant-funds', { user: 'collector', silvercoins: coinsMeanwhile });
    };

    await player.taps('Packs');
    await player.taps(new RegExp(PACK));
    await buy('lose', PRICE);
    await player.sees('Successfully bought pack');
    await player.shows('bought all the same');
    await player.seesNoMore('Successfully bought pack');

    // Another phone's purchase isn't this one's.
    await service.do('grant-packs', { user: 'collector', pack: PACK, amount: 1 });
    await buy('drop', -PRICE);
    await player.sees(/Nothing has changed/);
    await player.shows('not bought');
    await player.seesNoMore(/Nothing has changed/);

    // The connection ends with the answer, and nobody can be asked. The collector closes the app and tries again.
    await player.taps(/^Buy Now/);
    await player.shows('question');
    await service.fault({ path: 'packs/buy', kind: 'lose', times: 1 });
    await service.fault({ path: 'packs/user', kind: 'drop' });
    await player.taps('CONFIRM');
    await player.sees(/Try again: nothing happens twice/);
    await player.shows('not known');
    await service.do('clear-faults');
    await player.opens();
    await player.taps('Packs');
    await player.taps(new RegExp(PACK));
    await player.taps(/^Buy Now/);
    await player.taps('CONFIRM');
    await player.sees('Successfully bought pack');
    const end = await wealthOf(service);
    if (end.packs !== packs + 3) throw new Error(`${end.packs} packs after ${packs}`);
  },
  { isLean: true },
);
