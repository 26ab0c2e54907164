import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

const PACK = 'Last Call Pack';

export default journey(
  'A collector with a bad connection loses no coin and no pack',
  async (player) => {
    const { service } = player;
    player.expectsError(/ERR_|Failed to fetch|status of 400/);
    await player.opensSignedIn();
    const start = await wealthOf(service);
    const expectWealth = async (bought: number, opened: number) => {
      const { silvercoins, packs } = await wealthOf(service);
      const expected = [start.silvercoins - bought * 400, start.packs + bought - opened];
      if (`${[silvercoins, packs]}` !== `${expected}`)
        throw new Error(`${[silvercoins, packs]} instead of ${expected}`);
    };
    const buy = async () => {
      await player.taps(/^Buy Now/);
      await player.taps('CONFIRM');
    };

    await player.taps('Packs');
    await player.taps(new RegExp(PACK));
    await service.fault({ path: 'packs/buy', kind: 'refuse', error: 'The till is closed.', times: 1 });
    await buy();
    await player.sees('The till is closed.');
    await player.shows('refused');
    await expectWealth(0, 0);

    await service.fault({ path: 'packs/buy', kind: 'drop', times: 1 });
    await buy();
    await player.sees(/Nothing has changed/);
    await expectWealth(0, 0);

    // The service has sold the pack, but its answer doesn't arrive.
    await service.fault({ path: 'packs/buy', kind: 'lose', times: 1 });
    await buy();
    await player.sees('Successfully bought pack');
    await expectWealth(1, 0);

    await player.taps('Close');
    await player.taps(/^PACKS/);
    await player.sees('My Packs');
    await player.taps(new RegExp(PACK));
    await service.fault({ path: 'packs/open2', kind: 'refuse', error: 'The press is stuck.', times: 1 });
    await player.taps('OPEN PACK');
    await player.sees('The press is stuck.');
    await player.shows('not opened');
    await expectWealth(1, 0);

    await service.fault({ path: 'packs/open2', kind: 'slow', seconds: 2, times: 1 });
    await player.taps('TRY AGAIN');
    await player.skipsCards();
    await player.sees('Pack Summary');
    await expectWealth(1, 1);

    // Bought and opened in one go, and again an answer is lost.
    await service.fault({ path: 'packs/open2', kind: 'lose', times: 1 });
    const another = player.finds(/^(OPEN|BUY) ANOTHER/);
    const isPurchase = (await another.innerText()).startsWith('BUY');
    await player.touches(another);
    if (isPurchase) await player.taps('CONFIRM');
    await player.sees('Your pack has been opened');
    await player.sees(/They’re in your library/);
    await player.shows('opened unseen');
    await expectWealth(isPurchase ? 2 : 1, 2);
    await player.taps('CLOSE');
  },
  { isLean: true },
);
