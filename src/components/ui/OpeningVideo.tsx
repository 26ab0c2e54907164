import { type ComponentProps, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { acceptPress } from '@/platform/repeatedTaps';
import { VideoView } from '@/platform/VideoView';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { Loader } from './Loader';
import { PillButton } from './PillButton';
import { useTimeout } from './useTimeout';

interface Props {
  source: ComponentProps<typeof VideoView>['source'];
  isPlaying: boolean;
  /** Set this while the content that the video reveals is still loading. The video then waits behind a loader. */
  isHeld?: boolean;
  canSkip?: boolean;
  isMuted?: boolean;
  /** From 0 to 1. */
  volume?: number;
  /** Called when the video has loaded enough to start. Start other downloads only then, or they would delay it. */
  onReady?: () => void;
  /** Called when the video ends, when the user skips it, or if it takes too long to load. */
  onEnd: () => void;
  /** Called if the video can't be played. By default, `onEnd`. */
  onError?: () => void;
}

export function OpeningVideo({
  source,
  isPlaying,
  isHeld = false,
  canSkip = true,
  isMuted = false,
  volume = 0.6,
  onReady,
  onEnd,
  onError = onEnd,
}: Props) {
  const [isLoaded, setIsLoaded] = useState(false);
  const { bottom } = useSafeAreaInsets();
  useTimeout(!isLoaded && !isHeld, onEnd);
  return (
    <View style={StyleSheet.absoluteFill}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={!canSkip}
        onPress={(event) => acceptPress(event, { shortCooldown: true }) && onEnd()}
        style={StyleSheet.absoluteFill}
      >
        <VideoView
          source={source}
          autoplay={isPlaying && !isHeld}
          muted={isMuted}
          volume={volume}
          onReady={() => {
            setIsLoaded(true);
            onReady?.();
          }}
          onEnd={onEnd}
          onError={onError}
          style={styles.video}
        />
      </Pressable>
      {(isHeld || !isLoaded) && (
        <View pointerEvents={isHeld ? 'auto' : 'none'} style={styles.loader}>
          <Loader />
        </View>
      )}
      {canSkip && !isHeld && (
        <PillButton
          shortCooldown
          label="SKIP ANIMATION"
          translationKey="button_skipAnimation"
          onPress={onEnd}
          style={[styles.skip, { bottom: space.page + bottom }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  video: { width: '100%', height: '100%' },
  loader: { ...StyleSheet.absoluteFill, backgroundColor: colors.darkerPurple },
  skip: { position: 'absolute', alignSelf: 'center', backgroundColor: colors.darkPurple75 },
});
