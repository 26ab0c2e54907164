/*
 * Shows one side of a finished match in a box: its roster, the roster's stats and the chance it
 * had of winning. The chance appears as both a bar and a text, in green for the favored side and
 * pink otherwise.
 */
import { StyleSheet, View } from 'react-native';
import type { CardTemplate, GameSide } from '@/data/records';
import type { CardsHealth, StageData } from '@/routes/game';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { SideRoster } from '../match/SideRoster';
import { chanceOf, chanceText } from '../match/sides';
import { UserRosterStatsFooter } from '../match/UserRosterStatsFooter';

interface Props {
  side: GameSide;
  color: string;
  /**
   * Decided by the parent, since it takes the chances of both sides.
   */
  isFavored: boolean;
  stageData?: StageData;
  cardTemplates?: readonly CardTemplate[];
  cardsHealth?: CardsHealth;
}

/**
 * `roster` holds all props but `isFavored` and is passed on whole, so a prop added to Props
 * reaches SideRoster too.
 */
export function SideResult({ isFavored, ...roster }: Props) {
  const { side, color } = roster;
  // With equal chances, PostGameResult favors neither side, and both are pink.
  const chanceColor = isFavored ? colors.darkGreen : colors.darkPink;
  // `chanceOf` is used as a percentage of the track's width: 65 fills 65% of it.
  return (
    <View style={[styles.box, { borderColor: color }]}>
      <SideRoster {...roster} healthBgColor={colors.darkermorePurple} />
      <UserRosterStatsFooter roster={side.roster} />
      <View style={styles.chance}>
        <TranslatedText translationKey="label_PercentageWinChance" style={texts.label}>
          WIN CHANCE
        </TranslatedText>
        <View style={styles.track}>
          <View style={[styles.bar, { width: `${chanceOf(side)}%`, backgroundColor: chanceColor }]} />
        </View>
        <PrintedText style={[styles.percentage, { color: chanceColor }]}>{chanceText(side)}</PrintedText>
      </View>
    </View>
  );
}

/**
 * Only the left border has a width, so the side's colour shows as a stripe.
 */
const styles = StyleSheet.create({
  box: {
    gap: space.m,
    paddingVertical: space.m,
    paddingLeft: space.s,
    paddingRight: space.m,
    borderLeftWidth: 8,
    backgroundColor: colors.midPurple,
  },
  chance: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  track: {
    flex: 1,
    height: 6,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: colors.darkermorePurple,
  },
  bar: { height: '100%', borderRadius: 3 },
  percentage: { fontFamily: 'Russo One', fontSize: 14, lineHeight: 18 },
});
