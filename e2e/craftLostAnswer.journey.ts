import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

export default journey(
  'What was crafted while the answer got lost waits for the collector',
  async (player) => {
    const { service } = player;
    player.expectsError(/ERR_|Failed to fetch/);
    await player.opensSignedIn();
    const start = await wealthOf(service);

    await player.taps('Crafting');
    await player.taps(/^Uncommon Player/);
    await player.taps('START');
    await player.taps('AUTOFILL');
    await player.sees('5/5');
    await player.taps(/^BEGIN CRAFT/);
    await service.fault({ path: 'crafting/plans/1', kind: 'lose', times: 1 });
    // The app looks at its crafts before it orders one. After that nobody can be asked.
    await service.fault({ path: 'crafting/user-slots', kind: 'slow', seconds: 0, times: 1 });
    await service.fault({ path: 'crafting/user-slots', kind: 'drop' });
    await player.taps('CRAFT NOW');
    await player.sees(/It may still go through/);
    await player.shows('not known');

    await player.opens();
    await service.do('clear-faults');
    await player.taps('Crafting');
    await player.sees('Your Crafts');
    await player.shows('waiting');
    await player.taps('Open, Uncommon Player');
    await player.shows('price');
    await player.taps('SKIP');
    await player.skipsFilm();
    await player.skipsCards();
    await player.sees('Crafting Summary');
    await player.taps('CLOSE');

    await player.taps('Crafting');
    await player.sees('Uncommon Player');
    await player.seesNoMore('Your Crafts');
    const { silvercoins, craftingcoins, items } = await wealthOf(service);
    const paid = [start.silvercoins - silvercoins, start.craftingcoins - craftingcoins, start.items - items];
    if (String(paid) !== '100,20,4') throw new Error(`Paid ${paid}`);
  },
  { isLean: true },
);
