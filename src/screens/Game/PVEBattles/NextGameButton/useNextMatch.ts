import { useNow } from '@/components/ui/useNow';
import { useCategoryId } from '@/core/store';
import { usePveCircuit, usePveCircuits, usePveRosters, useTeam } from '@/data/queryHooks';
import { nextOpponentOf, nextStageOf } from '../../circuits/stages';
import { nextCircuit } from '../circuitGroups';

/** The circuit match to play next: the weakest opponent of the first stage that isn't done. */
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

  const reads = [circuits, circuit, rosters, team];
  const failed = reads.filter(({ error, data }) => error && !data);
  return {
    match:
      circuit.data && stage && roster && team.data
        ? { circuit: circuit.data, stage, roster, team: team.data }
        : undefined,
    // While those of another stage are read, the old ones stay.
    isLoading:
      reads.some(({ isLoading }) => isLoading) ||
      (stage !== undefined && !roster && rosters.isPlaceholderData),
    /** Why there is none, if that is why. */
    failure: failed[0]?.error,
    retry: () => {
      for (const { refetch } of failed) refetch();
    },
  };
}

export type NextMatch = NonNullable<ReturnType<typeof useNextMatch>['match']>;
