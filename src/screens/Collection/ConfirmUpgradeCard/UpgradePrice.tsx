import { StyleSheet, View } from 'react-native';
import { PriceView } from '@/components/ui/PriceView';
import { Spinner } from '@/components/ui/Spinner';
import type { Card } from '@/data/records';
import { colors } from '@/theme/colors';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import type { UpgradeCost } from './chooseUpgradeCost';
import { isLeveling } from './levelOrder';
import { confirmUpgradeCardStyles as styles } from './styles';

interface Props {
  cost: UpgradeCost | undefined;
  isLoading: boolean;
  card: Card | undefined;
}

const HIGHEST_LEVEL = 5;

function unavailableReason(card: Card | undefined): string {
  if (card && isLeveling(card)) {
    return t('label_upgradeUnderWay', 'This card is still leveling up.');
  }
  return card?.level === HIGHEST_LEVEL
    ? t('label_highestLevel', 'This card is at max level.')
    : t('label_noUpgrade', 'This card can’t be upgraded.');
}

export function UpgradePrice({ cost, isLoading, card }: Props) {
  if (!cost && !isLoading)
    return <Text style={[styles.message, ownStyles.reason]}>{unavailableReason(card)}</Text>;
  return (
    <View style={styles.cost}>
      <View style={styles.costContent}>
        <TranslatedText translationKey="label_levelCost" style={styles.costLabel}>
          Level Cost
        </TranslatedText>
        {cost ? (
          <PriceView {...cost} imageStyle={styles.icon} priceStyle={styles.costValue} />
        ) : (
          <Spinner size={16} />
        )}
      </View>
    </View>
  );
}

const ownStyles = StyleSheet.create({ reason: { color: colors.white } });
