/*
 * Decides whether a user may play a stage, records how the match went and pays out the reward. The
 * value returned by `stageToPlay` is what `recordResult` takes, so the checks belong before the
 * match and the recording after it. Completion is derived from the stored results each time, and a
 * user's rank follows from the season's completed stages. A refusal must end the call, since the
 * code after it relies on the condition.
 */
import type { StageRoster } from '@service/records';
import { notFound, refuse } from '../../core/Refusal';
import type { Account } from '../../world/users';
import type { World } from '../../world/World';
import { type Roster, strengthOf } from '../rosters/book';
import { circuitPlans, progressOf, shownCircuit } from './book';

/** A user's rank, by the number of completed stages in the season's circuit. */
const RANKS = ['Unranked', 'Bronze', 'Silver', 'Gold', 'Platinum', 'Champion'];

/**
 * The number of stages is the index, so 1 gives Bronze and 5 gives Champion. Higher numbers keep
 * the name Champion.
 */
export const rankOf = (stages: number) => ({
  badge: `/art/rank/${stages}.png`,
  stage: RANKS[stages] ?? 'Champion',
});

interface StageToPlay {
  circuitId: number;
  stageId: number;
  opponent: StageRoster;
}

const planOf = (world: World, circuitId: number) =>
  circuitPlans(world).find(({ id }) => id === circuitId) ?? notFound('This circuit doesn’t exist.');

/** Returns the stage if the user can play this opponent with this roster now. Refuses otherwise. */
export function stageToPlay(
  world: World,
  userId: number,
  circuitId: number,
  stageId: number,
  opponentId: number,
  roster: Roster,
): StageToPlay {
  const plan = planOf(world, circuitId);
  // Circuits can still be played after they have ended.
  if (world.clock.now() < Date.parse(plan.start)) refuse('This circuit hasn’t started yet.');

  // The prestige versions of one circuit share a parent. For a circuit without a parent, this
  // collects the other parentless ones, and the check of `parentCircuitId` below makes that
  // harmless.
  const ofGroup = circuitPlans(world).filter(
    ({ parentCircuitId }) => parentCircuitId === plan.parentCircuitId,
  );
  // Order 2 finds the version with order 1. Order 1 finds no version with order 0 and falls back
  // to the parent circuit itself.
  const before =
    ofGroup.find(({ prestigeOrder }) => prestigeOrder === (plan.prestigeOrder ?? 0) - 1) ??
    circuitPlans(world).find(({ id }) => id === plan.parentCircuitId);
  if (plan.parentCircuitId !== undefined && before) {
    // All stages of the earlier circuit must be completed, but their rewards needn't be collected.
    const { stagesCompleted, totalStages } = shownCircuit(world, before, userId);
    if (stagesCompleted < totalStages) refuse(`Complete ${before.name} first.`);
  }

  const { stages } = shownCircuit(world, plan, userId);
  // An unknown stage gives -1, which leads to no opponent and a refusal before `index` is used in
  // the slice below.
  const index = stages.findIndex(({ id }) => id === stageId);
  const opponent = stages[index]?.rosters.find((one) => one.ut_pve_roster_id === opponentId);
  if (!opponent) return notFound('This opponent isn’t part of this stage.');
  if (stages.slice(0, index).some(({ completed }) => !completed)) refuse('This stage is still locked.');

  const { rosterLevel = 0, cardLevel } = plan.rules ?? {};
  const { level } = strengthOf(world, roster.slots);
  // The level must match exactly, so a stronger roster is refused too. Level 0 stands for no
  // condition.
  if (rosterLevel > 0 && level !== rosterLevel) refuse(`This circuit is for level ${rosterLevel} rosters.`);
  // A card without a level counts as level 1, and both limits are inclusive.
  const isFit = roster.slots.every(({ card: { level: own = 1 } }) =>
    cardLevel ? own >= cardLevel.min && own <= cardLevel.max : true,
  );
  if (!isFit) refuse(`This circuit is for cards of level ${cardLevel?.min} to ${cardLevel?.max}.`);
  return { circuitId, stageId, opponent };
}

export function recordResult(
  world: World,
  user: Account,
  { circuitId, stageId, opponent }: StageToPlay,
  opponentId: number,
  isWon: boolean,
) {
  const { results } = progressOf(world, user.id);
  const ofStage = results.get(stageId) ?? [];
  const before = ofStage.find((one) => one.ut_pve_roster_id === opponentId);
  // The order matters: earlier results replace the zeros, so a first match starts from nothing and
  // later ones add up. The spread makes a copy, which leaves `before` unchanged.
  const next = { match_wins: 0, match_losses: 0, wins: 0, ...before, ut_pve_roster_id: opponentId };
  if (isWon) next.wins += 1;
  // Once a series is won, its score stays fixed, so later losses can't undo the stage. With two
  // wins needed out of three games, the second loss exceeds 3 - 2 = 1 and resets the score to 0-0.
  if (opponent.games > 0 && next.match_wins < opponent.best_of) {
    if (isWon) next.match_wins += 1;
    else next.match_losses += 1;
    // A series that can no longer be won starts over.
    if (next.match_losses > opponent.games - opponent.best_of) next.match_wins = next.match_losses = 0;
  }
  // Must happen before the rank is worked out below, which reads the stored results.
  results.set(stageId, [...ofStage.filter((one) => one !== before), next]);

  const plan = planOf(world, circuitId);
  // Special circuits and prestige versions don't affect the rank.
  if (!plan.isCore || plan.parentCircuitId !== undefined) return;
  const circuit = rankOf(shownCircuit(world, plan, user.id).stagesCompleted);
  // Repeated wins without a new rank cause no alert.
  if (circuit.stage === user.circuit.stage) return;
  user.circuit = circuit;
  world.alerts.add(user.id, 'ut-new-core-badge', { circuit });
}

export function claimStage(world: World, userId: number, circuitId: number, stageId: number) {
  const plan = planOf(world, circuitId);
  const stage =
    shownCircuit(world, plan, userId).stages.find(({ id }) => id === stageId) ??
    notFound('This stage doesn’t exist.');
  if (!stage.completed) refuse('You haven’t completed this stage yet.');
  if (stage.isClaimed) refuse('You’ve already collected this reward.');
  // Marks the stage before paying, so that another claim meets the refusal above.
  progressOf(world, userId).claimed.add(stageId);
  const { coins, silvercoins, craftingcoins, pack_templates } = stage.rewards;
  world.funds.change(userId, { deruduvi: coins, silvercoins, craftingcoins }, 'Stage reward', stage.name);
  for (const { id, quantity } of pack_templates) {
    for (let count = 0; count < quantity; count++) world.items.addPack(id, userId);
  }
}
