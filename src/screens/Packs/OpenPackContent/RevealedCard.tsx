import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import CardTile from '@/components/cards/Card';
import { cardHeight } from '@/components/cards/seasons';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { TierBadge } from '@/components/ui/TierBadge';
import type { Card, CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { glowOf } from '../tierLook';
import { Calls } from './Calls';
import { Glimmer } from './Glimmer';
import { entering, glowing, naming, type Phase, UNSEEN } from './motion';
import { ScoreGain } from './ScoreGain';

interface Props {
  card: Card;
  template: CardTemplate;
  phase: Phase;
  /** Of its tier. */
  color: string;
}

/** What stands above and below the card on the screen. */
const AROUND = 290;

export function RevealedCard({ card, template, phase, color }: Props) {
  const isCurrent = phase === 'revealed';
  const { width: windowWidth, height: windowHeight } = useWindowDimensions();
  const shape = cardHeight(template, 1);
  // On a short screen the card makes room for its name.
  const width = Math.min(windowWidth / 1.25, (windowHeight - AROUND) / shape);
  const glow = glowOf(template);
  return (
    <View style={styles.item}>
      <Animated.View style={[styles.names, !isCurrent && styles.unseen, isCurrent && naming]}>
        <ScoreGain item={card} isCurrent={isCurrent} />
        <View style={styles.badges}>
          {template.treatment?.tier && (
            <View style={styles.tier}>
              <TierBadge tier={template.treatment.tier} />
            </View>
          )}
          <EditionBadge edition={template.inCirculation} />
        </View>
        <Text numberOfLines={1} style={styles.title}>
          {template.title}
        </Text>
      </Animated.View>
      <View style={{ width, height: width * shape }}>
        <Glimmer color={color} phase={phase} />
        <Animated.View style={[phase === 'waiting' && styles.waiting, isCurrent && entering]}>
          {glow !== undefined && (
            <Animated.View style={[styles.glow, isCurrent && glowing]}>
              <PlatformImage source={glow} contentFit="fill" style={styles.fill} />
            </Animated.View>
          )}
          <CardTile card={{ ...card, cardTemplate: template }} width={width} imageSize="large" thumbnail />
          {isCurrent && <Calls item={card} />}
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center' },
  names: { alignItems: 'center', marginBottom: space.m },
  badges: { flexDirection: 'row', gap: space.s },
  // The ground has the tier's colour as well.
  tier: { borderRadius: corner.badge, backgroundColor: colors.darkerPurple75 },
  title: { ...texts.heading, marginTop: space.s, paddingHorizontal: space.page },
  unseen: { opacity: 0 },
  waiting: { opacity: UNSEEN },
  glow: { position: 'absolute', top: '-7%', left: '-10%', width: '120%', height: '114%' },
  fill: { width: '100%', height: '100%' },
});
