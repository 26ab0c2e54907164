import { banMaps } from './banMaps';
import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

/** Milliseconds after the first tap. */
const AT_AN_ORDINARY_PACE = [700, 1400, 2100, 2800, 3500, 4200, 4900, 5600, 6300];

const QUESTS = ['Good company', 'First purchase', 'Workbench'];

export default journey(
  'A collector taps on at an ordinary pace, and gets through a purchase, a pack, three quests and the way into a match',
  async (player) => {
    const { service } = player;
    await player.opensSignedIn();
    const start = await wealthOf(service);
    await player.taps('Packs');
    await player.taps(/Diamond Pack 2022/);
    // The notice would be gone after all of them.
    await player.tapsImpatiently(/^Buy Now/, ...AT_AN_ORDINARY_PACE.slice(0, 5));
    await player.sees('Successfully bought pack');
    const { packs } = await wealthOf(service);
    if (packs !== start.packs + 1) throw new Error(`Bought ${packs - start.packs} packs`);
    await player.taps('Close');

    await player.taps(/^PACKS/);
    await player.taps(/Diamond Pack 2022/);
    await player.taps('OPEN PACK');
    await player.tapsImpatiently('SKIP ANIMATION', ...AT_AN_ORDINARY_PACE);
    // The next pack's button has come beneath the finger, and stays unpressed.
    await player.sees(/^1\/\d+$/);
    await player.shows('back at the packs');

    const before = await wealthOf(service);
    for (const quest of QUESTS) await service.do('complete-quest', { user: 'collector', quest });
    await player.tapsImpatiently('COLLECT REWARD', ...AT_AN_ORDINARY_PACE);
    await player.seesNoMore('COLLECT REWARD');
    const { deruduvi, craftingcoins } = await wealthOf(service);
    const gain = [deruduvi - before.deruduvi, craftingcoins - before.craftingcoins];
    if (gain.join() !== '65,30') throw new Error(`The three quests brought ${gain}`);

    await player.opens();
    await banMaps(player);
    await player.tapsImpatiently('LOCK IN BANS', ...AT_AN_ORDINARY_PACE);
    await player.sees('SKIP TO SUMMARY');
  },
  { isLean: true },
);
