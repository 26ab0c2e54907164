import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

export default journey(
  'A collector turns physical cards into their digital twins',
  async (player) => {
    const { service, page } = player;
    player.expectsError(/ERR_|Failed to fetch|status of 404/);
    await player.opensSignedIn();
    const start = await wealthOf(service);
    const expectClaimed = async (claimed: number) => {
      const { items } = await wealthOf(service);
      if (items !== start.items + claimed)
        throw new Error(`${items - start.items} cards instead of ${claimed}`);
    };
    /** In the browser a field stands for the camera. */
    const scans = async (code: string) => {
      await player.types(/^QR code$/, `nuvra://qr/${code}`);
      await page.getByLabel(/^QR code$/).press('Enter');
    };

    await player.swipes([10, 400], [200, 410]);
    await player.taps('Redeem Physical Cards');
    await player.shows('scanner');
    await scans('BOX-FREE-1');
    await player.sees('Redemption Success');
    await player.sees('brasaz | Boxed Set');
    await player.shows('claimed');
    await expectClaimed(1);

    // The card is claimed, but the answer doesn't arrive.
    await player.taps('SCAN ANOTHER');
    await service.fault({ path: 'qr-codes/claim/*', kind: 'lose', times: 1 });
    await scans('BOX-FREE-2');
    await player.sees('Redemption Success');
    await expectClaimed(2);

    await player.taps('SCAN ANOTHER');
    await scans('BOX-NONE');
    await player.sees('This code does not exist.');

    await scans('BOX-RIVAL');
    await player.sees('OWNED BY');
    await player.shows('somebody else has it');
    await player.taps('SEND TRANSFER REQUEST');
    await player.sees('Card transfer request sent');
    await expectClaimed(2);

    // The link in a code leads to its card without the scanner.
    await page.evaluate(() => window.postMessage('nuvra://qr/BOX-FREE-3', window.location.origin));
    await player.sees('Redemption Success');
    await expectClaimed(3);
    await player.taps('SCAN ANOTHER');
    await page.getByLabel(/^QR code$/).waitFor();
    await player.taps('Close');

    // The first of them lies in its collection.
    await player.taps('Library');
    await player.taps(/^Physical/);
    await player.taps(/Boxed Set/);
    await player.finds(/^brasaz, [\w ]+(, x\d)?$/).waitFor();
    await player.shows('in its collection');
  },
  { isLean: true },
);
