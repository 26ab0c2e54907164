import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import Card from '@/components/cards/Card';
import { cardHeight } from '@/components/cards/seasons';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { FlipCard } from '@/components/ui/FlipCard';
import { TierBadge } from '@/components/ui/TierBadge';
import type { Card as CardRecord, CardTemplate, UpgradeLevelCosts } from '@/data/records';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { isLeveling } from '../ConfirmUpgradeCard/levelOrder';
import { ActionBar } from './ActionBar';
import { CardLevelPanel } from './CardLevelPanel';
import { buildCardActions } from './cardActions';
import { DetailHeader } from './DetailHeader';
import { FittedItem } from './FittedItem';
import { LevelUpgradeProgress, levelUpCardHeight } from './LevelUpgradeProgress';
import { ParticleVideoBackground } from './ParticleVideoBackground';
import { StatusBadges } from './StatusBadges';
import { TokenizationProgressPanel } from './TokenizationProgressPanel';

interface Props {
  componentId: string;
  /** Until the card has loaded, some fields may be missing. */
  card: Pick<CardRecord, 'id'> & Partial<CardRecord> & { cardTemplate: CardTemplate };
  width: number;
  back: ReactNode;
  /** Prices of the next level; absent until they have loaded. */
  costs?: UpgradeLevelCosts;
  isCardInShowcase?: boolean;
  editListing?: (card: CardRecord) => void;
  /** Set if the card couldn't be loaded. Adds a TRY AGAIN button to the actions. */
  onRetry?: () => void;
}

export function CardWithActions({
  componentId,
  card,
  width,
  back,
  costs,
  isCardInShowcase = false,
  editListing,
  onRetry,
}: Props) {
  const { cardType, treatment, models, inCirculation } = card.cardTemplate;
  // Until the card has loaded, its level may be unknown. Reserve the space, so that the card doesn't move later.
  const mayHaveLevel = !card.uuid && cardType === 'player';
  const isLevelingUp = isLeveling(card);
  // This is also enough for the back, whose frame is never taller.
  const height = cardHeight(card.cardTemplate, width);
  const front = isLevelingUp ? (
    <LevelUpgradeProgress card={card} width={width} />
  ) : (
    // If only the card's template is known so far, show the card as in lists.
    <Card card={card} thumbnail={!card.uuid} imageSize="large" width={width} />
  );
  const actions = buildCardActions({ card: card as CardRecord, isCardInShowcase });
  if (onRetry) actions.push({ title: t('button_tryAgain', 'TRY AGAIN'), handlePress: onRetry });
  return (
    <ActionBar actions={actions}>
      <Animated.View style={[styles.content, zoomIn]}>
        <ParticleVideoBackground variation={treatment?.variation} />
        <DetailHeader componentId={componentId}>
          <StatusBadges item={card} editListing={editListing && (() => editListing(card as CardRecord))} />
        </DetailHeader>
        <View style={styles.area}>
          <View style={[styles.badges, { width }]}>
            {Boolean(treatment?.tier) && <TierBadge tier={treatment.tier} />}
            <EditionBadge edition={inCirculation ?? 0} />
          </View>
          <FittedItem height={Math.max(height, isLevelingUp ? levelUpCardHeight(width) : 0)}>
            {models ? front : <FlipCard front={front} back={back} />}
          </FittedItem>
          {card.level || mayHaveLevel ? <CardLevelPanel card={card} costs={costs} /> : null}
          <TokenizationProgressPanel card={card} />
        </View>
      </Animated.View>
    </ActionBar>
  );
}

const zoomIn = {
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
  badges: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: space.xs },
});
