import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import Card from '@/components/cards/Card';
import { cardHeight } from '@/components/cards/seasons';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { FlipCard } from '@/components/ui/FlipCard';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { TierBadge } from '@/components/ui/TierBadge';
import { useAppSelector } from '@/core/store';
import { useIsCardInShowcase } from '@/data/queryHooks';
import type { Card as CardRecord } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { ActionBar } from './ActionBar';
import { CardBack } from './CardBack';
import { chooseCardBack } from './CardBack/backs';
import { CardLevelPanel } from './CardLevelPanel';
import { buildCardActions } from './cardActions';
import { DetailHeader } from './DetailHeader';
import { useDetailCardWidth } from './detailCardWidth';
import { FittedItem } from './FittedItem';
import { LevelUpgradeProgress, risingCardHeight } from './LevelUpgradeProgress';
import { ParticleVideoBackground } from './ParticleVideoBackground';
import { StatusBadges } from './StatusBadges';
import { TokenizationProgressPanel } from './TokenizationProgressPanel';
import { useCardInHand } from './useCardInHand';

/** One card in the hand: large, with its back, and with all that can be done with it. */
export default function ViewCard({
  componentId,
  cardId,
  editListing,
}: ShownScreenProps<'nuvra.collection.screens.ViewCard'>) {
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const { data: isCardInShowcase = false } = useIsCardInShowcase(userId, cardId);
  const { card, isWhole, hasFailed, isLoading, costs, reload } = useCardInHand(cardId);
  const width = useDetailCardWidth();

  if (!card) {
    return (
      <View style={styles.content}>
        <DetailHeader componentId={componentId} />
        {hasFailed && !isLoading ? <LoadFailure onRetry={reload} /> : <Loader />}
      </View>
    );
  }

  const { cardTemplate } = card;
  const { treatment, models, inCirculation } = cardTemplate;
  const isRising = ['leveling', 'ult_team_lvl'].includes(card.status ?? '');
  const height = isRising ? risingCardHeight(width) : cardHeight(cardTemplate, width);
  const front = isRising ? (
    <LevelUpgradeProgress card={card} width={width} />
  ) : (
    // The picture that the lists have shown, until there is a card to draw.
    <Card card={card} thumbnail={!card.uuid} imageSize="large" width={width} />
  );
  const back = isWhole ? (
    <CardBack card={card as CardRecord} width={width} />
  ) : (
    <View style={[styles.waitingBack, { width, height }]}>
      {hasFailed && !isLoading ? <LoadFailure onRetry={reload} /> : <Loader />}
    </View>
  );

  return (
    <ActionBar actions={buildCardActions({ card: card as CardRecord, isCardInShowcase })}>
      <Animated.View style={[styles.content, comingNearer]}>
        <ParticleVideoBackground variation={treatment?.variation} />
        <DetailHeader componentId={componentId}>
          <StatusBadges item={card} editListing={editListing && (() => editListing(card as CardRecord))} />
        </DetailHeader>
        <View style={styles.area}>
          <View style={[styles.badges, { width }]}>
            <TierBadge tier={treatment?.tier ?? ''} />
            <EditionBadge edition={inCirculation ?? 0} />
          </View>
          <FittedItem height={models ? height : Math.max(height, backHeight(card, width))}>
            {models ? front : <FlipCard front={front} back={back} />}
          </FittedItem>
          {Boolean(card.level) && <CardLevelPanel card={card} costs={costs} />}
          <TokenizationProgressPanel card={card} />
        </View>
      </Animated.View>
    </ActionBar>
  );
}

/** Newer backs are drawn in a box that is higher than they are. */
function backHeight(card: Partial<CardRecord>, width: number): number {
  const { frame, height = 10 } = chooseCardBack(card as CardRecord) ?? {};
  const shape = Number(frame?.background.aspectRatio);
  return shape ? width / shape : (width * height) / 6;
}

const comingNearer = {
  animationName: css.keyframes({
    from: { opacity: 0, transform: [{ scale: 1.1 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  }),
  animationDuration: 250,
  animationFillMode: 'backwards',
} as const;

const styles = StyleSheet.create({
  content: { flex: 1 },
  area: { flex: 1, alignItems: 'center', gap: space.s, paddingBottom: space.s },
  badges: { flexDirection: 'row', justifyContent: 'space-between' },
  waitingBack: { borderRadius: 20, backgroundColor: colors.darkestPurple },
});
