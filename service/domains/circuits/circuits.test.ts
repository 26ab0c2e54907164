/*
 * Checks the circuits through the service's own routes, signed in as a client. The tests cover who
 * may enter a circuit, the progress the demo user starts with, and the weekly dates of the team of
 * the week. They depend on the seeded data, so changing the circuits or the demo user's rosters
 * can break them.
 */
import type { Circuit, GameBreakdown, PveRoster, UltimateTeamRoster } from '@service/records';
import { createService } from '../../createService';
import { signIn } from '../../testClient';
import { DAY, MINUTE } from '../../world/time';

const openCircuits = async () => {
  // A new service for each call keeps a match played in one case from changing the progress seen
  // by the next.
  const client = await signIn(createService({ seed: 'test' }));
  const { circuits } = (await client.get<{ circuits: Circuit[] }>('ultimate-team/circuits?categoryId=1'))
    .data;
  const { rosters } = (
    await client.get<{ rosters: UltimateTeamRoster[] }>('ultimate-team/rosters?categoryId=1')
  ).data;
  /** Plays a match against the first opponent of the circuit. */
  const play = (circuitName: string, rosterName: string) => {
    // Uses the first stage, which has no earlier stage that could lock it, so a refusal comes from
    // the circuit's own conditions.
    const circuit = circuits.find(({ name }) => name === circuitName);
    const stage = circuit?.stages[0];
    return client.post<{ game: GameBreakdown }>('ultimate-team/pve/games', {
      categoryId: 1,
      rosterId: rosters.find(({ name }) => name === rosterName)?.id,
      enemyRosterId: stage?.rosters[0]?.ut_pve_roster_id,
      bannedMapIds: [1, 2],
      circuit: { id: circuit?.id, stageId: stage?.id },
    });
  };
  return { circuits, play };
};

// Autumn Cup is already over, which doesn't prevent playing. Legend names Prestige rather than the
// season, because each version requires the one just before it.
test.each([
  ['Autumn Cup', 'First Five', undefined],
  ['Winter Cup', 'First Five', /hasn’t started/],
  ['Season 2022 Prestige', 'First Five', /Complete Season 2022 first/],
  ['Season 2022 Legend', 'First Five', /Complete Season 2022 Prestige first/],
  ['Masters League', 'First Five', /level 5/],
  ['Masters League', 'Veterans', undefined],
])('in %s, the roster %s can play or is told why not (%s)', async (circuit, roster, refusal) => {
  const { play } = await openCircuits();
  const { success, error } = await play(circuit, roster);
  expect(success).toBe(refusal === undefined);
  if (refusal) expect(error).toMatch(refusal);
});

test('the demo user can collect a reward with a pack, and has begun the next stage', async () => {
  const { circuits } = await openCircuits();
  const [season] = circuits;
  const claimable = season?.stages.find(({ completed, isClaimed }) => completed && !isClaimed);
  expect(claimable?.rewards.pack_templates).toHaveLength(1);
  expect(season?.stages[1]?.rosterProgress.map((result) => result.match_wins)).toEqual([2, 1]);
  // Fails if the category has too few teams to fill the last stage of the circuit that skips the
  // most.
  expect(circuits.every(({ stages }) => stages.every(({ rosters }) => rosters.length === 2))).toBe(true);
});

test('the team of the week can be played in any week', async () => {
  const service = createService({ seed: 'test' });
  const isCurrent = async () => {
    const client = await signIn(service);
    const path = 'ultimate-team/pve/rosters?categoryId=1&tier=team_of_the_week';
    const [team] = (await client.get<{ rosters: PveRoster[] }>(path)).data.rosters;
    // Read again at each call, since the test moves the clock in between.
    const now = service.world.clock.now();
    return team !== undefined && Date.parse(team.start) <= now && now < Date.parse(team.end);
  };
  expect(await isCurrent()).toBe(true);
  // The first week has four days left, so nine days lead into the following one, which runs from
  // day 4 to day 11.
  await service.fetch(
    new Request('http://localhost:4000/dev/pass-time', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ minutes: (9 * DAY) / MINUTE }),
    }),
  );
  expect(await isCurrent()).toBe(true);
});
