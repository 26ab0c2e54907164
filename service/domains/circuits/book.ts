/*
 * Builds the opponents, the circuits made from them and the results that users reach in them.
 * Opponents are sorted by rating first, because the circuits cut their stages out of that order.
 * The circuits are created once with fixed ids, and reading them moves their dates forward as
 * seasons pass. Progress is stored apart from the plans, keyed by user and then by stage id, so it
 * survives those moves. A plan and a user's progress are joined at the moment a circuit is shown,
 * and completion is worked out then rather than stored.
 */
import type { Circuit, CircuitStage, PveRoster, StageRosterProgress } from '@service/records';
import { domainState } from '../../world/parts';
import { repeatsSince } from '../../world/repeats';
import { DEMO } from '../../world/seedUsers';
import { DAY } from '../../world/time';
import type { World } from '../../world/World';
import { type Slot, strengthOf } from '../rosters/book';

/** A computer-controlled opponent. */
export interface Opponent extends PveRoster {
  /**
   * These stay on the server: the route that lists opponents strips both extra fields before it
   * answers.
   */
  slots: Slot[];
  isTeamOfTheWeek: boolean;
}

/**
 * Leaves out the fields that depend on a user; `shownCircuit` adds them.
 */
interface StagePlan extends Omit<CircuitStage, 'completed' | 'isClaimed' | 'rosterProgress'> {}

/** A circuit (a series of opponents to beat) without a user's progress. */
interface CircuitPlan extends Omit<Circuit, 'stages' | 'stagesCompleted' | 'totalStages' | 'allStages'> {
  stages: StagePlan[];
}

/** One opponent for each team of category 1, weakest first, and then the team of the week. */
export const opponents = domainState((world): readonly Opponent[] => {
  const { catalogue, items, clock } = world;
  const teams = catalogue.teams.filter(({ categoryId }) => categoryId === 1);

  // Mints a card for each player, without an owner. A player without a card template or catalogue
  // entry is dropped, so a roster can have fewer slots than ids.
  const slotsOf = (playerIds: readonly number[], tier: string): Slot[] =>
    playerIds.flatMap((playerId, index) => {
      const ofPlayer = catalogue.cardTemplates.filter(
        ({ player, cardType }) => cardType === 'player' && player?.id === playerId,
      );
      // Falls back to the player's first card of another tier, so a missing tier doesn't cost the
      // roster a slot.
      const template = ofPlayer.find(({ treatment }) => treatment.tier === tier) ?? ofPlayer[0];
      const player = catalogue.findPlayer(playerId);
      if (!template || !player) return [];
      // The fifth id is the flex one. `index` counts ids rather than slots, so a dropped player
      // doesn't shift the flex role to someone else.
      return [{ card: items.mintCard(template.id), roleId: player.playerRoleId, isFlex: index === 4 }];
    });

  const create = (
    fields: Pick<PveRoster, 'name' | 'shortName' | 'teamId'>,
    slots: Slot[],
    isTeamOfTheWeek = false,
  ): Opponent => {
    // Rating and level come from the same function that measures users' rosters in `stageToPlay`.
    const { rating, level, cards } = strengthOf(world, slots);
    return {
      id: world.nextId('opponent'),
      ...fields,
      rating,
      level,
      slots,
      isTeamOfTheWeek,
      start: clock.date(-3 * DAY),
      end: clock.date(4 * DAY),
      cards: cards.map(({ card }) => ({
        card: { ...card, cardTemplate: items.template(card.cardTemplateId) },
      })),
    };
  };

  const all = teams.map(({ id, name, shortName }) => {
    const players = catalogue.players.filter(({ teamId }) => teamId === id);
    return create(
      { name, shortName, teamId: id },
      slotsOf(
        players.map((player) => player.id),
        'Common',
      ),
    );
  });
  // `firstCircuits` slices this order to make later stages harder. Ids were given out before the
  // sort, so they don't follow the rating.
  all.sort((one, other) => one.rating - other.rating);

  // One player for each of the four roles, plus a second one of role 1. The fifth pick takes
  // position 1 of its sorted list, because position 0 is already in the team as the first pick.
  const best = [1, 2, 3, 4, 1].map((roleId, index) => {
    const ofRole = catalogue.players.filter(
      (player) => player.categoryId === 1 && player.playerRoleId === roleId,
    );
    ofRole.sort((one, other) => other.strength - one.strength);
    return ofRole[index === 4 ? 1 : 0]?.id ?? 0;
  });
  // The team of the week borrows the id of the strongest team, which is last after the sort.
  const week = { name: 'Team Of The Week', shortName: 'TOTW', teamId: all.at(-1)?.teamId ?? 1 };
  return [...all, create(week, slotsOf(best, 'Tier 3 Legendary'), true)];
});

/**
 * The position in this list decides a stage's rewards, badge and opponents. Each stage takes two
 * teams, so with the largest `skip` of 2, the fifth stage needs teams 10 and 11, counted from
 * zero, and the category must have at least twelve teams.
 */
const STAGES = [
  { name: 'Qualifier', isSeries: false, hasPack: true },
  { name: 'Group Stage', isSeries: true, hasPack: false },
  { name: 'Quarter-final', isSeries: false, hasPack: false },
  { name: 'Semi-final', isSeries: false, hasPack: false },
  { name: 'Grand Final', isSeries: true, hasPack: true },
];

/**
 * Circuits (series of opponents) of every kind: the season's, its harder (prestige) versions, and special ones that are
 * live, upcoming or over.
 */
const firstCircuits = domainState((world): readonly CircuitPlan[] => {
  const { clock, catalogue, nextId } = world;
  // The team of the week has no place in the order of strength, so it must not end up in a stage.
  const teams = opponents(world).filter(({ isTeamOfTheWeek }) => !isTeamOfTheWeek);
  // If no template matches, stages marked with `hasPack` give no pack.
  const pack = catalogue.packTemplates.find(({ acquireType }) => acquireType.includes('zarn'));

  const image = (id: number, name: string) => ({
    id,
    name,
    url: `/art/circuit/${id}/${name}.png`,
    parentType: 'circuit',
    parentId: id,
  });

  /** `from` and `to` are in days since the world was created. `skip` leaves out that many of the weakest teams. */
  function create(
    name: string,
    from: number,
    to: number,
    skip: number,
    more: Partial<CircuitPlan> = {},
  ): CircuitPlan {
    // The id also picks the accent colour from five: id 7 gives (7 - 1) % 5 = 1, the second
    // colour. Fields in `more` are spread last, so they replace defaults such as `isCore`.
    const id = nextId('circuit');
    return {
      id,
      name,
      isCore: true,
      start: new Date(clock.start + from * DAY).toISOString(),
      end: new Date(clock.start + to * DAY).toISOString(),
      images: [image(id, 'logo'), image(id, 'background')],
      properties: { accent_color: ['#4f8cff', '#a855f7', '#ffc233', '#3fbf8f', '#ff5c8a'][(id - 1) % 5] },
      stages: STAGES.map(({ name: stage, isSeries, hasPack }, index): StagePlan => {
        const stageId = nextId('stage');
        // Two teams for each stage, moving up the ranking. With `skip` 1, the third stage (index
        // 2) gets teams 5 and 6, counted from zero.
        const rosters = teams.slice(index * 2 + skip, index * 2 + skip + 2);
        // `games` is 0 for a single match, and the code that judges results tells the two kinds
        // apart by that. In a series, `best_of` holds the match wins needed: two out of three.
        return {
          id: stageId,
          name: stage,
          objective: isSeries ? 'Win two best-of-three series' : 'Beat both teams',
          images: [{ ...image(stageId, 'badge'), url: `/art/rank/${index + 1}.png` }],
          rewards: {
            coins: 10 * (index + 1),
            silvercoins: 100 * (index + 1),
            craftingcoins: 5 * index,
            pack_templates: hasPack && pack ? [{ id: pack.id, quantity: 1 }] : [],
          },
          rosters: rosters.map((roster) => ({
            ut_pve_roster_id: roster.id,
            games: isSeries ? 3 : 0,
            best_of: isSeries ? 2 : 0,
            wins: 1,
          })),
        };
      }),
      ...more,
    };
  }

  // Created first because its prestige versions need its id. It must also stay first in the list,
  // where `progresses` looks for the season.
  const season = create('Season 2022', -60, 60, 0);
  return [
    season,
    create('Season 2022 Prestige', -60, 60, 2, { parentCircuitId: season.id, prestigeOrder: 1 }),
    create('Harbour Open', -5, 9, 1, { isCore: false, rules: { cardLevel: { min: 1, max: 3 } } }),
    create('Winter Cup', 12, 40, 2, { isCore: false }),
    create('Autumn Cup', -80, -20, 0, { isCore: false }),
    create('Season 2022 Legend', -60, 60, 1, { parentCircuitId: season.id, prestigeOrder: 2 }),
    create('Masters League', -2, 5, 1, { isCore: false, rules: { rosterLevel: 5 } }),
  ];
});

/** Length of the season's circuit. Every circuit starts again after this time, and users keep their progress. */
const SEASON_LENGTH = 120 * DAY;

/**
 * Moves both dates by the same whole number of seasons, so a circuit keeps its duration. After one
 * repeat, a season from day -60 to 60 runs from day 60 to 180. Stage ids don't change, which is
 * why progress still applies.
 */
export const circuitPlans = (world: World): readonly CircuitPlan[] =>
  firstCircuits(world).map((plan) => {
    const later = repeatsSince(Date.parse(plan.start), world.clock.now(), SEASON_LENGTH) * SEASON_LENGTH;
    const moved = (date: string) => new Date(Date.parse(date) + later).toISOString();
    return { ...plan, start: moved(plan.start), end: moved(plan.end) };
  });

export interface Progress {
  /** Results against each opponent, by stage id. */
  results: Map<number, StageRosterProgress[]>;
  /**
   * Ids of the stages whose reward has been collected.
   */
  claimed: Set<number>;
}

/**
 * The demo user starts with a reward to collect in the season's circuit. In the next stage, they have won the first
 * series and begun the second.
 */
const progresses = domainState((world) => {
  // Relies on the season being the first circuit. The demo user's first stage counts as complete
  // because `result` gives at least one win, even with a 0-0 match score. In the second stage, 2-1
  // reaches the two wins needed and 1-0 doesn't.
  const [first, second] = circuitPlans(world)[0]?.stages ?? [];
  const result = (ut_pve_roster_id: number, match_wins: number, match_losses: number) => ({
    ut_pve_roster_id,
    match_wins,
    match_losses,
    wins: Math.max(1, match_wins),
  });
  const results = new Map<number, StageRosterProgress[]>();
  if (first && second) {
    const [won, open] = second.rosters.map((roster) => roster.ut_pve_roster_id);
    results.set(
      first.id,
      first.rosters.map((roster) => result(roster.ut_pve_roster_id, 0, 0)),
    );
    if (won && open) results.set(second.id, [result(won, 2, 1), result(open, 1, 0)]);
  }
  const demo = world.users.byEmail(DEMO.email)?.id ?? 0;
  return new Map<number, Progress>([[demo, { results, claimed: new Set() }]]);
});

/**
 * Stores an empty record at the first request, so that callers can change the returned object and
 * find their changes at the next call.
 */
export function progressOf(world: World, userId: number): Progress {
  const known = progresses(world).get(userId) ?? { results: new Map(), claimed: new Set() };
  progresses(world).set(userId, known);
  return known;
}

export function shownCircuit(world: World, plan: CircuitPlan, userId: number): Circuit {
  const { results, claimed } = progressOf(world, userId);
  const stages = plan.stages.map((stage): CircuitStage => {
    const rosterProgress = results.get(stage.id) ?? [];
    // Each opponent must be beaten, and one without a result counts as unbeaten. A series is
    // judged by `match_wins`, a single match by `wins`. A stage without opponents would count as
    // completed.
    const completed = stage.rosters.every((roster) => {
      const own = rosterProgress.find((result) => result.ut_pve_roster_id === roster.ut_pve_roster_id);
      if (!own) return false;
      return roster.games > 0 ? own.match_wins >= roster.best_of : own.wins >= roster.wins;
    });
    return { ...stage, completed, isClaimed: claimed.has(stage.id), rosterProgress };
  });
  return {
    ...plan,
    stages,
    stagesCompleted: stages.filter(({ completed }) => completed).length,
    totalStages: stages.length,
    allStages: stages.map(({ images }) => ({ badge: images[0]?.url ?? '' })),
  };
}
