import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

const PACK = 'Last Call Pack';

export default journey(
  'Users don’t lose coins or packs on a bad connection',
  async (user) => {
    const { service } = user;
    user.expectsError(/ERR_|Failed to fetch|status of 400/);
    await user.opensAppSignedIn();
    const start = await fetchInventory(service);
    const expectSpent = async (bought: number, opened: number) => {
      const { silvercoins, packs } = await fetchInventory(service);
      const expected = [start.silvercoins - bought * 400, start.packs + bought - opened];
      if (`${[silvercoins, packs]}` !== `${expected}`)
        throw new Error(`${[silvercoins, packs]} instead of ${expected}`);
    };
    const buy = async () => {
      await user.taps(/^Buy Now/);
      await user.taps('CONFIRM');
    };

    await user.taps('Packs');
    await user.taps(new RegExp(PACK));
    await service.injectFault({ path: 'packs/buy', kind: 'refuse', error: 'The till is closed.', times: 1 });
    await buy();
    await user.sees('The till is closed.');
    await user.takesScreenshot('refused');
    await expectSpent(0, 0);

    await service.injectFault({ path: 'packs/buy', kind: 'drop', times: 1 });
    await buy();
    await user.sees(/nothing has changed/i);
    await expectSpent(0, 0);

    await service.injectFault({ path: 'packs/buy', kind: 'lose', times: 1 });
    await buy();
    await user.sees('Successfully bought pack');
    await expectSpent(1, 0);

    await user.taps('Close');
    await user.taps(/^PACKS/);
    await user.sees('My Packs');
    await user.taps(new RegExp(PACK));
    await service.injectFault({
      path: 'packs/open2',
      kind: 'refuse',
      error: 'The press is stuck.',
      times: 1,
    });
    await user.taps('OPEN PACK');
    await user.sees('The press is stuck.');
    await user.takesScreenshot('not opened');
    await expectSpent(1, 0);

    await service.injectFault({ path: 'packs/open2', kind: 'slow', seconds: 2, times: 1 });
    await user.taps('TRY AGAIN');
    await user.skipsToSummary();
    await user.sees('Pack Summary');
    await expectSpent(1, 1);

    // Lose the response when the user opens another pack.
    await service.injectFault({ path: 'packs/open2', kind: 'lose', times: 1 });
    const another = user.finds(/^(OPEN|BUY) ANOTHER/);
    const isPurchase = (await another.innerText()).startsWith('BUY');
    await user.tapsElement(another);
    if (isPurchase) await user.taps('CONFIRM');
    await user.sees('Your pack has been opened');
    await user.sees(/They’re in your library/);
    await user.takesScreenshot('opened without reveal');
    await expectSpent(isPurchase ? 2 : 1, 2);
    await user.taps('CLOSE');
  },
  { isLean: true },
);
