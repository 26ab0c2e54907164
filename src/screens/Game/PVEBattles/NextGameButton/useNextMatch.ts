import { useNow } from '@/components/ui/useNow';
import { useCategoryId } from '@/core/store';
import { usePveCircuit, usePveCircuits, usePveRosters, useTeam } from '@/data/queryHooks';
import { nextOpponentOf, nextStageOf } from '../../circuits/stages';
import { nextCircuit } from '../circuitGroups';

/** Finds the next circuit match: the first incomplete stage's weakest opponent that isn't beaten yet. */
export function useNextMatch() {
  const categoryId = useCategoryId();
  const circuits = usePveCircuits(categoryId);
  const { data: all = [] } = circuits;
  const circuit = usePveCircuit(nextCircuit(all, useNow(all.map(({ start }) => start)))?.id);
  const stage = circuit.data && nextStageOf(circuit.data);
  const ids = stage?.rosters.map(({ ut_pve_roster_id }) => ut_pve_roster_id) ?? [];
  const rosters = usePveRosters({ categoryId, ids });
  const roster = stage && nextOpponentOf(stage, rosters.data ?? [])?.roster;
  const team = useTeam({ categoryId, teamId: roster?.teamId });

  const queries = [circuits, circuit, rosters, team];
  const failed = queries.filter(({ error, data }) => error && !data);
  return {
    match:
      circuit.data && stage && roster && team.data
        ? { circuit: circuit.data, stage, roster, team: team.data }
        : undefined,
    // While the next stage's rosters load, `rosters` still has those of the previous stage.
    isLoading:
      queries.some(({ isLoading }) => isLoading) ||
      (stage !== undefined && !roster && rosters.isPlaceholderData),
    failure: failed[0]?.error,
    retry: () => {
      for (const { refetch } of failed) refetch();
    },
  };
}

export type NextMatch = NonNullable<ReturnType<typeof useNextMatch>['match']>;
