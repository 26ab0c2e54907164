/*
 * Shows a streamer's portrait that gives way to a video clip. `isPlaying` controls the button's
 * label, the portrait and the playback together, and the end of the clip sets it back, which
 * brings the portrait back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { t } from '@/translations/t';
import { CardVideo } from '../CardVideo';
import { box, WHOLE_CARD } from './blocks';
import type { FaceContent } from './content';

/** A tap plays the clip with sound, and another tap pauses it. */
export function StreamerClip({ content }: { content: FaceContent }) {
  const [isPlaying, setIsPlaying] = useState(false);
  const { images, videos } = content;
  const clip = videos.streamer('portrait')?.uri;
  // The border is outside of the condition and has a higher `zIndex` than the clip, so it frames
  // both the portrait and the video.
  const portrait = (
    <>
      {!isPlaying && (
        <PlatformImage source={images.streamer('portrait')} contentFit="contain" style={WHOLE_CARD} />
      )}
      <PlatformImage source={images.treatment('border')} contentFit="contain" style={styles.border} />
    </>
  );
  // Without a clip, there is nothing to play, so the area isn't a button.
  if (!clip) return <View style={styles.area}>{portrait}</View>;
  // While paused, the video is only transparent. Removing it instead would create a new player
  // with each tap.
  return (
    <DebouncedButton
      accessibilityLabel={isPlaying ? t('cards:showCard', 'Show card') : t('cards:playClip', 'Play clip')}
      style={styles.area}
      onPress={() => setIsPlaying(!isPlaying)}
    >
      <View style={[styles.clip, !isPlaying && styles.hidden]} pointerEvents="none">
        <CardVideo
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
  area: { ...WHOLE_CARD, zIndex: 3 },
  border: { ...WHOLE_CARD, zIndex: 3 },
  clip: box(6.3, 3.2, 87.4, 93.6, { borderRadius: 5, overflow: 'hidden', zIndex: 2 }),
  hidden: { opacity: 0 },
  fill: { width: '100%', height: '100%' },
});
