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

/** The card whose owner is asked for it, turning in with the light of its tier. */
export function RequestedCard({ card }: { card: TradeCard | undefined }) {
  const { width: across, height: high } = useWindowDimensions();
  // On the lowest phones the card leaves room for what stands below it.
  const [room, setRoom] = useState(0.5 * high);
  const templateId = card?.cardTemplateId ?? card?.cardTemplate?.id;
  const { data, error, isLoading, refetch } = useCardTemplates(templateId ? [templateId] : []);
  return (
    <View style={styles.place} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
      <LoadedContent
        data={data}
        error={error}
        isLoading={isLoading}
        onRetry={refetch}
        empty={<EmptyMessage message="This card could not be found." />}
      >
        {([template]) => {
          if (!template) return null;
          const width = Math.min(0.8 * across, (room - TITLE_ROOM) / cardHeight(template, 1));
          const height = cardHeight(template, width);
          return (
            <>
              <View style={{ width, height }}>
                {template.categoryId === GAME_CATEGORY && (
                  <TierGlow template={template} width={width} height={height} entrance={glow} />
                )}
                <RotationContainer>
                  <Animated.View style={turnIn}>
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

/** For the name under the card, and air around both. */
const TITLE_ROOM = 76;

const turnIn = {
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
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m },
  title: { ...texts.heading, textAlign: 'center' },
});
