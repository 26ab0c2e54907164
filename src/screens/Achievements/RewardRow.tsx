import nuvboostIcon from '@assets/images/icons/nuvboost_icon.png';
import nuvcoinIcon from '@assets/images/icons/nuvcoin_icon.png';
import nuvtokenIcon from '@assets/images/icons/nuvtoken_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import { cardName } from '@/components/cards/itemName';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { imageRole } from '@/components/cards/tile/imageRole';
import { coinName } from '@/components/ui/coinName';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { CACHE_TIMES } from '@/data/cacheTimes';
import { useCardTemplates, usePackTemplate } from '@/data/queryHooks';
import type { Achievement, AchievementRewards, RewardResource } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  quest: Pick<Achievement, 'progress' | 'rewardResources'>;
  /** Font size of the amounts. The coin icons are scaled to match. */
  size: number;
}

export function RewardRow({ quest: { progress, rewardResources }, size }: Props) {
  const { coins, silvercoins, craftingcoins, pack_templates, card_templates } = progress.rewards;
  const balances = [
    { costType: 'deruduvi', image: nuvcoinIcon, amount: coins },
    { costType: 'silvercoins', image: nuvtokenIcon, amount: silvercoins },
    { costType: 'craftingcoins', image: nuvboostIcon, amount: craftingcoins },
  ];
  const items = [
    ...itemsOf('pack', pack_templates, rewardResources?.packTemplates),
    ...itemsOf('card', card_templates, rewardResources?.cardTemplates),
  ];
  return (
    <View style={styles.row}>
      {balances.map(({ costType, image, amount }) =>
        amount ? (
          <Reward key={costType} size={size} amount={String(amount)}>
            <PlatformImage
              source={image}
              accessibilityLabel={coinName(costType)}
              contentFit="contain"
              style={{ width: size + 2, height: size + 2 }}
            />
          </Reward>
        ) : null,
      )}
      {items.map((item) => (
        <ItemReward key={`${item.kind} ${item.id}`} {...item} size={size} />
      ))}
    </View>
  );
}

interface Item {
  kind: 'pack' | 'card';
  /** Id of the pack or card template. */
  id: number;
  quantity: number;
  image: string | undefined;
}

const itemsOf = (
  kind: Item['kind'],
  templates: AchievementRewards['pack_templates'] | undefined = [],
  resources: RewardResource[] | undefined = [],
): Item[] =>
  templates.map(({ id, quantity }) => ({
    kind,
    id: Number(id),
    quantity,
    image: resources.find((one) => Number(one.id) === Number(id))?.image?.size102,
  }));

/**
 * If the quest doesn't include the item's image, the template's is used. The template also has the name for screen
 * readers.
 */
function ItemReward({ kind, id, quantity, image, size }: Item & Pick<Props, 'size'>) {
  const { data: packTemplate } = usePackTemplate(kind === 'pack' ? id : undefined, CACHE_TIMES.catalogue);
  const { data: [cardTemplate] = [] } = useCardTemplates(kind === 'card' ? [id] : []);
  if (!image && !packTemplate && !cardTemplate) return null;
  const name = packTemplate?.name ?? (cardTemplate && cardName({ cardTemplate }));
  return (
    <Reward size={size} amount={`x${quantity}`}>
      {!image && cardTemplate ? (
        <Card card={{ cardTemplate }} width={ITEM_WIDTH} />
      ) : (
        <View {...imageRole(name)} style={styles.item}>
          {image ? (
            <PlatformImage source={imageSource(image)} contentFit="contain" style={styles.item} />
          ) : (
            <PackTemplateImage packTemplate={packTemplate} thumbnail />
          )}
        </View>
      )}
    </Reward>
  );
}

const Reward = ({
  size,
  amount,
  children,
}: Pick<Props, 'size'> & { amount: string; children: ReactNode }) => (
  <View style={styles.reward}>
    {children}
    <Text style={[styles.amount, { fontSize: size }]}>{amount}</Text>
  </View>
);

const ITEM_WIDTH = 12;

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
  item: { width: ITEM_WIDTH, height: 20 },
  amount: texts.figure,
});
