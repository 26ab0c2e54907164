import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { t } from '@/translations/t';
import { Film } from '../Film';
import { box, WHOLE } from './blocks';
import type { FaceContent } from './content';

/** A streamer's portrait. A tap plays one round of the clip, with sound; another ends it early. */
export function StreamerClip({ content }: { content: FaceContent }) {
  const [isPlaying, setIsPlaying] = useState(false);
  const { art, films } = content;
  const clip = films.streamer('portrait')?.uri;
  const portrait = (
    <>
      {!isPlaying && <PlatformImage source={art.streamer('portrait')} contentFit="contain" style={WHOLE} />}
      <PlatformImage source={art.treatment('border')} contentFit="contain" style={styles.border} />
    </>
  );
  if (!clip) return <View style={styles.area}>{portrait}</View>;
  return (
    <DebouncedButton
      accessibilityLabel={isPlaying ? t('cards:showCard', 'Show card') : t('cards:playClip', 'Play clip')}
      style={styles.area}
      onPress={() => setIsPlaying(!isPlaying)}
    >
      <View style={[styles.clip, !isPlaying && styles.hidden]} pointerEvents="none">
        <Film
          source={clip}
          loop
          autoplay={isPlaying}
          fit="contain"
          onEnd={() => setIsPlaying(false)}
          style={styles.fill}
        />
      </View>
      {portrait}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  area: { ...WHOLE, zIndex: 3 },
  border: { ...WHOLE, zIndex: 3 },
  clip: box(6.3, 3.2, 87.4, 93.6, { borderRadius: 5, overflow: 'hidden', zIndex: 2 }),
  hidden: { opacity: 0 },
  fill: { width: '100%', height: '100%' },
});
