import { StyleSheet } from 'react-native';
import { PriceView } from '@/components/ui/PriceView';
import type { Achievement } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { rewardOf } from './quests';

export const QuestReward = ({ quest }: { quest: Achievement }) => (
  <PriceView whole {...rewardOf(quest)} imageStyle={styles.coin} priceStyle={styles.amount} />
);

const styles = StyleSheet.create({
  coin: { width: 14, height: 14, marginRight: space.xs },
  amount: { ...texts.figure, fontFamily: 'Russo One' },
});
