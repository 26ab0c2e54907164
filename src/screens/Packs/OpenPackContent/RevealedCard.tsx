/*
 * Draws one card of the reveal, with its score, badges and title above it and a glimmer behind it.
 * The phase controls everything that moves: entrances and callouts exist only while the card is
 * 'revealed', and a 'waiting' card has the UNSEEN opacity. In any other phase the card stands
 * still without its texts. The width is derived from the template and the window, and the height
 * from that width, so the glow and the card share one size.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import CardTile from '@/components/cards/Card';
import { cardHeight } from '@/components/cards/seasons';
import { TierGlow } from '@/components/cards/TierGlow';
import { Callouts } from '@/components/reveal/Callouts';
import { revealedWidth } from '@/components/reveal/itemReveals';
import { itemEntrance, nameEntrance, type Phase, tierGlowEntrance, UNSEEN } from '@/components/reveal/motion';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { TierBadge } from '@/components/ui/TierBadge';
import { GAME_CATEGORY } from '@/data/format/categories';
import type { CardTemplate, ShownCard } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { Glimmer } from './Glimmer';
import { ScoreGain } from './ScoreGain';

interface Props {
  card: ShownCard;
  template: CardTemplate;
  phase: Phase;
  /** Color of the card's tier. */
  color: string;
}

export function RevealedCard({ card, template, phase, color }: Props) {
  const isCurrent = phase === 'revealed';
  // Glimmer and card sit in a box of exactly this size, which must also be passed to TierGlow to
  // keep the glow aligned with the card.
  const width = revealedWidth(template, useWindowDimensions());
  const height = cardHeight(template, width);
  // The names are made transparent instead of being removed, so they keep their space and the card
  // doesn't jump when its turn comes. Only the current title is a live region; otherwise a screen
  // reader could announce cards that aren't visible yet. TierGlow is limited to one category, and
  // its entrance is false until the card is revealed.
  return (
    <View style={styles.item}>
      <Animated.View style={[styles.names, !isCurrent && styles.unseen, isCurrent && nameEntrance]}>
        <ScoreGain item={card} isCurrent={isCurrent} />
        <View style={styles.badges}>
          {template.treatment?.tier && (
            <View style={styles.tier}>
              <TierBadge tier={template.treatment.tier} />
            </View>
          )}
          <EditionBadge edition={template.inCirculation} />
        </View>
        <Text numberOfLines={1} accessibilityLiveRegion={isCurrent ? 'polite' : 'none'} style={styles.title}>
          {template.title}
        </Text>
      </Animated.View>
      <View style={{ width, height }}>
        <Glimmer color={color} phase={phase} />
        <Animated.View style={[phase === 'waiting' && styles.waiting, isCurrent && itemEntrance]}>
          {template.categoryId === GAME_CATEGORY && (
            <TierGlow
              template={template}
              width={width}
              height={height}
              entrance={isCurrent && tierGlowEntrance}
            />
          )}
          <CardTile card={{ ...card, cardTemplate: template }} width={width} imageSize="large" thumbnail />
          {isCurrent && <Callouts item={card} />}
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center' },
  names: { alignItems: 'center', marginBottom: space.m },
  badges: { flexDirection: 'row', gap: space.s },
  // A dark fill makes the badge stand out from the background, which has the same color as the badge.
  tier: { borderRadius: corner.badge, backgroundColor: colors.darkerPurple75 },
  title: { ...texts.heading, marginTop: space.s, paddingHorizontal: space.page },
  unseen: { opacity: 0 },
  waiting: { opacity: UNSEEN },
});
