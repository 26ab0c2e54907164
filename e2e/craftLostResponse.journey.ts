import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

export default journey(
  'If the response to a craft is lost, the crafted card can be opened later',
  async (user) => {
    const { service } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    await user.opensAppSignedIn();
    const start = await fetchInventory(service);

    await user.taps('Crafting');
    await user.taps(/^Uncommon Player/);
    await user.taps('START');
    await user.taps('AUTOFILL');
    await user.sees('5/5');
    await user.taps(/^BEGIN CRAFT/);
    await service.injectFault({ path: 'crafting/plans/1', kind: 'lose', times: 1 });
    // Before the app starts a craft, it loads the list of crafts. Let that succeed, but no later request for the list,
    // so that the app can't check whether the craft worked.
    await service.injectFault({ path: 'crafting/user-slots', kind: 'slow', seconds: 0, times: 1 });
    await service.injectFault({ path: 'crafting/user-slots', kind: 'drop' });
    await user.taps('CRAFT NOW');
    await user.sees(/It may still go through/);
    await user.takesScreenshot('outcome unknown');

    await user.opensApp();
    await service.do('clear-faults');
    await user.taps('Crafting');
    await user.sees('Your Crafts');
    await user.takesScreenshot('waiting');
    await user.taps('Open, Uncommon Player');
    await user.takesScreenshot('price of skipping');
    await user.taps('SKIP');
    await user.skipsAnimation();
    await user.skipsToSummary();
    await user.sees('Crafting Summary');
    await user.taps('CLOSE');

    await user.taps('Crafting');
    await user.sees('Uncommon Player');
    await user.noLongerSees('Your Crafts');
    const { silvercoins, craftingcoins, items } = await fetchInventory(service);
    const paid = [start.silvercoins - silvercoins, start.craftingcoins - craftingcoins, start.items - items];
    if (String(paid) !== '100,20,4') throw new Error(`Paid ${paid}`);
  },
  { isLean: true },
);
