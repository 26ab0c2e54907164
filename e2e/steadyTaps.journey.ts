import { banMaps } from './banMaps';
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

/** Times of taps at a normal pace, in milliseconds after the first tap. */
const STEADY_TAPS = [700, 1400, 2100, 2800, 3500, 4200, 4900, 5600, 6300];

const QUESTS = ['Good company', 'First purchase', 'Workbench'];

export default journey(
  'Users can tap through a purchase, a pack, quests and the start of a match at a normal pace',
  async (user) => {
    const { service } = user;
    await user.opensAppSignedIn();
    const start = await fetchInventory(service);
    await user.taps('Packs');
    await user.taps(/Diamond Pack 2022/);
    // Tap only six times, including the first tap, or the toast would be gone by the time of the check.
    await user.tapsRepeatedly(/^Buy Now/, ...STEADY_TAPS.slice(0, 5));
    await user.sees('Successfully bought pack');
    const { packs } = await fetchInventory(service);
    if (packs !== start.packs + 1) throw new Error(`Bought ${packs - start.packs} packs`);
    await user.taps('Close');

    await user.taps(/^PACKS/);
    await user.taps(/Diamond Pack 2022/);
    await user.taps('OPEN PACK');
    await user.tapsRepeatedly('SKIP ANIMATION', ...STEADY_TAPS);
    // The next pack's OPEN PACK button has appeared under the finger, and must ignore the taps.
    await user.sees(/^1\/\d+$/);
    await user.takesScreenshot('my packs');

    const before = await fetchInventory(service);
    for (const quest of QUESTS) await service.do('complete-quest', { user: 'collector', quest });
    await user.tapsRepeatedly('COLLECT REWARD', ...STEADY_TAPS);
    await user.noLongerSees('COLLECT REWARD');
    const { deruduvi, craftingcoins } = await fetchInventory(service);
    const reward = [deruduvi - before.deruduvi, craftingcoins - before.craftingcoins];
    if (reward.join() !== '65,30') throw new Error(`The reward of the three quests was ${reward}`);

    await user.opensApp();
    await banMaps(user);
    await user.tapsRepeatedly('LOCK IN BANS', ...STEADY_TAPS);
    await user.sees('SKIP TO SUMMARY');
  },
  { isLean: true },
);
