import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

const CLAIM = 'ultimate-team/circuits/1/stages/1/claim';

export default journey(
  'A collector finds a won stage and collects its reward once',
  async (player) => {
    const { service } = player;
    player.expectsError(/ERR_|Failed to fetch/);
    await player.opensSignedIn();
    await player.taps('Play');
    await player.sees('Live Circuits');
    await player.shows('play');
    await player.taps(/PVE Battles/);
    await player.sees('NEXT ZARN MATCH');
    await player.shows('battles');
    await player.taps(/^Season 2022 [A-Z]+ STAGE/);
    await player.sees(/REWARD\s+AVAILABLE/);
    await player.shows('circuit');
    await player.taps(/^Qualifier/);

    const before = await wealthOf(service);
    await service.fault({ path: CLAIM, kind: 'lose', times: 1 });
    await player.taps('COLLECT');
    await player.sees('✓ CLAIMED');
    await player.shows('claimed');
    const { deruduvi, silvercoins, packs } = await wealthOf(service);
    const paid = [deruduvi - before.deruduvi, silvercoins - before.silvercoins, packs - before.packs];
    if (String(paid) !== '10,100,1') throw new Error(`Paid ${paid}`);

    await player.taps('Back');
    await player.seesNoMore(/REWARD\s+AVAILABLE/);
    await player.taps(/^Group Stage/);
    await player.taps(/^Play /);
    await player.sees('SELECT ROSTER');
    await player.shows('rosters');
  },
  { isLean: true },
);
