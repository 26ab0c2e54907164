import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

const PACK = 'Harbour Open Weekend Pack';

export default journey(
  'A collector is told when a pack costs more than it did, before paying',
  async (player) => {
    const { service } = player;
    const setPrice = (sale: boolean, saleCost: number) =>
      service.do('change-pack', { pack: PACK, sale: String(sale), saleCost });
    const { deruduvi } = await wealthOf(service);
    await player.opensSignedIn();
    await player.taps('Packs');
    await player.taps(new RegExp(PACK));
    await player.finds(/^Buy Now.*140/).waitFor();

    await setPrice(false, 140);
    await player.taps(/^Buy Now/);
    await player.sees('The price has changed.');
    await player.shows('price has changed');
    await player.taps('CANCEL');
    // The page knows it too, so the next question asks for what its button says.
    await player.taps(/^Buy Now.*200/);
    await player.taps('CONFIRM');
    await player.sees('Successfully bought pack');

    await player.taps('Close');
    await player.taps(/^PACKS/);
    await player.taps(new RegExp(PACK));
    await player.taps('OPEN PACK');
    await player.skipsCards();
    await player.finds(/^BUY ANOTHER.*200/).waitFor();
    await setPrice(true, 150);
    await player.taps(/^BUY ANOTHER/);
    await player.sees('The price has changed.');
    await player.shows('cheaper again');
    await player.taps('CONFIRM');
    await player.skipsCards();
    await player.sees('Pack Summary');

    const end = await wealthOf(service);
    if (end.deruduvi !== deruduvi - 200 - 150) throw new Error(`${end.deruduvi} coins after ${deruduvi}`);
  },
  { isLean: true },
);
