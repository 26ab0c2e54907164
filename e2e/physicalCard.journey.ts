/*
 * Redeems physical cards by their codes and checks after the claims, by the service's own count,
 * that exactly the right number of cards has arrived. It covers a free code, a claim that gets
 * lost, an unknown code, another user's card and a link that arrives without the scanner. The
 * steps share one inventory, so their order matters.
 */
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

export default journey(
  'Users can scan physical cards to get the digital ones',
  async (user) => {
    const { service, page } = user;
    user.expectsError(/ERR_|Failed to fetch|status of 404/);
    await user.opensAppSignedIn();
    const start = await fetchInventory(service);
    // Counts from the start of the journey, not from the previous check, so the expected number
    // grows from 1 to 3.
    const expectClaimed = async (claimed: number) => {
      const { items } = await fetchInventory(service);
      if (items !== start.items + claimed)
        throw new Error(`${items - start.items} cards instead of ${claimed}`);
    };
    /** In the browser, the code is typed into a field instead of scanned. */
    const scans = async (code: string) => {
      await user.types(/^QR code$/, `nuvra://qr/${code}`);
      await page.getByLabel(/^QR code$/).press('Enter');
    };

    await user.swipes([10, 400], [200, 410]);
    await user.taps('Redeem Physical Cards');
    await user.takesScreenshot('scanner');
    await scans('BOX-FREE-1');
    await user.sees('Redemption Success');
    await user.sees('hollow8 | Boxed Set');
    await user.takesScreenshot('claimed');
    await expectClaimed(1);

    await user.taps('SCAN ANOTHER');
    // One claim goes wrong on the way. The user must still see success, and the total must be 2:
    // the card is neither missing nor counted twice.
    await service.injectFault({ path: 'qr-codes/claim/*', kind: 'lose', times: 1 });
    await scans('BOX-FREE-2');
    await user.sees('Redemption Success');
    await expectClaimed(2);

    await user.taps('SCAN ANOTHER');
    await scans('BOX-NONE');
    await user.sees('This code does not exist.');

    // After an unknown code the field is still there, so no SCAN ANOTHER is needed.
    await scans('BOX-RIVAL');
    await user.sees('OWNED BY');
    await user.takesScreenshot('owned by another user');
    await user.taps('SEND TRANSFER REQUEST');
    await user.sees('Card transfer request sent');
    // Asking for a transfer must not yet move the card.
    await expectClaimed(2);

    // The link in a QR code also works without the scanner.
    await page.evaluate(() => window.postMessage('nuvra://qr/BOX-FREE-3', window.location.origin));
    await user.sees('Redemption Success');
    await expectClaimed(3);
    await user.taps('SCAN ANOTHER');
    await page.getByLabel(/^QR code$/).waitFor();
    await user.taps('Close');

    // The card that was claimed first must now appear in its collection.
    await user.taps('Library');
    await user.taps(/^Physical/);
    await user.taps(/Boxed Set/);
    await user.finds(/^hollow8, [\w ]+(, x\d)?$/).waitFor();
    await user.takesScreenshot('in its collection');
  },
  { isLean: true },
);
