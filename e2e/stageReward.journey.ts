/*
 * Collects a stage reward while the response to the claim gets lost. The app must still show the
 * stage as claimed, and the service must have credited the reward exactly once. Afterwards the
 * circuit must no longer announce a reward, and the next stage must lead to the choice of a
 * roster.
 */
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

const CLAIM = 'ultimate-team/circuits/1/stages/1/claim';

export default journey(
  'Users can collect the reward of a stage only once',
  async (user) => {
    const { service } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    await user.opensAppSignedIn();
    await user.taps('Play');
    await user.sees('Live Circuits');
    await user.takesScreenshot('Play tab');
    await user.taps(/PVE Battles/);
    await user.sees('NEXT ZARN MATCH');
    await user.takesScreenshot('battles');
    await user.taps(/^Season 2022 [A-Z]+ STAGE/);
    await user.sees(/REWARD\s+AVAILABLE/);
    await user.takesScreenshot('circuit');
    await user.taps(/^Qualifier/);

    // Read the inventory before claiming, as the reward is measured as a difference.
    const before = await fetchInventory(service);
    await service.injectFault({ path: CLAIM, kind: 'lose', times: 1 });
    await user.taps('COLLECT');
    await user.sees('✓ CLAIMED');
    await user.takesScreenshot('claimed');
    const { deruduvi, silvercoins, packs } = await fetchInventory(service);
    const reward = [deruduvi - before.deruduvi, silvercoins - before.silvercoins, packs - before.packs];
    // An array turns into a string with commas, so this compares all three amounts at once. A
    // reward credited twice would give 20,200,2.
    if (String(reward) !== '10,100,1') throw new Error(`The reward was ${reward}`);

    await user.taps('Back');
    await user.noLongerSees(/REWARD\s+AVAILABLE/);
    await user.taps(/^Group Stage/);
    await user.taps(/^Play /);
    await user.sees('SELECT ROSTER');
    await user.takesScreenshot('rosters');
  },
  { isLean: true },
);
