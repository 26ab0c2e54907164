/*
 * Shows one owned card with its level, its bonus before and after the next level, and a button for
 * leveling up. Everything is derived on each render from the card, its template and the user's
 * funds, and no state is kept here. A press only passes the card and the chosen cost to
 * confirmUpgradeRosterCard. The highest level takes precedence over leveling in the button's
 * place, where a label appears instead.
 */
import chevronIcon from '@assets/images/icons/chevron-right.png';
import { StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { bonusText } from '@/components/rosters/StatBonusChip';
import { Panel } from '@/components/ui/Panel';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { PriceView } from '@/components/ui/PriceView';
import { useAppSelector } from '@/core/store';
import { useCardTemplates } from '@/data/queryHooks';
import type { Card as OwnedCard } from '@/data/records';
import { confirmUpgradeRosterCard } from '@/routes/rosters';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { LevelingCard } from '../LevelingCard';
import { chooseLevelCost, HIGHEST_LEVEL, nextBonus } from './levels';

/**
 * Shared by the card and its leveling placeholder, so the text column keeps its width when one
 * replaces the other.
 */
const CARD_WIDTH = 75;

export function RosterLevelRow({ card }: { card: OwnedCard }) {
  // Read from the store, so a change of funds renders the row again and the cost is chosen anew.
  const funds = useAppSelector(({ auth }) => auth.funds);
  // The hook takes a list of ids, so a single id is wrapped and the first result taken. Until it
  // arrives `template` is undefined, and the title stays empty.
  const { data: [template] = [] } = useCardTemplates([card.cardTemplateId]);
  // A card without a level or bonus counts as level 0 with a bonus of 0.
  const { level = 0, levelBonus = 0 } = card;
  const isLeveling = card.status === 'ult_team_lvl';
  // `>=` also covers a level above the highest, which must not offer another step.
  const isHighest = level >= HIGHEST_LEVEL;
  // Without a cost the button is disabled and shows a dash instead of a price.
  const cost = chooseLevelCost(card, template, funds);
  // nextBonus is called only once the template is there with its level data. Until then '+XX%'
  // fills the place, except at the highest level, where the row shows 'N/A'.
  const bonusAfter = template?.level ? bonusText(nextBonus(card, template)) : '+XX%';
  // While the card is leveling, the button stays visible but disabled, with another label and a
  // faint price. The check of `cost` inside `onPress` also narrows its type, since
  // confirmUpgradeRosterCard is called only with a cost.
  return (
    <Panel style={styles.row}>
      {isLeveling ? (
        <LevelingCard width={CARD_WIDTH} />
      ) : (
        <Card card={{ ...card, cardTemplate: template }} width={CARD_WIDTH} imageSize="large" />
      )}
      <View style={styles.info}>
        <Text numberOfLines={3} style={texts.name}>
          {template?.title}
        </Text>
        <View style={styles.line}>
          <TranslatedText translationKey="label_currentLevel" style={texts.note}>
            Current level
          </TranslatedText>
          <RosterLevelNotches rosterLevel={level} color={colors.darkGreen} size={20} reverse />
        </View>
        <View style={styles.line}>
          <TranslatedText translationKey="label_levelBonus" style={texts.note}>
            Level bonus
          </TranslatedText>
          <View style={styles.bonuses}>
            <Text style={styles.bonus}>{bonusText(levelBonus)}</Text>
            <PlatformImage source={chevronIcon} tintColor={colors.inactive} style={styles.arrow} />
            <Text style={[styles.bonus, styles.nextBonus]}>{isHighest ? 'N/A' : bonusAfter}</Text>
          </View>
        </View>
        {isHighest ? (
          <TranslatedText translationKey="label_maxLevel" style={styles.highest}>
            MAX LEVEL
          </TranslatedText>
        ) : (
          <PillButton
            look="success"
            size="small"
            label={isLeveling ? 'Levelling' : 'Level Up'}
            translationKey={isLeveling ? 'button_levelling' : 'button_levelUp'}
            accessibilityLabel={`${isLeveling ? t('button_levelling', 'Levelling') : t('label_levelUpCard', 'Level up')} ${template?.title ?? ''}`}
            disabled={isLeveling || !cost}
            onPress={() => cost && confirmUpgradeRosterCard({ card, cost })}
            style={styles.button}
          >
            {cost ? (
              <PriceView
                whole
                {...cost}
                imageStyle={[styles.coin, isLeveling && styles.faint]}
                priceStyle={[styles.price, isLeveling && styles.faint]}
              />
            ) : (
              <Text style={styles.price}>–</Text>
            )}
          </PillButton>
        )}
      </View>
    </Panel>
  );
}

/**
 * `flex: 1` gives the text column the width that the card leaves over. Lines may wrap, so the
 * notches or bonuses move below a long translated label instead of being squeezed. `overflow:
 * 'hidden'` makes the text backgrounds follow their rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m, padding: space.m },
  info: { flex: 1, gap: space.xs },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  bonuses: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  bonus: {
    ...texts.smallFigure,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.darkermorePurple,
  },
  nextBonus: { backgroundColor: colors.darkGreen20, color: colors.darkGreen },
  arrow: { width: 8, height: 8 },
  button: { alignSelf: 'flex-end', marginTop: space.xs },
  coin: { width: 14, height: 14, marginRight: space.xs },
  price: texts.smallFigure,
  faint: { opacity: 0.25 },
  highest: {
    ...texts.label,
    alignSelf: 'flex-end',
    marginTop: space.xs,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.darkGreen20,
    color: colors.darkGreen,
  },
});
