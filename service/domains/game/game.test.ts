/*
 * Tests leaderboards, matches, replays, stage rewards and challenges through requests, and looks
 * into the world's own books where a response doesn't tell enough. Many tests share one seeded
 * service, so matches played in one are still there in the next. They therefore read a value first
 * and compare the difference. Tests that move the clock, or that change rosters for good, create a
 * service of their own.
 */
import type {
  Badge,
  Challenge,
  Circuit,
  GameBreakdown,
  GameLeaderboardEntry,
  UltimateTeamRoster,
} from '@service/records';
import { createService } from '../../createService';
import type { Replay } from '../../pages/replay';
import { signIn, type TestClient } from '../../testClient';
import { DEMO, RIVAL, TWO_FACTOR } from '../../world/seedUsers';
import { opponents } from '../circuits/book';
import { rosterBook } from '../rosters/book';
import { challengeBook } from './challenges';

const service = createService({ seed: 'test' });
const { world } = service;
const idOf = ({ email }: { email: string }) => world.users.byEmail(email)?.id ?? 0;
/**
 * Gives the first of the user's rosters in the order of the book, or 0 if there is none.
 */
const rosterOf = (userId: number) =>
  [...rosterBook(world).values()].find((roster) => roster.userId === userId)?.id ?? 0;
let demo: TestClient;
let rival: TestClient;

beforeAll(async () => {
  demo = await signIn(service);
  rival = await signIn(service, RIVAL);
});

/**
 * Reads one user's place on this week's board, as a list with one entry or none. `board` is a
 * category and a kind, such as '1/pve'.
 */
const own = async (board: string, userId: number) =>
  (await demo.get<GameLeaderboardEntry[]>(`ultimate-team/leaderboards/${board}/user/${userId}?type=week`))
    .data;

test('leaderboards have several pages, and users who have never played have no rank and no badges', async () => {
  // Added before this test first asks for the leaderboard, so a board made by that request already
  // has this user to consider.
  const newcomer = world.users.add({
    username: 'newplayer',
    email: 'player@nuvra.test',
    verifiedEmail: true,
  });
  const ranks: number[] = [];
  // The loop ends at the first empty page, so a page past the end has to be empty instead of
  // repeating the last one.
  for (let page = 1; ; page++) {
    const path = `ultimate-team/leaderboards/1/pve?type=week&page=${page}`;
    const { data } = await demo.get<GameLeaderboardEntry[]>(path);
    if (data.length === 0) break;
    ranks.push(...data.map(({ rank }) => rank));
  }
  expect(ranks.length).toBeGreaterThan(40);
  // Together the pages must give 1, 2, 3 and so on. A gap, a shared rank or an entry repeated on
  // the next page would break the sequence.
  expect(ranks).toEqual(ranks.map((_, index) => index + 1));
  expect(await own('1/pve', idOf(DEMO))).toHaveLength(1);
  // This user comes with the seed data, but has never played.
  expect(await own('1/pve', idOf(TWO_FACTOR))).toEqual([]);
  expect(await own('1/pve', newcomer.id)).toEqual([]);
  const path = `users/user/${newcomer.id}/badges?categoryId=1&season=2021`;
  const { badges } = (await demo.get<{ badges: Badge[] }>(path)).data;
  // Entries without an id don't count as badges the user has.
  expect(badges.filter(({ id }) => id)).toEqual([]);
});

test('each week has a new leaderboard, without users who haven’t played yet', async () => {
  // The service asks this function for the time, so changing `now` moves its clock.
  let now = Date.now();
  const other = createService({ seed: 'test', now: () => now });
  // Signs in for each read, so that none depends on a session from before the jump in time.
  const read = async (whose = '') => {
    const client = await signIn(other);
    const path = `ultimate-team/leaderboards/1/pve${whose}?type=week`;
    const { data } = await client.get<GameLeaderboardEntry[]>(path);
    return data.map(({ user, score }) => `${user.username} ${score}`);
  };
  // The id comes from the shared service. Both worlds have the seed 'test', so this user is
  // expected to have the same id in each.
  const ofUser = `/user/${idOf(DEMO)}`;
  const [before, own] = [await read(), await read(ofUser)];
  expect(own).toHaveLength(1);
  // Seven days lead into the next week whatever the weekday, so the next read makes a second
  // board. The demo user has random results on the first one only.
  now += 7 * 24 * 60 * 60_000;
  const after = await read();
  expect(after.length).toBeGreaterThan(0);
  // Rows are compared as name and score together: a user may be on both boards, but not with the
  // same score.
  expect(after.filter((row) => before.includes(row))).toEqual([]);
  expect(await read(ofUser)).toEqual([]);
});

test('a match counts immediately for the stage, the leaderboards and the list of matches', async () => {
  const read = async () =>
    (await demo.get<{ circuits: Circuit[] }>('ultimate-team/circuits?categoryId=1')).data.circuits[0];
  const circuit = await read();
  const stage = circuit?.stages[0];
  const enemy = stage?.rosters.at(-1)?.ut_pve_roster_id ?? 0;
  // The user's wins against this one enemy in this stage, or 0 as long as there is no progress.
  const resultOf = (one: Circuit | undefined) =>
    one?.stages
      .find(({ id }) => id === stage?.id)
      ?.rosterProgress.find(({ ut_pve_roster_id }) => ut_pve_roster_id === enemy)?.wins ?? 0;
  // Both values may already be above 0, because of the random results on a new board and the
  // progress in the seed data.
  const before = { result: resultOf(circuit), row: (await own('1/pve', idOf(DEMO)))[0] };

  const rosterId = rosterOf(idOf(DEMO));
  const body = { categoryId: 1, rosterId, enemyRosterId: enemy, bannedMapIds: [3, 4] };
  const { data } = await demo.post<{ game: GameBreakdown }>('ultimate-team/pve/games', {
    ...body,
    circuit: { id: circuit?.id, stageId: stage?.id },
  });
  // Either side may win, so the expectations below work for both results: a win adds 1 to the
  // stage and the leaderboard, a loss adds 0.
  const won = data.game.user1.winner ? 1 : 0;
  expect([3, 4]).not.toContain(data.game.mapId);
  // When the opponent wins there is no winning user, and the id is 0.
  expect(data.game.winnerUserId).toBe(won ? idOf(DEMO) : 0);
  expect(data.game.user2).not.toHaveProperty('id');
  expect(resultOf(await read())).toBe(before.result + won);
  expect((await own('1/pve', idOf(DEMO)))[0]?.wins).toBe((before.row?.wins ?? 0) + won);

  type Games = { games: GameBreakdown[] };
  const { games } = (await demo.get<Games>(`ultimate-team/pve/games?rosterId=${rosterId}`)).data;
  // The newest match comes first. This test has played only one, so a full list of 20 also needs
  // past matches from the seed data.
  expect(games[0]?.id).toBe(data.game.id);
  expect(games).toHaveLength(20);

  // The last stage but one is expected to be out of reach still. One of its own rosters is sent as
  // the enemy, so that the refusal is about the stage and not about an enemy from elsewhere.
  const locked = circuit?.stages.at(-2);
  expect(
    await demo.post('ultimate-team/pve/games', {
      ...body,
      enemyRosterId: locked?.rosters[0]?.ut_pve_roster_id,
      circuit: { id: circuit?.id, stageId: locked?.id },
    }),
  ).toMatchObject({ success: false, error: expect.stringContaining('locked') });
});

test('a roster has the same bonuses on its page and in a match', async () => {
  const path = 'ultimate-team/rosters?categoryId=1';
  const { rosters } = (await demo.get<{ rosters: UltimateTeamRoster[] }>(path)).data;
  const veterans = rosters.find(({ level }) => level === 5);
  // No circuit is given, so this is a match outside the stages.
  const body = { categoryId: 1, enemyRosterId: opponents(world)[0]?.id, bannedMapIds: [1, 2] };
  const { data } = await demo.post<{ game: GameBreakdown }>('ultimate-team/pve/games', {
    ...body,
    rosterId: veterans?.id,
  });
  const { mapId, user1 } = data.game;
  // The page and the match use different names for some values: `position` is `roleChemistry` in
  // the match, and the `weight` of a map is its `mapBonus`. The map isn't known until the match
  // has been played, so its bonus is looked up afterwards.
  expect(user1.roster).toMatchObject({
    cardLevelBonus: veterans?.stats.cardLevel,
    roleChemistry: veterans?.stats.position,
    countryChemistry: veterans?.stats.countryChemistry,
    teamChemistry: veterans?.stats.teamChemistry,
    mapBonus: veterans?.stats.maps.find((map) => map.mapId === mapId)?.weight,
  });
});

test('the development page can choose who wins the next match', async () => {
  const play = async () => {
    const enemyRosterId = opponents(world)[0]?.id;
    const body = { categoryId: 1, rosterId: rosterOf(idOf(DEMO)), enemyRosterId, bannedMapIds: [1, 2] };
    return (await demo.post<{ game: GameBreakdown }>('ultimate-team/pve/games', body)).data.game;
  };
  // Asks for each result in turn, because a single one might also come about by chance. The choice
  // applies to the next match, so it's made again before each.
  for (const winner of ['second side', 'first side']) {
    await service.fetch(
      new Request('http://localhost:4000/dev/next-winner', {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ winner }),
      }),
    );
    const { user1, user2 } = await play();
    expect([user1.winner, user2.winner]).toEqual([winner === 'first side', winner === 'second side']);
  }
});

test('a replay has the same winner and the same cards as its match', async () => {
  const { games } = (
    await demo.get<{ games: GameBreakdown[] }>(`ultimate-team/pve/games?rosterId=${rosterOf(idOf(DEMO))}`)
  ).data;
  for (const { replay, user1, user2 } of games.slice(0, 2)) {
    const page = await (await service.fetch(new Request(replay))).text();
    // The replay is a page with its data in a script element. The `s` flag lets the pattern run
    // across line breaks, and `.*?` stops at the first closing tag.
    const { players, rounds }: Replay = JSON.parse(
      page.match(/<script type="application\/json" id="match">(.*?)<\/script>/s)?.[1] ?? '',
    );
    const cards = [user1, user2].flatMap(({ roster }) => roster.cards).map(({ card }) => card.id);
    // Compared as sets, since the order of the players doesn't matter.
    expect(new Set(players.map(({ id }) => id))).toEqual(new Set(cards));
    expect(rounds.at(-1)?.winner).toBe(user1.winner ? user1.side : user2.side);
    // Plays the last round again from its shots. Players start with 100 health, and a shot names
    // its target by position in `players`: hits of 60 and 40 on one player leave 0, so that player
    // is out. Those still standing must all be on the winning side, and there must be at least
    // one.
    const health = players.map(() => 100);
    for (const [, , to, damage] of rounds.at(-1)?.shots ?? []) health[to] = (health[to] ?? 0) - damage;
    const standing = players.filter((_, index) => (health[index] ?? 0) > 0);
    expect(new Set(standing.map(({ side }) => side))).toEqual(new Set([rounds.at(-1)?.winner]));
  }
});

test('a completed stage pays its reward only once', async () => {
  const { circuits } = (await demo.get<{ circuits: Circuit[] }>('ultimate-team/circuits?categoryId=1')).data;
  // Needs a stage that is completed but not yet claimed, which the seed data has to provide.
  const stage = circuits[0]?.stages.find(({ completed, isClaimed }) => completed && !isClaimed);
  const claim = () => demo.post(`ultimate-team/circuits/${circuits[0]?.id}/stages/${stage?.id}/claim`);
  // Read before both claims, so a second payment would show in the last line. The stage's `coins`
  // are paid as `deruduvi`.
  const before = world.funds.of(idOf(DEMO)).deruduvi;
  expect(await claim()).toMatchObject({ success: true });
  expect(await claim()).toMatchObject({ success: false });
  expect(world.funds.of(idOf(DEMO)).deruduvi).toBe(before + (stage?.rewards.coins ?? 0));
});

describe('challenges', () => {
  const list = async (client: TestClient, query: string) =>
    (await client.get<{ challenges: Challenge[] }>(`ultimate-team/pvp/challenges?categoryId=1&${query}`)).data
      .challenges;
  // The lists differ only in their filters. `incoming` and `outgoing` are open challenges from the
  // two ends, `active` has played ones whose result hasn't been seen, and `history` leaves out
  // `sent`, so it covers both directions.
  const LISTS = {
    active: 'challengeType=private&status=accepted&sent=true&seen=false&includeExpired=false&page=1',
    incoming: 'challengeType=private&status=open&sent=false&includeExpired=false&page=1',
    outgoing: 'challengeType=private&status=open&sent=true&includeExpired=false&page=1',
    history: 'challengeType=private&status=accepted&seen=true&includeExpired=false&page=1',
    battles: 'challengeType=public&status=open&sent=true',
  };

  test.each(Object.entries(LISTS))('the demo user has challenges in the list "%s"', async (_, query) => {
    expect((await list(demo, query)).length).toBeGreaterThan(0);
  });

  test('accepting a challenge plays the match, and its maker can mark the result as seen', async () => {
    const { data } = await demo.post<Challenge>('ultimate-team/pvp/challenges', {
      categoryId: 1,
      userId: idOf(RIVAL),
      rosterId: rosterOf(idOf(DEMO)),
      message: 'Again?',
      enemyRosterId: rosterOf(idOf(RIVAL)),
      bannedMapIds: [1, 2],
    });
    const path = `ultimate-team/pvp/challenges/${data.id}`;
    // The newest challenge comes first, so the one just made is at the top of the other user's
    // list.
    expect((await list(rival, LISTS.incoming))[0]?.id).toBe(data.id);
    // Two refusals before the real acceptance: the maker can't accept their own challenge, and map
    // 2 is already banned by the maker.
    expect(await demo.post(`${path}/accept`, { bannedMapIds: [3, 4] })).toMatchObject({ success: false });
    expect(await rival.post(`${path}/accept`, { bannedMapIds: [2, 3] })).toMatchObject({ success: false });
    const accepted = await rival.post<{ game: GameBreakdown }>(`${path}/accept`, { bannedMapIds: [3, 4] });
    expect([1, 2, 3, 4]).not.toContain(accepted.data.game.mapId);
    // The match alone doesn't put the challenge into the history. It stays in `active` until its
    // maker marks it as seen.
    expect((await list(demo, LISTS.active))[0]).toMatchObject({ gameId: accepted.data.game.id });
    await demo.post(`${path}/seen`);
    expect((await list(demo, LISTS.history))[0]?.id).toBe(data.id);
    // The demo user gets no random results on 'pvp' boards, so this row comes from counted
    // matches.
    expect(await own('1/pvp', idOf(DEMO))).toHaveLength(1);
  });

  test('the history has two pages of sent and received challenges, which can’t be deleted', async () => {
    const first = await list(demo, LISTS.history);
    const second = await list(demo, LISTS.history.replace('page=1', 'page=2'));
    expect(first).toHaveLength(20);
    expect(second.length).toBeGreaterThan(0);
    const makers = new Set(first.map(({ user1 }) => user1.id));
    // The first page has to mix both directions, so each of the two users must appear as a maker.
    expect(makers).toEqual(new Set([idOf(DEMO), idOf(RIVAL)]));
    // A challenge from the history has been played, so even its maker can't delete it.
    const own = first.find(({ user1 }) => user1.id === idOf(DEMO));
    expect(await demo.post(`ultimate-team/pvp/challenges/${own?.id}/delete`)).toMatchObject({
      success: false,
    });
  });

  test('in a lively world, the second user accepts and sends challenges and looks at the results', async () => {
    let now = Date.now();
    const lively = createService({ isRivalActive: true, now: () => now });
    const user = await signIn(lively);
    // This service has a world of its own, so ids are looked up there and not with the shared
    // `idOf` and `rosterOf`.
    const userId = lively.world.users.byEmail(DEMO.email)?.id ?? 0;
    const rivalId = lively.world.users.byEmail(RIVAL.email)?.id ?? 0;
    const rosterIn = (owner: number) =>
      [...rosterBook(lively.world).values()].find((roster) => roster.userId === owner)?.id ?? 0;
    // Moving `now` isn't enough: actions planned for a later time take place when `runDue` is
    // called.
    const pass = (minutes: number) => {
      now += minutes * 60_000;
      lively.world.clock.runDue();
    };
    const body = { categoryId: 1, rosterId: rosterIn(userId), bannedMapIds: [1, 2], message: '' };
    const before = await list(user, LISTS.active);
    await user.post('ultimate-team/pvp/challenges', {
      ...body,
      userId: rivalId,
      enemyRosterId: rosterIn(rivalId),
    });
    await user.post('ultimate-team/pvp/public-challenges', body);
    // Read after the new open battle was added, so this count includes it.
    const battles = await list(user, LISTS.battles);
    pass(1);
    // The accepted challenge moves to `active`, and one open battle has been joined. The joined
    // battle is public, so it leaves `battles` without adding to the private challenges in
    // `active`.
    expect(await list(user, LISTS.active)).toHaveLength(before.length + 1);
    expect(await list(user, LISTS.battles)).toHaveLength(battles.length - 1);

    pass(6);
    const [challenge] = await list(user, LISTS.incoming);
    expect(challenge?.message).toBe('Ready when you are.');
    await user.post(`ultimate-team/pvp/challenges/${challenge?.id}/accept`, { bannedMapIds: [7, 8] });
    // Here the second user is the maker, so the challenge reaches the history once that user has
    // looked at the result.
    pass(1);
    expect((await list(user, LISTS.history))[0]?.id).toBe(challenge?.id);
  });

  test('the second user can’t answer a challenge that has expired', async () => {
    let now = Date.now();
    const other = createService({ seed: 'test', now: () => now });
    // Sets the clock to the exact moment when the newest challenge expires. `isPending` wants an
    // expiry later than now, so this is the earliest time at which it no longer counts.
    now = challengeBook(other.world).all()[0]?.expires ?? 0;
    const response = await other.fetch(
      new Request('http://localhost:4000/dev/rival-answers-challenge', {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ user: 'collector', answer: 'accept' }),
      }),
    );
    expect(await response.json()).toMatchObject({ error: 'This user has no open challenge.' });
  });

  test('the second user challenges a roster that can play', async () => {
    const other = createService({ seed: 'test' });
    const rosterNamed = (name: string) =>
      [...rosterBook(other.world).values()].find((roster) => roster.name === name);
    // Now both rosters are over the salary cap.
    Object.assign(rosterNamed('First Five') ?? {}, { slots: rosterNamed('Big Names')?.slots });
    await other.fetch(
      new Request('http://localhost:4000/dev/rival-challenges', {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ user: 'collector' }),
      }),
    );
    // The newest battle is the one just sent, and `other` is the challenged side. Two of the
    // rosters can't play at this point, so the choice has to fall on this one.
    expect(challengeBook(other.world).all()[0]?.other?.roster.name).toBe('Veterans');
  });

  test('a challenge can’t be accepted while one of its rosters can’t play', async () => {
    const { data } = await demo.post<Challenge>('ultimate-team/pvp/challenges', {
      categoryId: 1,
      userId: idOf(RIVAL),
      rosterId: rosterOf(idOf(DEMO)),
      enemyRosterId: rosterOf(idOf(RIVAL)),
      bannedMapIds: [1, 2],
    });
    const rosters = rosterBook(world);
    const roster = rosters.get(data.user1Roster.id);
    if (!roster) throw new Error('No roster');
    const before = await own('1/pvp', idOf(RIVAL));
    const accept = () =>
      rival.post(`ultimate-team/pvp/challenges/${data.id}/accept`, { bannedMapIds: [3, 4] });
    // The message names the demo user, who made the challenge, although the other user is the one
    // accepting.
    const refusal = { success: false, error: 'collector’s roster can no longer play.' };

    const { slots } = roster;
    // Changes the roster in place, so the waiting challenge sees the change too.
    roster.slots = [];
    expect(await accept()).toMatchObject(refusal);
    roster.slots = slots;
    // The slots are complete again, so this time the refusal comes only from the roster missing in
    // the book.
    rosters.delete(roster.id);
    expect(await accept()).toMatchObject(refusal);
    // Refused attempts must not count as a match for anyone on the board.
    expect(await own('1/pvp', idOf(RIVAL))).toEqual(before);
    // A map puts a key that was deleted and set again at its end, so if the user has other
    // rosters, `rosterOf` gives a different one from here on.
    rosters.set(roster.id, roster);
    expect(await accept()).toMatchObject({ success: true });
  });

  test('only one user can join an open battle', async () => {
    type Battles = { challenges: Challenge[] };
    const query = 'ultimate-team/pvp/public-challenges?categoryId=1&minRosterRating=0&maxRosterRating=100';
    // Other categories have no game.
    expect((await demo.get<Battles>(query.replace('Id=1', 'Id=2'))).data.challenges).toEqual([]);
    const [battle] = (await demo.get<Battles>(query)).data.challenges;
    // Picks two maps the maker hasn't banned, since a shared ban would be refused in its own
    // right. With [1, 2] banned, this gives [3, 4].
    const bans = [1, 2, 3, 4, 5, 6].filter((id) => !battle?.user1BannedMapIds.includes(id)).slice(0, 2);
    const join = (client = demo) =>
      client.post(`ultimate-team/pvp/challenges/${battle?.id}/accept`, {
        rosterId: rosterOf(idOf(DEMO)),
        bannedMapIds: bans,
      });
    expect(await join()).toMatchObject({ success: true });
    // The user who joined is told that the match has been played, while a different user learns
    // that someone else was faster.
    expect(await join()).toMatchObject({
      success: false,
      error: expect.stringContaining('already been played'),
    });
    // The body still names the demo user's roster, so the answer has to be about the taken battle
    // and not about the roster.
    expect(await join(rival)).toMatchObject({ success: false, error: 'Someone beat you to it.' });
    expect((await demo.get<Battles>(query)).data.challenges.map(({ id }) => id)).not.toContain(battle?.id);
  });
});

test('new rosters have no past matches', async () => {
  // Uses a service of its own, because it deletes rosters that other tests rely on.
  const client = await signIn(createService({ seed: 'test' }));
  const path = 'ultimate-team/rosters';
  const { rosters } = (await client.get<{ rosters: { id: number }[] }>(path)).data;
  for (const { id } of rosters) await client.delete(`${path}/${id}`);
  // With the old rosters gone, new ones must start empty and not take over matches of the deleted
  // ones, for example through a reused id.
  for (const name of ['One', 'Two']) {
    const { roster } = (await client.post<{ roster: { id: number } }>(path, { name })).data;
    for (const kind of ['pve', 'pvp']) {
      const { data } = await client.get(`ultimate-team/${kind}/games?rosterId=${roster.id}`);
      expect(data).toEqual({ games: [] });
    }
  }
});
