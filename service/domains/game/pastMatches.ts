/*
 * Gives the demo user a history by playing real matches at past times, one against the computer
 * and one against another user in each step. It adds nothing if the demo user or their starting
 * roster is missing, and callers run it before they list or add matches.
 */
import { domainState } from '../../world/parts';
import { DEMO } from '../../world/seedUsers';
import { HOUR } from '../../world/time';
import { circuitPlans, opponents } from '../circuits/book';
import { startingRosters } from '../rosters/book';
import { playMatch } from './matches';

/** Enough for several pages. */
const MATCHES_PER_KIND = 45;

export const playPastMatches = domainState((world) => {
  const user = world.users.byEmail(DEMO.email);
  const rosters = startingRosters(world);
  const roster = rosters.find(({ userId }) => userId === user?.id);
  if (!user || !roster) return;
  const own = { user, roster };
  const teams = opponents(world);
  const others = rosters.filter(({ userId }) => userId !== user.id);
  const circuits = circuitPlans(world);

  for (let count = MATCHES_PER_KIND; count > 0; count--) {
    const team = teams[count % teams.length];
    const other = others[count % others.length];
    if (!team || !other) return;
    // Every third match against the computer is outside of circuits.
    const circuit = circuits[(count % 3) - 1];
    // Counting down plays the oldest pair first: 405 hours ago, then 396, and so on to 9.
    world.clock.ago(count * 9 * HOUR, () => {
      playMatch(world, 'pve', [own, { roster: team }], [1, 2], circuit?.id);
      const rival = { user: world.users.get(other.userId), roster: other };
      // The demo user is the first side on odd counts and the second on even ones, so both
      // positions occur in the history.
      playMatch(world, 'pvp', count % 2 ? [own, rival] : [rival, own], [3, 4]);
    });
  }
});
