import { imageUrl, imageUrlFromList } from '@/components/ui/images';
import { sendEvent } from '@/core/analytics/sendEvent';
import type { Circuit, PveRoster, Team } from '@/data/records';
import type { Thunk } from '@/network/types';
import type { BanPick, StageData } from '@/routes/game';
import { newPveBattleModal, openBattleMatchup } from '@/routes/matches';
import { startPVEBattle } from '../SelectMapBans/startPVEBattle';
import { opponentsOf, progressOf, seriesOf } from './stages';

interface CircuitMatch {
  circuit: Circuit;
  stageId: number;
  roster: PveRoster;
  team: Team;
}

/** The stage's data for the match's screens and for analytics. `circuit` must include the match's result. */
function stageDataOf({ circuit, stageId, roster, team }: CircuitMatch): StageData | undefined {
  const stage = circuit.stages.find(({ id }) => id === stageId);
  const opponent =
    stage && opponentsOf(stage).find(({ stageRoster }) => stageRoster.ut_pve_roster_id === roster.id);
  if (!stage || !opponent) return undefined;
  const { progress } = opponent;
  const { games = 0, wins } = opponent.stageRoster;
  const { beaten, total } = progressOf(stage);
  return {
    circuitId: circuit.id,
    stageId,
    icon: imageUrlFromList(stage.images, { name: 'badge' }) ?? imageUrl(),
    name: stage.name,
    progress: `${beaten}/${total}`,
    teamLogo: imageUrlFromList(team.images, { name: 'team_logo' }) ?? undefined,
    teamName: team.shortName,
    wins: progress?.match_wins,
    bestOf: games && seriesOf(opponent, false).needed,
    games,
    legacyWins: stage.completed ? wins : (progress?.wins ?? 0),
    legacyWinsTotal: wins,
  };
}

/** Lets the user choose a roster and ban maps, then plays a match against a stage's opponent. */
export const playCircuitMatch =
  (match: CircuitMatch): Thunk =>
  (dispatch) => {
    const { circuit, stageId, roster } = match;
    const start = ({ componentId, rosterId, userBannedMapIds }: BanPick) =>
      dispatch(
        startPVEBattle({
          componentId,
          rosterId,
          enemyRosterId: roster.id,
          bannedMapIds: userBannedMapIds,
          circuit: { id: circuit.id, stageId },
          onSuccess: (breakdown, reloaded) => {
            // If the circuit couldn't be refetched, show the match without the progress in the stage.
            const stageData = reloaded && stageDataOf({ ...match, circuit: reloaded });
            if (stageData) sendEvent('Start PVE Circuit Match', { ...stageData });
            openBattleMatchup(componentId, { breakdown, stageData, nextComponentId: componentId });
          },
        }),
      );
    newPveBattleModal(roster, start, circuit);
  };
