import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { fadeIn } from '@/components/ui/entrances';
import { imageSourceFromList } from '@/components/ui/images';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppDispatch } from '@/core/store';
import { usePveCircuit } from '@/data/queryHooks';
import type { CircuitStage } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { openCircuitStage } from '@/routes/game';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { PageHeader } from '../circuits/PageHeader';
import { PVELeaderboardSummary } from '../PVELeaderboard/PVELeaderboardSummary';
import { fetchUserCircuitLeaderboard } from '../PVELeaderboard/slice';
import { StageRow } from './StageRow';

export default function SelectPVECircuit({
  componentId,
  circuitSource,
}: ShownScreenProps<'nuvra.screens.game.SelectPVECircuit'>) {
  const dispatch = useAppDispatch();
  const query = usePveCircuit(circuitSource.id);
  const circuit = query.data;
  const rosterLevel = circuit?.rules?.rosterLevel || 0;

  const reload = () => {
    query.refetch();
    dispatch(fetchUserCircuitLeaderboard('week', circuitSource.id));
  };
  const goToSelectStage = (stage: CircuitStage) => {
    if (!circuit) return;
    sendEvent('Select Circuit Stage', stage.name);
    openCircuitStage(componentId, circuit, stage);
  };

  return (
    <Animated.View style={[styles.page, fadeIn(250, 250)]}>
      <PageHeader
        componentId={componentId}
        title={circuit?.name ?? circuitSource.name}
        background={imageSourceFromList(circuitSource.images, { name: 'background' })}
      >
        <View style={styles.progress}>
          <Text style={styles.count}>
            {circuit ? `${circuit.stagesCompleted}/${circuit.totalStages}` : '–'}
          </Text>
          <Text style={styles.countLabel}>COMPLETE</Text>
        </View>
      </PageHeader>
      <PagedList
        {...queryList(query, circuit?.stages)}
        reload={reload}
        keyOf={({ id }) => id}
        ListHeaderComponent={
          <View style={styles.top}>
            {circuit && <PVELeaderboardSummary componentId={componentId} circuit={circuit} />}
            {rosterLevel > 0 && (
              <Text style={texts.note}>
                Required Roster Level: <Text style={styles.level}>{`LV ${rosterLevel}`}</Text>
              </Text>
            )}
            <Text role="heading" style={texts.section}>
              Circuit Stages
            </Text>
          </View>
        }
        renderItem={({ item, index }) => (
          <StageRow
            stage={item}
            previous={circuit?.stages[index - 1]}
            onPress={() => goToSelectStage(item)}
          />
        )}
        contentContainerStyle={styles.list}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.darkerPurple },
  progress: { alignItems: 'flex-end' },
  count: { ...texts.largeFigure, fontFamily: 'Russo One' },
  countLabel: { ...texts.label, color: colors.transwhite70 },
  top: { gap: space.l, paddingBottom: space.m },
  level: { ...texts.note, color: colors.white },
  list: { paddingTop: space.m, paddingHorizontal: space.page },
});
