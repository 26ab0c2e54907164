import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

const PACK = 'Last Call Pack';
const PRICE = 400;

export default journey(
  'If the response to a purchase is lost, the app finds out whether it went through',
  async (user) => {
    const { service } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    await user.opensAppSignedIn();
    const { packs } = await fetchInventory(service);
    await user.taps('Packs');
    await user.taps(new RegExp(PACK));
    await service.injectFault({ path: 'packs/buy', kind: 'lose', times: 1 });
    // Delay the balance. Meanwhile, the user gets as many coins as the pack cost, so the balance looks unchanged. The app
    // must not take that for a failed purchase.
    await service.injectFault({ path: 'user/funds', kind: 'slow', seconds: 1, times: 1 });
    await user.taps(/^Buy Now/);
    await user.taps('CONFIRM');
    await service.do('grant-funds', { user: 'collector', silvercoins: PRICE });
    await user.sees('Successfully bought pack');
    await user.takesScreenshot('bought');
    await user.noLongerSees('Successfully bought pack');

    // This time, the app can't check whether the purchase went through. The user restarts the app and tries again.
    await user.taps(/^Buy Now/);
    await user.takesScreenshot('confirmation');
    await service.injectFault({ path: 'packs/buy', kind: 'lose', times: 1 });
    await service.injectFault({ path: 'packs/user', kind: 'drop' });
    await user.taps('CONFIRM');
    await user.sees(/nothing happens twice|No answer yet/);
    await user.takesScreenshot('outcome unknown');
    await service.do('clear-faults');
    await user.opensApp();
    await user.taps('Packs');
    await user.taps(new RegExp(PACK));
    await user.taps(/^Buy Now/);
    await user.taps('CONFIRM');
    await user.sees('Successfully bought pack');
    const end = await fetchInventory(service);
    if (end.packs !== packs + 2) throw new Error(`${end.packs} packs after ${packs}`);
  },
  { isLean: true },
);
