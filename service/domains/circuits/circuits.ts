/*
 * Sets up the routes for circuits and computer-controlled opponents, and gives users their first
 * ranks. Circuits are read from the plans and joined with the requesting user's progress for each
 * answer, while claiming a reward is passed on to the progress code. Ranks are seeded once during
 * setup, before the routes are registered.
 */
import type { PveRoster } from '@service/records';
import { notFound } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { DEMO } from '../../world/seedUsers';
import { WEEK } from '../../world/time';
import type { World } from '../../world/World';
import { circuitPlans, type Opponent, opponents, shownCircuit } from './book';
import { claimStage, rankOf } from './progress';

/** The demo user's rank matches their progress. Other users' ranks are random. */
function seedRanks({ users, random: randomFor }: World) {
  const random = randomFor('ranks');
  for (const user of users.all()) {
    // One completed stage, as in the progress that the demo user starts with. Keep the two in
    // step.
    if (user.email === DEMO.email) user.circuit = rankOf(1);
    else if (user.verifiedEmail) user.circuit = rankOf(Math.max(0, random.whole(-2, 5)));
  }
}

export const circuits: Domain = ({ api, world }) => {
  seedRanks(world);

  api.get('ultimate-team/circuits', ({ query, user }) => {
    // Circuits exist for category 1, which is also the default. Other categories get an empty list
    // instead of an error.
    const plans = (query.number('categoryId') ?? 1) === 1 ? circuitPlans(world) : [];
    return { circuits: plans.map((plan) => shownCircuit(world, plan, user.id)) };
  });

  api.get('ultimate-team/circuits/:circuitId', ({ path, user }) => {
    const id = path.id('circuitId');
    const plan = circuitPlans(world).find((one) => one.id === id) ?? notFound('This circuit doesn’t exist.');
    return { circuit: shownCircuit(world, plan, user.id) };
  });

  api.post('ultimate-team/circuits/:circuitId/stages/:stageId/claim', ({ path, user }) =>
    claimStage(world, user.id, path.id('circuitId'), path.id('stageId')),
  );

  const shown = ({ slots: _, isTeamOfTheWeek, ...roster }: Opponent): PveRoster => {
    if (!isTeamOfTheWeek) return roster;
    // The team of the week is always the same one. Only its dates change.
    const first = Date.parse(roster.start);
    // Finds the week that contains the present. With a first start on day -3 and the clock at day
    // 9, 12 / 7 rounds down to 1, so the week starts on day 4.
    const start = first + Math.floor((world.clock.now() - first) / WEEK) * WEEK;
    return { ...roster, start: new Date(start).toISOString(), end: new Date(start + WEEK).toISOString() };
  };

  api.get('ultimate-team/pve/rosters', ({ query }) => {
    const ids = query.ids('ids');
    // With this tier, `ids` is ignored. Without it, a request that names no ids gets an empty
    // list.
    const isRequested = ({ id, isTeamOfTheWeek }: Opponent) =>
      query.text('tier') === 'team_of_the_week' ? isTeamOfTheWeek : ids.includes(id);
    return { rosters: opponents(world).filter(isRequested).map(shown) };
  });
};
