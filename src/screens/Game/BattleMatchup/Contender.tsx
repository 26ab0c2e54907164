import { StyleSheet, View } from 'react-native';
import { ContenderLine } from '@/components/match/ContenderLine';
import { SideAvatar } from '@/components/match/SideAvatar';
import { RosterCard } from '@/components/rosters/RosterCard';
import type { CardTemplate, GameSide } from '@/data/records';
import type { StageData } from '@/routes/game';
import { space } from '@/theme/scale';
import { chanceText } from '../match/sides';
import { UserRosterStatsFooter } from '../match/UserRosterStatsFooter';

interface Props {
  side: GameSide;
  isFavored: boolean;
  stageData?: StageData;
  cardTemplates?: readonly CardTemplate[];
  width: number;
}

export function Contender({ side, isFavored, stageData, cardTemplates, width }: Props) {
  const { id, username, roster } = side;
  const isService = id === undefined;
  const name = isService && !stageData ? undefined : (username ?? stageData?.teamName);
  return (
    <View style={styles.contender}>
      <ContenderLine
        avatar={<SideAvatar side={side} stageData={stageData} />}
        name={name ?? 'Nuvra'}
        chance={chanceText(side)}
        isFavored={isFavored}
      />
      <RosterCard
        roster={roster}
        containerWidth={width}
        cardTemplates={cardTemplates}
        isPVE={isService}
        footer={<UserRosterStatsFooter roster={roster} style={styles.bonuses} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  contender: { gap: space.s },
  bonuses: { paddingHorizontal: space.m, paddingBottom: space.m },
});
