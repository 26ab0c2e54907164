import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import Card from '@/components/cards/Card';
import { cardHeight } from '@/components/cards/seasons';
import { TierGlow } from '@/components/cards/TierGlow';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { riseIn } from '@/components/ui/entrances';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { RotationContainer } from '@/components/ui/RotationContainer';
import { GAME_CATEGORY } from '@/data/format/categories';
import { useCardTemplates } from '@/data/queryHooks';
import type { TradeCard } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export function RequestedCard({ card }: { card: TradeCard | undefined }) {
  const { width: windowWidth, height: windowHeight } = useWindowDimensions();
  // On small phones, the card shrinks to leave space for the texts and buttons below it.
  const [availableHeight, setAvailableHeight] = useState(0.5 * windowHeight);
  const templateId = card?.cardTemplateId ?? card?.cardTemplate?.id;
  const { data, error, isLoading, refetch } = useCardTemplates(templateId ? [templateId] : []);
  return (
    <View
      style={styles.container}
      onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)}
    >
      <LoadedContent
        data={data}
        error={error}
        isLoading={isLoading}
        onRetry={refetch}
        empty={<EmptyMessage message="We couldn’t find this card." />}
      >
        {([template]) => {
          if (!template) return null;
          const width = Math.min(
            0.8 * windowWidth,
            (availableHeight - TITLE_HEIGHT) / cardHeight(template, 1),
          );
          const height = cardHeight(template, width);
          return (
            <>
              <View style={{ width, height }}>
                {template.categoryId === GAME_CATEGORY && (
                  <TierGlow template={template} width={width} height={height} entrance={glow} />
                )}
                <RotationContainer>
                  <Animated.View style={spinIn}>
                    <Card card={{ ...card, cardTemplate: template }} width={width} imageSize="large" />
                  </Animated.View>
                </RotationContainer>
              </View>
              <Animated.View style={riseIn(300, 500)}>
                <Text style={styles.title}>{template.title}</Text>
              </Animated.View>
            </>
          );
        }}
      </LoadedContent>
    </View>
  );
}

/** Space for the card's name and the margins, in points. */
const TITLE_HEIGHT = 76;

const spinIn = {
  animationName: {
    from: { opacity: 0, transform: [{ perspective: 800 }, { rotateY: '-360deg' }, { scale: 0.3 }] },
    to: { opacity: 1, transform: [{ perspective: 800 }, { rotateY: '0deg' }, { scale: 1 }] },
  },
  animationDuration: 1000,
  animationTimingFunction: cubicBezier(0.175, 0.885, 0.32, 1.275),
  animationFillMode: 'backwards',
} as const;

const glow = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: 1000,
  animationDelay: 500,
  animationTimingFunction: 'ease',
  animationFillMode: 'both',
} as const;

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m },
  title: { ...texts.heading, textAlign: 'center' },
});
