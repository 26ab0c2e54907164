import nuvboostIcon from '@assets/images/icons/nuvboost_icon.png';
import nuvcoinIcon from '@assets/images/icons/nuvcoin_icon.png';
import nuvtokenIcon from '@assets/images/icons/nuvtoken_icon.png';
import { StyleSheet, View } from 'react-native';
import { coinName } from '@/components/ui/coinName';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Achievement, RewardResource } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  quest: Pick<Achievement, 'progress' | 'rewardResources'>;
  /** Points of the amounts; coins are as high. */
  size: number;
}

interface Reward {
  key: string;
  /** For screen readers. */
  name?: string;
  picture: number | { uri?: string };
  amount: string;
  isItem?: boolean;
}

/** Templates whose picture isn't known can't be shown. */
const itemsOf = (
  kind: string,
  templates: { id: number; quantity: number }[] | undefined = [],
  resources: RewardResource[] | undefined = [],
): Reward[] =>
  templates.flatMap(({ id, quantity }) => {
    const resource = resources.find((one) => String(one.id) === String(id));
    if (!resource) return [];
    const picture = imageSource(resource.image.size102);
    return { key: `${kind} ${id}`, picture, amount: `x${quantity}`, isItem: true };
  });

function rewardsOf({ progress, rewardResources }: Props['quest']): Reward[] {
  const { coins, silvercoins, craftingcoins, pack_templates, card_templates } = progress.rewards;
  const balances = [
    { key: 'coins', name: coinName('deruduvi'), picture: nuvcoinIcon, amount: coins },
    { key: 'silvercoins', name: coinName('silvercoins'), picture: nuvtokenIcon, amount: silvercoins },
    { key: 'craftingcoins', name: coinName('craftingcoins'), picture: nuvboostIcon, amount: craftingcoins },
  ];
  return [
    ...balances
      .filter(({ amount }) => amount)
      .map((balance) => ({ ...balance, amount: String(balance.amount) })),
    ...itemsOf('pack', pack_templates, rewardResources?.packTemplates),
    ...itemsOf('card', card_templates, rewardResources?.cardTemplates),
  ];
}

/** What a quest pays: coins and little pictures, side by side. */
export function RewardRow({ quest, size }: Props) {
  const amountStyle = [styles.amount, { fontSize: size }];
  return (
    <View style={styles.row}>
      {rewardsOf(quest).map(({ key, name, picture, amount, isItem }) => (
        <View key={key} style={styles.reward}>
          <PlatformImage
            source={picture}
            accessibilityLabel={name}
            contentFit="contain"
            style={isItem ? styles.item : { width: size + 2, height: size + 2 }}
          />
          <Text style={amountStyle}>{amount}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.m,
    rowGap: space.xs,
  },
  reward: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  item: { width: 12, height: 20 },
  amount: texts.figure,
});
