/*
 * Pays in the store while the service refuses the receipt, then restarts the app once the service
 * accepts receipts again. The app must submit the kept receipt by itself and report the purchase.
 * One more restart gives it the chance to credit the same purchase again, which the final balance
 * rules out.
 */
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

const RECEIPTS = 'balance/google/iap';

export default journey(
  'A purchase in the phone’s store is credited once, even if the service first refuses its receipt',
  async (user) => {
    const { page, service } = user;
    user.expectsError(/400/);
    await user.opensAppSignedIn();
    const before = await fetchInventory(service);
    // This fault has no limit on its number of uses; it is lifted below by clearing the faults.
    await service.injectFault({ path: RECEIPTS, kind: 'refuse', error: 'The store can’t be asked.' });

    await user.taps(/add funds/);
    await user.sees('Active Funds');
    await user.takesScreenshot('add funds');
    await user.taps(/^10 Dollars/);
    await user.takesScreenshot('payment', { immediately: true });
    // Start listening before the tap, or a quick response could be missed.
    const refused = page.waitForResponse((response) => response.url().includes(RECEIPTS));
    await user.taps('Pay');
    await refused;
    await user.takesScreenshot('refused', { immediately: true });

    await service.do('clear-faults');
    await user.opensApp();
    await user.sees('Purchase successful');
    await user.takesScreenshot('credited');
    await user.opensApp();
    await user.finds('Home', 'tab').waitFor();
    const after = await fetchInventory(service);
    // With $50 before, only $60 passes: $50 would mean a lost purchase, $70 one credited twice.
    if (after.usd !== before.usd + 10) throw new Error(`$${after.usd} after $${before.usd}`);
  },
  { isLean: true },
);
