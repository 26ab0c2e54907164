/*
 * Lays out the template's title, the card, the points gained and the caller's children in a
 * scrolling column. The card is sized in two passes: the stage first takes the height that is left
 * and reports it through onLayout, then the card is drawn at a width that fits. The title, the
 * card and the points each enter with their own timing.
 */
import scoreIcon from '@assets/images/icons/score_icon.png';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import CardTile from '@/components/cards/Card';
import { cardHeight } from '@/components/cards/seasons';
import { TierGlow } from '@/components/cards/TierGlow';
import { Callouts } from '@/components/reveal/Callouts';
import { fadeInUpward } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { pointsOf } from '@/data/format/points';
import type { Card, CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  card: Card;
  /**
   * Takes the place of the card's own cardTemplate when the tile is drawn.
   */
  template: CardTemplate;
  children?: ReactNode;
}

/** The digital card that belongs to a physical one. */
export function DigitalTwin({ card, template, children }: Props) {
  const { width: windowWidth } = useWindowDimensions();
  // On short screens, the card shrinks to leave room for the texts around it.
  const [availableHeight, setAvailableHeight] = useState(0);
  // cardHeight for a width of 1 serves as the ratio of height to width. With a ratio of 1.4, a
  // window 400 wide allows 320, but an available height of 280 allows only 200, so the width is
  // 200. Before the first layout this is 0, and the stage stays empty.
  const width = Math.min(0.8 * windowWidth, availableHeight / cardHeight(template, 1));
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <Animated.View entering={fadeInUpward(300, 500)}>
        <Text style={styles.title}>{template.title}</Text>
      </Animated.View>
      <View
        onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)}
        style={styles.stage}
      >
        {availableHeight > 0 && (
          <Animated.View style={arriving}>
            <TierGlow template={template} width={width} height={cardHeight(template, width)} />
            <CardTile card={{ ...card, cardTemplate: template }} width={width} imageSize="large" />
            <Callouts item={card} delay={1000} />
          </Animated.View>
        )}
      </View>
      {card.isNewCardTemplate && (
        <Animated.View entering={FadeIn.delay(500)}>
          <View style={styles.gain}>
            <PlatformImage source={scoreIcon} tintColor={colors.darkGreen} style={styles.score} />
            <Text style={styles.points}>{`+${pointsOf(card)}`}</Text>
          </View>
        </Animated.View>
      )}
      {children}
    </ScrollView>
  );
}

/**
 * The pop runs from 500 to 800 ms after the card is mounted, with its peak of 1.04 at 710 ms, so
 * it is over before the 1000 ms delay given to Callouts.
 */
const arriving = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0.8 }] },
    '70%': { opacity: 1, transform: [{ scale: 1.04 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: 300,
  animationDelay: 500,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'backwards',
} as const;

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: space.m, padding: space.page },
  title: { ...fontWeightExtraBold(), color: colors.white, fontSize: 18, textAlign: 'center' },
  // Takes the height that is left, whatever the card's own height is.
  stage: { flexGrow: 1, flexBasis: 0, minHeight: 160, justifyContent: 'center' },
  gain: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  score: { width: 24, height: 24 },
  points: { color: colors.white, fontFamily: 'Russo One', fontSize: 30 },
});
