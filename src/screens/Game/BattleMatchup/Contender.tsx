import { StyleSheet, View } from 'react-native';
import { RosterCard } from '@/components/rosters/RosterCard';
import type { CardTemplate, GameSide } from '@/data/records';
import type { StageData } from '@/routes/game';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { SideAvatar } from '../match/SideAvatar';
import { chanceText } from '../match/sides';
import { UserRosterStatsFooter } from '../match/UserRosterStatsFooter';

interface Props {
  side: GameSide;
  isFavoured: boolean;
  stageData?: StageData;
  cardTemplates?: readonly CardTemplate[];
  width: number;
}

/** One of the two who meet: the name, the chance to win, the roster with what it gains in this match. */
export function Contender({ side, isFavoured, stageData, cardTemplates, width }: Props) {
  const { id, username, roster } = side;
  const isService = id === undefined;
  return (
    <View style={styles.contender}>
      <View style={styles.line}>
        <SideAvatar side={side} stageData={stageData} />
        <Text numberOfLines={1} style={styles.name}>
          {isService && !stageData ? 'Nuvra' : username}
        </Text>
        <View style={styles.chance}>
          <PrintedText style={[styles.percentage, isFavoured && { color: colors.darkGreen }]}>
            {chanceText(side)}
          </PrintedText>
          <TranslatedText translationKey="label_PercentageWinChance" style={texts.label}>
            WIN CHANCE
          </TranslatedText>
        </View>
      </View>
      <RosterCard
        roster={{ ...roster, cards: roster.cards ?? [] }}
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
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { ...texts.heading, flex: 1 },
  chance: { alignItems: 'flex-end' },
  percentage: { fontFamily: 'Russo One', fontSize: 20, lineHeight: 24, color: colors.darkPink },
  bonuses: { paddingHorizontal: space.m, paddingBottom: space.m },
});
