/*
 * Plays two matches in a row, the first lost and the second won, then follows the rank-up to a
 * stage reward and collects it. The service is told each winner in advance, so the results are
 * predictable. At the end, the user's balance must have grown by exactly the reward of that stage.
 */
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';
import type { User } from './helpers/User';

/** Plays a match and goes straight to its result. */
async function playMatch(user: User, winner: 'first side' | 'second side') {
  // The winner must be set before the bans are locked in, because the match follows directly.
  await user.service.do('next-winner', { winner });
  await user.taps('Quarry');
  await user.taps('Relay');
  await user.taps('LOCK IN BANS');
  await user.sees('Battle Matchup');
  // Leaving the matchup skips the rest of the match and leads to its result.
  await user.goesBack();
}

export default journey(
  'Users can play a series of matches, rank up and collect the reward',
  async (user) => {
    const { service } = user;
    await user.opensAppSignedIn();
    await user.taps('Play');
    await user.taps(/PVE Battles/);
    await user.taps(/^Next match/);
    await user.taps(/^First Five/);
    await user.taps('CONTINUE TO MAP BANS');
    // The app warns that such a strong roster earns few points here.
    await user.taps('CONFIRM');
    // Here a win of the second side is the user's defeat, and a win of the first side is the
    // user's victory.
    await playMatch(user, 'second side');
    await user.takesScreenshot('lost');
    await user.taps(/^PLAY NEXT MATCH/);
    await playMatch(user, 'first side');
    await user.sees(/DEFEATED!/);
    await user.takesScreenshot('won', { immediately: true });
    await user.taps('DONE');

    await user.sees('You’ve ranked up!');
    await user.takesScreenshot('rank');
    await user.taps('Continue');
    await user.taps('COLLECT REWARD');
    await user.taps(/^Season 2022 [A-Z]+ STAGE/);
    await user.taps(/^Group Stage/);
    // Read the inventory only now, so that nothing credited by the earlier steps counts towards
    // this reward.
    const before = await fetchInventory(service);
    await user.taps('COLLECT');
    await user.sees('✓ CLAIMED');
    await user.takesScreenshot('reward collected');
    const reward = (await fetchInventory(service)).deruduvi - before.deruduvi;
    if (reward !== 20) throw new Error(`The reward was ${reward}`);
  },
  { isLean: true },
);
