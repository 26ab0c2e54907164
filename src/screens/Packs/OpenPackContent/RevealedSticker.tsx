/*
 * Draws one sticker of the reveal, with its title above it and a round glimmer behind it. As with
 * cards, the phase selects between the waiting opacity, the entrance and the callouts. Unlike a
 * card, a sticker brings its own template and mounts its texts only when it is revealed.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ItemFace } from '@/components/cards/ItemFace';
import { Callouts } from '@/components/reveal/Callouts';
import { isNew } from '@/components/reveal/items';
import { itemEntrance, type Phase, tierGlowEntrance, UNSEEN } from '@/components/reveal/motion';
import type { NewSticker } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { Glimmer } from './Glimmer';
import { ScoreGain } from './ScoreGain';

interface Props {
  sticker: NewSticker;
  phase: Phase;
  color: string;
}

export function RevealedSticker({ sticker, phase, color }: Props) {
  const isCurrent = phase === 'revealed';
  // About 74% of the window's width: 270 points give 200. No height is set, so it follows from the
  // face.
  const width = useWindowDimensions().width / 1.35;
  // ScoreGain is left out for a sticker that isn't new, because its line would take up height even
  // when empty.
  return (
    <View style={styles.item}>
      {isCurrent && (
        <Animated.View style={[styles.names, tierGlowEntrance]}>
          {isNew(sticker) && <ScoreGain item={sticker} isCurrent />}
          <Text numberOfLines={1} accessibilityLiveRegion="polite" style={styles.title}>
            {sticker.stickerTemplate.title}
          </Text>
        </Animated.View>
      )}
      <View style={{ width }}>
        <Glimmer color={color} phase={phase} isRound />
        <Animated.View style={[phase === 'waiting' && styles.waiting, isCurrent && itemEntrance]}>
          <ItemFace stickerTemplate={sticker.stickerTemplate} fullSticker={sticker} width={width} />
          {isCurrent && <Callouts item={sticker} />}
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center' },
  names: { alignItems: 'center', marginBottom: space.page },
  waiting: { opacity: UNSEEN },
  title: { ...texts.heading, paddingHorizontal: space.page },
});
