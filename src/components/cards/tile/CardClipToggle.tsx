import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageUrl } from '@/components/ui/images';
import type { CardTemplate } from '@/data/records';
import { t } from '@/translations/t';
import { CardVideo } from '../faces/CardVideo';
import type { ShownCard } from '../types';

interface Props {
  card: ShownCard;
  thumbnail: boolean;
  width: number;
  height: number;
  children: ReactNode;
}

/** A player can have a different clip for each card design (`treatment`). */
const clipOf = ({ treatment, treatmentId = -1, player }: CardTemplate) =>
  treatment?.variation === 'csgo_clip'
    ? player?.videos?.find((video) => video.treatmentId === treatmentId)?.url
    : undefined;

export function CardClipToggle({ card, thumbnail, width, height, children }: Props) {
  const [isClipShown, setIsClipShown] = useState(false);
  const clip = !thumbnail && card.cardTemplate ? clipOf(card.cardTemplate) : undefined;
  if (!clip) return children;
  return (
    <DebouncedButton
      accessibilityLabel={isClipShown ? t('cards:showCard', 'Show card') : t('cards:playClip', 'Play clip')}
      style={[styles.button, { width, height }]}
      onPress={() => setIsClipShown(!isClipShown)}
    >
      <View style={{ opacity: isClipShown ? 0 : 1 }}>{children}</View>
      <View style={[styles.clip, { width, height, opacity: isClipShown ? 1 : 0 }]} pointerEvents="none">
        <CardVideo
          source={imageUrl(clip)}
          loop
          autoplay={isClipShown}
          fit="contain"
          style={{ width, height }}
        />
      </View>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', overflow: 'visible' },
  clip: { position: 'absolute', zIndex: 10, borderRadius: 20, overflow: 'hidden' },
});
