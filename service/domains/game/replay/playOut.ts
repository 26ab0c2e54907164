import { createRandom, type Random } from '../../../world/random';
import { type Arena, createArena } from './arena';
import { playRound, type Round, type Side } from './playRound';

const WINS_NEEDED = 3;

/** The winner of the match wins the last round. */
function planRounds(random: Random, winner: Side): Side[] {
  const loser = winner === 'ct' ? 't' : 'ct';
  const lost = random.pick([0, 1, 1, 2, 2]);
  const before: Side[] = [...Array(WINS_NEEDED - 1).fill(winner), ...Array(lost).fill(loser)];
  return [...random.some(before, before.length), winner];
}

/** Simulates a round until `winner` wins it, with better aim for that side on each try. */
function playFor(arena: Arena, random: Random, winner: Side): Round {
  for (let skill = 1.1; ; skill += 0.1) {
    const round = playRound(arena, random, { ct: 1, t: 1, [winner]: skill });
    if (round?.winner === winner) return round;
  }
}

/** Makes up the rounds of a match whose winner is known. The same match always gets the same rounds. */
export function playOut(matchId: number | string, mapId: number, winner: Side) {
  const random = createRandom(`replay ${matchId}`);
  const arena = createArena(mapId);
  return {
    buildings: arena.buildings,
    rounds: planRounds(random, winner).map((side) => playFor(arena, random, side)),
  };
}
