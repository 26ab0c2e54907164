/*
 * Draws one row of the rewards list: the range of places, a description and pictures of the items.
 * A reward holds just the ids and quantities of its packs and cards, so two queries load the
 * templates that supply names and pictures. Until both have finished loading, a small loader takes
 * the place of the content, while the coloured edge and the faint gradient are already visible.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import { Loader } from '@/components/ui/Loader';
import { CACHE_TIMES } from '@/data/cacheTimes';
import { useCardTemplates, usePackTemplate } from '@/data/queryHooks';
import type { LeaderboardReward } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { Coins, Packs, Quantity } from '../circuits/Rewards';
import { formatRewardDescription, formatRewardRange } from './rewards';

interface Props {
  reward: LeaderboardReward;
  /**
   * Marks the placement: it colours the left edge, the gradient and the label with the range.
   */
  color: string;
}

export function LeaderboardRewardRow({ reward, color }: Props) {
  const { packTemplates, cardTemplates, deruduvi, silvercoins } = reward;
  // Takes a list of ids in spite of its singular name, so one call covers all packs of the reward.
  const packs = usePackTemplate(
    packTemplates.map(({ id }) => id),
    CACHE_TIMES.catalogue,
  );
  const cards = useCardTemplates(cardTemplates.map(({ id }) => id));
  return (
    <View style={[styles.row, { borderLeftColor: color }]}>
      <LinearGradient
        colors={[color, colors.darkerPurple]}
        start={{ x: 0.4, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.gradient}
      />
      {packs.isLoading || cards.isLoading ? (
        <Loader size={24} />
      ) : (
        <>
          <View style={styles.words}>
            <View style={[styles.range, { backgroundColor: color }]}>
              <Text style={styles.rangeText}>{formatRewardRange(reward)}</Text>
            </View>
            <Text style={texts.body}>{formatRewardDescription(reward, packs.data, cards.data)}</Text>
          </View>
          <View style={styles.rewards}>
            <View style={styles.items}>
              <Packs packs={packTemplates} templates={packs.data} height={60} />
              {cardTemplates.map(({ id, quantity }) => {
                // If the query has failed, `data` is undefined and no card is drawn. The
                // description treats missing templates as an empty list, so the row still shows
                // the range and the coins.
                const cardTemplate = cards.data?.find((template) => template.id === id);
                // A card without a template renders nothing here, just as the description leaves
                // it out.
                return (
                  cardTemplate && (
                    <Quantity key={id} quantity={quantity}>
                      <Card card={{ cardTemplate }} width={40} />
                    </Quantity>
                  )
                );
              })}
            </View>
            <View style={styles.items}>
              <Coins coins={deruduvi} silvercoins={silvercoins} />
            </View>
          </View>
        </>
      )}
    </View>
  );
}

/**
 * `overflow` clips the gradient to the rounded corners, and `minHeight` keeps a row that holds
 * just the loader from collapsing.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 96,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    overflow: 'hidden',
    borderLeftWidth: 2,
    borderRadius: corner.inner,
    backgroundColor: colors.darkPurple,
  },
  gradient: { ...StyleSheet.absoluteFill, opacity: 0.1 },
  words: { flex: 1, alignItems: 'flex-start', gap: space.s },
  range: { paddingVertical: 2, paddingHorizontal: space.m, borderRadius: corner.round },
  rangeText: {
    ...fontWeightBlack(),
    fontSize: 14,
    lineHeight: 18,
    color: colors.white,
    textTransform: 'uppercase',
  },
  rewards: { alignItems: 'flex-end', gap: space.s },
  items: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.m },
});
