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
  /** There is nothing to reveal yet: the film is fetched, but nobody sees it. */
  isHeld?: boolean;
  /** False: it has to be seen to its end. */
  canSkip?: boolean;
  isMuted?: boolean;
  /** From 0 to 1. */
  volume?: number;
  /** The film has all it needs of the connection to begin. */
  onReady?: () => void;
  /** At the film's end, when the user has seen enough, or when it doesn't come. */
  onEnd: () => void;
  /** It can't be played; by default that is its end. */
  onError?: () => void;
}

/** A film over the whole screen. */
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
