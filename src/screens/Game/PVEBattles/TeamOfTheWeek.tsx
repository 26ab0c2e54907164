import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { RosterCard } from '@/components/rosters/RosterCard';
import { CountdownText } from '@/components/ui/CountdownText';
import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppDispatch } from '@/core/store';
import type { TeamOfTheWeekRoster } from '@/data/records';
import { newPveBattleModal, openBattleMatchup } from '@/routes/matches';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { startPVEBattle } from '../SelectMapBans/startPVEBattle';

export function TeamOfTheWeek({ roster }: { roster: TeamOfTheWeekRoster }) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();

  const play = () => {
    sendEvent('Play Team Of The Week', roster.name);
    newPveBattleModal(roster, ({ componentId, rosterId, userBannedMapIds }) =>
      dispatch(
        startPVEBattle({
          componentId,
          rosterId,
          enemyRosterId: roster.id,
          bannedMapIds: userBannedMapIds,
          onSuccess: (breakdown) => openBattleMatchup(componentId, { breakdown }),
        }),
      ),
    );
  };

  return (
    <RosterCard
      isPVE
      roster={roster}
      containerWidth={width - 2 * space.page}
      onPress={play}
      footer={
        <View style={styles.footer}>
          <Text style={texts.label}>UPDATES IN </Text>
          <CountdownText dateTime={roster.end} format="days" style={styles.countdown} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: space.s,
    backgroundColor: colors.darkPurple50,
  },
  countdown: { ...texts.figure, fontVariant: ['tabular-nums'] },
});
