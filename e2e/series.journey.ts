import { journey } from './frame/journey';
import type { Player } from './frame/Player';
import { wealthOf } from './frame/wealth';

/** From the bans straight to the result. */
async function play(player: Player, winner: 'first side' | 'second side') {
  await player.service.do('next-winner', { winner });
  await player.taps('Quarry');
  await player.taps('Relay');
  await player.taps('LOCK IN BANS');
  await player.sees('Battle Matchup');
  await player.acceptBackPress();
}

export default journey(
  'A series is lost, won and paid, and celebrated in between',
  async (player) => {
    const { service } = player;
    await player.opensSignedIn();
    await player.taps('Play');
    await player.taps(/PVE Battles/);
    await player.taps(/^Next match/);
    await player.taps(/^First Five/);
    await player.taps('CONTINUE TO MAP BANS');
    // A strong roster wins few points here.
    await player.taps('CONFIRM');
    await play(player, 'second side');
    await player.shows('lost');
    await player.taps(/^PLAY NEXT MATCH/);
    await play(player, 'first side');
    await player.sees(/DEFEATED!/);
    await player.shows('won', { atOnce: true });
    await player.taps('DONE');

    await player.sees('You’ve ranked up!');
    await player.shows('rank');
    await player.taps('Continue');
    await player.taps('COLLECT REWARD');
    await player.taps(/^Season 2022 [A-Z]+ STAGE/);
    await player.taps(/^Group Stage/);
    const before = await wealthOf(service);
    await player.taps('COLLECT');
    await player.sees('✓ CLAIMED');
    await player.shows('paid');
    const paid = (await wealthOf(service)).deruduvi - before.deruduvi;
    if (paid !== 20) throw new Error(`Paid ${paid}`);
  },
  { isLean: true },
);
