/*
 * Plays a film over the whole screen, covered by a loader until the film is ready. The film's end,
 * a playback error, a tap anywhere, the skip button and a loading time limit all lead to the same
 * `onEnd`. Two of these can follow each other, such as a tap just before the end, so the caller
 * has to cope with repeated calls.
 */
import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loader } from '@/components/ui/Loader';
import { PillButton } from '@/components/ui/PillButton';
import { VideoView } from '@/platform/VideoView';
import { colors } from '@/theme/colors';

interface Props {
  source: ComponentProps<typeof VideoView>['source'];
  isPlaying: boolean;
  /** The film has all it needs of the connection to begin. */
  onReady?: () => void;
  /** At the video's end, or when the user has seen enough, or when it can't be played. */
  onEnd: () => void;
}

/** A film that hasn't begun by then won't. */
const LONGEST_LOADING = 8000;

export function OpeningVideo({ source, isPlaying, onReady, onEnd }: Props) {
  // Goes from false to true once and never back. It removes the loader and also cancels the time
  // limit.
  const [isLoaded, setIsLoaded] = useState(false);
  const { bottom } = useSafeAreaInsets();
  // Lets the timer call the latest `onEnd` without being an effect dependency. Otherwise a parent
  // passing a new function on each render would restart the 8 seconds each time.
  const giveUp = useEffectEvent(onEnd);
  useEffect(() => {
    // When the film becomes ready, the cleanup of the previous run clears the timer and this run
    // sets no new one. Unmounting clears it too.
    if (isLoaded) return;
    const limit = setTimeout(() => giveUp(), LONGEST_LOADING);
    return () => clearTimeout(limit);
  }, [isLoaded]);

  return (
    <View style={StyleSheet.absoluteFill}>
      <Pressable accessible={false} tabIndex={-1} onPress={onEnd} style={StyleSheet.absoluteFill}>
        <VideoView
          source={source}
          autoplay={isPlaying}
          volume={0.6}
          onReady={() => {
            setIsLoaded(true);
            onReady?.();
          }}
          onEnd={onEnd}
          onError={onEnd}
          style={styles.video}
        />
      </Pressable>
      {!isLoaded && (
        <View pointerEvents="none" style={styles.loader}>
          <Loader />
        </View>
      )}
      <PillButton
        label="SKIP ANIMATION"
        translationKey="button_skipAnimation"
        onPress={onEnd}
        style={[styles.skip, { bottom: 24 + bottom }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  video: { width: '100%', height: '100%' },
  loader: { ...StyleSheet.absoluteFill, backgroundColor: colors.darkerPurple },
  skip: { position: 'absolute', alignSelf: 'center', backgroundColor: colors.darkPurple75 },
});
