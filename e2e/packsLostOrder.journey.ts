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
    await player.taps('Packs');
    await player.taps(new RegExp(PACK));
    await service.fault({ path: 'packs/buy', kind: 'lose', times: 1 });
    // The app hears of its coins only after it has asked what became of the order.
    await service.fault({ path: 'user/funds', kind: 'slow', seconds: 1, times: 1 });
    await player.taps(/^Buy Now/);
    await player.taps('CONFIRM');
    await service.do('grant-funds', { user: 'collector', silvercoins: PRICE });
    await player.sees('Successfully bought pack');
    await player.shows('bought all the same');
    await player.seesNoMore('Successfully bought pack');

    // The connection ends with the answer, and nobody can be asked. The collector closes the app and tries again.
    await player.taps(/^Buy Now/);
    await player.shows('question');
    await service.fault({ path: 'packs/buy', kind: 'lose', times: 1 });
    await service.fault({ path: 'packs/user', kind: 'drop' });
    await player.taps('CONFIRM');
    await player.sees(/nothing happens twice|No answer yet/);
    await player.shows('not known');
    await service.do('clear-faults');
    await player.opens();
    await player.taps('Packs');
    await player.taps(new RegExp(PACK));
    await player.taps(/^Buy Now/);
    await player.taps('CONFIRM');
    await player.sees('Successfully bought pack');
    const end = await wealthOf(service);
    if (end.packs !== packs + 2) throw new Error(`${end.packs} packs after ${packs}`);
  },
  { isLean: true },
);
