import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

const PACK = 'Harbour Open Weekend Pack';

export default journey(
  'Users see a new price before they pay for a pack',
  async (user) => {
    const { service } = user;
    const setPrice = (sale: boolean, saleCost: number) =>
      service.do('change-pack', { pack: PACK, sale: String(sale), saleCost });
    const { deruduvi } = await fetchInventory(service);
    await user.opensAppSignedIn();
    await user.taps('Packs');
    await user.taps(new RegExp(PACK));
    await user.finds(/^Buy Now.*140/).waitFor();

    await setPrice(false, 140);
    await user.taps(/^Buy Now/);
    await user.sees('The price has changed.');
    await user.takesScreenshot('price has changed');
    await user.taps('CANCEL');
    // The page now shows the new price too, so the next dialog has no warning.
    await user.taps(/^Buy Now.*200/);
    await user.taps('CONFIRM');
    await user.sees('Successfully bought pack');

    await user.taps('Close');
    await user.taps(/^PACKS/);
    await user.taps(new RegExp(PACK));
    await user.taps('OPEN PACK');
    await user.skipsToSummary();
    await user.finds(/^BUY ANOTHER.*200/).waitFor();
    await setPrice(true, 150);
    await user.taps(/^BUY ANOTHER/);
    await user.sees('The price has changed.');
    await user.takesScreenshot('cheaper again');
    await user.taps('CONFIRM');
    await user.skipsToSummary();
    await user.sees('Pack Summary');

    const end = await fetchInventory(service);
    if (end.deruduvi !== deruduvi - 200 - 150)
      throw new Error(`Paid ${deruduvi - end.deruduvi} coins instead of 350`);
  },
  { isLean: true },
);
