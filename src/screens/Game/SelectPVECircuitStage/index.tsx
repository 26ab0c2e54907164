import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { fadeIn } from '@/components/ui/entrances';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useAppDispatch, useCategoryId } from '@/core/store';
import { useAllTeams, usePveCircuit, usePveRosters } from '@/data/queryHooks';
import type { CircuitStage } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { PageHeader } from '../circuits/PageHeader';
import { playCircuitMatch } from '../circuits/playCircuitMatch';
import { opponentsOf } from '../circuits/stages';
import { StageBox } from './StageBox';
import { GAP, StageTeamItem } from './StageTeamItem';

type Props = ShownScreenProps<'nuvra.screens.game.SelectPVECircuitStage'>;

export default function SelectPVECircuitStage({ componentId, circuit: opened, stage: { id } }: Props) {
  const { data: circuit = opened } = usePveCircuit(opened.id);
  const stage = circuit.stages.find((one) => one.id === id);
  return (
    <Animated.View style={[styles.page, fadeIn(300, 300)]}>
      <PageHeader componentId={componentId} title={stage?.name} />
      {stage && <Opponents circuit={circuit} stage={stage} />}
    </Animated.View>
  );
}

function Opponents({ circuit, stage }: { circuit: Props['circuit']; stage: CircuitStage }) {
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const rosters = usePveRosters({
    categoryId,
    ids: stage.rosters.map(({ ut_pve_roster_id }) => ut_pve_roster_id),
  });
  // An opponent can't be played until its team has loaded.
  const teams = useAllTeams({ categoryId });
  const opponents = rosters.data && opponentsOf(stage, rosters.data).filter(({ roster }) => roster);
  return (
    <PagedList
      {...queryList(rosters.data && !teams.data ? teams : rosters, opponents)}
      numColumns={2}
      keyOf={({ stageRoster }) => stageRoster.ut_pve_roster_id}
      ListHeaderComponent={<StageBox circuitId={circuit.id} stage={stage} />}
      renderItem={({ item }) => (
        <StageTeamItem
          opponent={item}
          isStageComplete={stage.completed}
          goToSelectRoster={(roster, team) =>
            dispatch(playCircuitMatch({ circuit, stageId: stage.id, roster, team }))
          }
        />
      )}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.darkerPurple },
  list: { paddingTop: space.s, paddingHorizontal: space.page - GAP / 2 },
});
