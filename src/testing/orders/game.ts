import { circuitPlans } from '@service/domains/circuits/book';
import { challengeBook } from '@service/domains/game/challenges';
import { matchesOf } from '@service/domains/game/matches';
import { playPastMatches } from '@service/domains/game/pastMatches';
import { quests } from '@service/domains/quests/book';
import { rosterBook } from '@service/domains/rosters/book';
import { MAPS } from '@service/domains/rosters/maps';
import { spins } from '@service/domains/spinner/book';
import { wheels } from '@service/domains/spinner/wheels';
import { RIVAL } from '@service/world/seedUsers';
import type { Achievement } from '@/data/records';
import type { AppAction } from '@/network/types';
import { claimAchievement } from '@/screens/Achievements/Claim/claimAchievement';
import { createOpenBattle } from '@/screens/Game/ConfirmOpenBattle/createOpenBattle';
import { sendPVPChallenge } from '@/screens/Game/ConfirmSendChallenge/sendPVPChallenge';
import { acceptChallenge } from '@/screens/Game/challenges/acceptChallenge';
import { declineChallenge, withdrawChallenge } from '@/screens/Game/challenges/actions';
import { claimGameAchievement } from '@/screens/Game/GameAchievements/slice';
import { startPVEBattle } from '@/screens/Game/SelectMapBans/startPVEBattle';
import { claimStageRewards } from '@/screens/Game/SelectPVECircuitStage/slice';
import { homeSlice } from '@/screens/Home/Home/slice';
import { buySpin, spin } from '@/screens/Home/SpinnerModal/orders';
import { createRoster } from '@/screens/Rosters/ConfirmCreateRoster/createRoster';
import { deleteRoster } from '@/screens/Rosters/ConfirmDeleteRoster/deleteRoster';
import { addCardToRoster } from '@/screens/Rosters/SelectRosterCard/addCardToRoster';
import { updateRoster } from '@/screens/Rosters/UpdateRosterDialog/updateRoster';
import type { Prepare, Scenarios, Started } from './scenario';

const noop = () => undefined;

const rostersOf = ({ connection: { world } }: Started, owner: number) =>
  [...rosterBook(world).values()].filter(({ userId }) => userId === owner);

/** A quest whose reward is nuvcoins: the balance shows how often it was claimed. */
const reward =
  (isOfGame: boolean, claim: (quest: Achievement) => AppAction): Prepare =>
  ({ connection: { world }, user }) => {
    const { achievements, daily, weekly } = quests(world).shownOf(user.id, 1, isOfGame);
    const quest = [...achievements, ...daily, ...weekly].find(
      ({ progress }) => progress.claimAvailable && progress.rewards.coins,
    );
    if (!quest) throw new Error('Nothing to collect');
    const coins = () => world.funds.of(user.id).deruduvi;
    const before = coins();
    return {
      path: `achievements/${quest.id}/claim`,
      press: () => claim(quest),
      count: () => (coins() - before) / quest.progress.rewards.coins,
      done: 'Achievement completed',
    };
  };

const answer =
  (isOwn: boolean, isOpenBattle: boolean, end: typeof declineChallenge): Prepare =>
  ({ connection: { world }, user }) => {
    const book = challengeBook(world);
    const challenge = book
      .all()
      .find(
        (one) =>
          (one.maker.user.id === user.id) === isOwn &&
          one.isOpenBattle === isOpenBattle &&
          one.gameId === undefined,
      );
    if (!challenge) throw new Error('No challenge');
    return {
      path: `ultimate-team/pvp/challenges/${challenge.id}/${isOwn ? 'delete' : 'decline'}`,
      press: (tell) => end({ challenge: book.shown(challenge), onDone: () => () => tell('It has ended') }),
      count: () => Number(!book.all().includes(challenge)),
      done: 'It has ended',
    };
  };

/** Uses up the free spin, and puts the wheel into the Redux store. */
function readWheel({ connection: { world }, store, user }: Started) {
  spins(world).turn(user.id, 1);
  const { history } = spins(world).of(user.id, 1);
  const details = wheels(world)(1);
  store.dispatch(homeSlice.actions.SET_SPINNER_DETAILS(details));
  return { details, history };
}

export const gameOrders = {
  'claim quest': reward(false, claimAchievement),
  'claim quest: in the game section': reward(true, claimGameAchievement),

  'claim stage reward': ({ connection: { world }, user }) => {
    const [circuit] = circuitPlans(world);
    const stageId = circuit?.stages[0]?.id ?? 0;
    const packs = () => world.items.packs.of(user.id).length;
    const before = packs();
    return {
      path: `ultimate-team/circuits/${circuit?.id}/stages/${stageId}/claim`,
      press: () => claimStageRewards({ circuitId: circuit?.id ?? 0, stageId }),
      count: () => packs() - before,
      done: 'Rewards claimed!',
    };
  },

  'spin wheel': (started) => {
    const { world } = started.connection;
    const { details, history } = readWheel(started);
    spins(world).buy(started.user.id, 1, 1);
    const before = history.length;
    return {
      path: 'spinner/spin',
      press: () => spin(details, () => false, noop),
      count: () => history.length - before,
      done: "YOU'VE WON",
    };
  },

  'buy spins': (started) => {
    const { connection, user } = started;
    const { details } = readWheel(started);
    const coins = () => connection.world.funds.of(user.id).deruduvi;
    const before = coins();
    return {
      path: 'spinner/buy-spin',
      press: () => buySpin(1, () => false),
      count: () => (before - coins()) / details.cost,
      done: 'Your spin is ready',
    };
  },

  'play match': (started) => {
    const { connection, user } = started;
    const { world } = connection;
    const enemyRosterId = circuitPlans(world)[0]?.stages[0]?.rosters[0]?.ut_pve_roster_id ?? 0;
    const rosterId = rostersOf(started, user.id)[0]?.id ?? 0;
    playPastMatches(world);
    const played = () => matchesOf(world, 'pve', rosterId).length;
    const before = played();
    return {
      path: 'POST ultimate-team/pve/games',
      press: () =>
        startPVEBattle({
          componentId: 'left',
          rosterId,
          enemyRosterId,
          bannedMapIds: [1, 2],
          onSuccess: noop,
        }),
      count: () => played() - before,
      done: 'Your match has been played',
    };
  },

  'accept challenge': ({ connection: { world }, user }) => {
    const book = challengeBook(world);
    const battle = book.all().find(({ other, gameId }) => other?.user.id === user.id && !gameId);
    if (!battle?.other) throw new Error('No challenge');
    const { roster } = battle.other;
    return {
      path: `ultimate-team/pvp/challenges/${battle.id}/accept`,
      press: () =>
        acceptChallenge({
          componentId: 'left',
          challenge: book.shown(battle),
          rosterId: roster.id,
          bannedMapIds: MAPS.map(({ id }) => id)
            .filter((id) => !battle.maker.bannedMapIds.includes(id))
            .slice(0, 2),
          onSuccess: noop,
          onGone: noop,
        }),
      count: () => Number(battle.gameId !== undefined),
      done: 'Your match has been played',
    };
  },

  'send challenge': (started) => {
    const { connection, user } = started;
    const rival = connection.world.users.named(RIVAL.username);
    const [rosterId = 0, enemyRosterId = 0] = [user.id, rival.id].map((id) => rostersOf(started, id)[0]?.id);
    const payload = { userId: rival.id, rosterId, enemyRosterId, bannedMapIds: [1, 2] };
    const sent = () => challengeBook(connection.world).all().length;
    const before = sent();
    return {
      path: 'POST ultimate-team/pvp/challenges',
      press: () => sendPVPChallenge(payload, { ...rival, avatar: '' }, noop),
      count: () => sent() - before,
      done: 'Challenge sent!',
    };
  },

  'offer open battle': (started) => {
    const { connection, user } = started;
    const rosterId = rostersOf(started, user.id)[1]?.id ?? 0;
    const offered = () => challengeBook(connection.world).all().length;
    const before = offered();
    return {
      path: 'ultimate-team/pvp/public-challenges',
      press: () => createOpenBattle({ rosterId, bannedMapIds: [1, 2], message: '', onSuccess: noop }),
      count: () => offered() - before,
      done: 'Create open PVP battle success',
    };
  },

  'decline challenge': answer(false, false, declineChallenge),
  'withdraw challenge': answer(true, false, withdrawChallenge),
  'withdraw challenge: an open battle': answer(true, true, withdrawChallenge),

  'create roster': (started) => {
    const count = () => rostersOf(started, started.user.id).filter(({ name }) => name === 'Fresh').length;
    return {
      path: 'ultimate-team/rosters',
      press: (tell) =>
        createRoster({
          name: 'Fresh',
          categoryId: 1,
          close: () => true,
          onSuccess: () => tell('It has opened'),
        }),
      count,
      done: 'It has opened',
    };
  },

  'rename roster': (started) => {
    const [roster] = rostersOf(started, started.user.id);
    if (!roster) throw new Error('No roster');
    return {
      path: `ultimate-team/rosters/${roster.id}`,
      press: () => updateRoster({ rosterId: roster.id, name: 'Fresh', isOpen: () => false, onSuccess: noop }),
      count: () => Number(roster.name === 'Fresh'),
      done: 'Roster renamed',
    };
  },

  'delete roster': (started) => {
    const [roster] = rostersOf(started, started.user.id);
    const rosterId = roster?.id ?? 0;
    return {
      path: `ultimate-team/rosters/${rosterId}`,
      press: () => deleteRoster({ rosterId, onEnd: noop }),
      count: () => Number(!rosterBook(started.connection.world).has(rosterId)),
      done: 'Roster deleted',
    };
  },

  'add card to roster': (started) => {
    const { items } = started.connection.world;
    const roster = rostersOf(started, started.user.id).find(({ slots }) => slots.length === 3);
    const card = items.cards.of(started.user.id).find(({ status }) => status === 'available');
    if (!roster || !card) throw new Error('Nothing to fill');
    return {
      path: `ultimate-team/rosters/${roster.id}/cards`,
      press: () =>
        addCardToRoster({ card: items.shown(card), roleId: 3, rosterId: roster.id, onSuccess: noop }),
      count: () => roster.slots.filter((slot) => slot.card === card).length,
      done: 'Card added to roster',
    };
  },
} satisfies Partial<Scenarios>;
