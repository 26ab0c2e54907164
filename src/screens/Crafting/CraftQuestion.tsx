import backIcon from '@assets/images/icons/back_icon.png';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatCountdown } from '@/components/ui/formatCountdown';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CraftingPlan } from '@/data/records';
import { SECOND } from '@/platform/time';
import { colors } from '@/theme/colors';
import { fontWeightBold, fontWeightSemiBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { ChosenItems, type ChosenTemplate } from './ChosenItems';
import { LargePrices, LowBalancesWarning } from './PriceToPay';
import type { Prices } from './prices';
import { prizeChance } from './prizeChance';
import { ThemeImage } from './ThemeImage';

export interface Question {
  prices: Prices;
  chosen: readonly ChosenTemplate[];
  /** The user has too few crafting coins to open the craft right away. */
  opensLater?: boolean;
}

interface Props extends Question {
  plan: CraftingPlan;
  ending?: string;
}

export function CraftQuestion({
  plan,
  prices,
  chosen,
  opensLater = false,
  ending = t('label_andSelectedItems', 'and the items you have selected. Do you want to proceed?'),
}: Props) {
  return (
    <ScrollView alwaysBounceVertical={false} showsVerticalScrollIndicator={false}>
      <Text style={styles.message}>
        {t('label_crafting', 'Crafting')} <Text style={styles.name}>{plan.name}</Text>{' '}
        {t('label_willCostYou', 'will cost you')}
      </Text>
      <View style={styles.prices}>
        <LargePrices prices={prices} />
      </View>
      <Text style={styles.message}>{ending}</Text>
      <LowBalancesWarning prices={prices} />
      {opensLater && <OpensLater duration={plan.duration} />}
      <View style={styles.exchange}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.given}
          contentContainerStyle={styles.items}
        >
          <ChosenItems items={chosen} width={48} />
        </ScrollView>
        <PlatformImage source={backIcon} tintColor={colors.inactive} style={styles.arrow} />
        <ThemeImage theme={plan.prizes[0]?.theme} name="prize" width={56} badge={prizeChance(plan)} />
      </View>
    </ScrollView>
  );
}

const OpensLater = ({ duration }: Pick<CraftingPlan, 'duration'>) => (
  <View style={styles.box}>
    <TranslatedText translationKey="label_tooFewBoostsToOpen" multiline style={styles.later}>
      You don’t have enough boosts to open it right away.
    </TranslatedText>
    {duration !== undefined && (
      <Text style={styles.later}>
        {t('label_craftReadyIn', 'Ready in')} {formatCountdown(duration * SECOND, { days: true, from: 0 })}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  message: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  name: { ...fontWeightBold(), color: colors.white },
  prices: { marginVertical: space.s },
  box: { marginTop: space.s },
  later: { ...texts.name, textAlign: 'center' },
  exchange: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    // Without this, the scroll view would cut off the badge that hangs over the prize's lower edge.
    paddingVertical: space.s,
  },
  given: { flexGrow: 0, flexShrink: 1 },
  items: { alignItems: 'flex-end', gap: space.m, padding: space.s },
  arrow: { width: 14, height: 14, transform: [{ rotate: '180deg' }] },
});
