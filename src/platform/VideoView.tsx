import { useEventListener } from 'expo';
import { VideoView as NativeVideoView, useVideoPlayer, type VideoSource } from 'expo-video';
import { useEffect, useRef } from 'react';
import { Platform, type StyleProp, type ViewStyle } from 'react-native';
import { onForeground } from './foreground';

interface Props {
  /** An imported file or a URL. */
  source: VideoSource;
  muted?: boolean;
  loop?: boolean;
  /** Changing it starts or pauses the video. */
  autoplay?: boolean;
  fit?: 'cover' | 'contain' | 'fill';
  /** From 0 to 1. */
  volume?: number;
  /** Called when enough has loaded to start the video, or to continue it. */
  onReady?: () => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
}

const HARMLESS_ERRORS = ['AbortError', 'NotSupportedError'];

if (Platform.OS === 'web') {
  // If a video is paused or removed while it starts, or fails to load, the browser rejects a promise that `expo-video`
  // doesn't handle. These rejections are harmless, so keep them out of the console.
  window.addEventListener('unhandledrejection', (event) => {
    const { reason } = event;
    if (reason instanceof DOMException && HARMLESS_ERRORS.includes(reason.name)) event.preventDefault();
  });
}

export function VideoView({
  source,
  muted = false,
  loop = false,
  autoplay = true,
  fit = 'cover',
  volume = 1,
  onReady,
  onEnd,
  onError,
  style,
}: Props) {
  const player = useVideoPlayer(source);
  const hasEnded = useRef(false);

  useEffect(() => {
    player.muted = muted;
    player.loop = loop;
    player.volume = volume;
  }, [player, muted, loop, volume]);

  useEffect(() => {
    hasEnded.current = false;
    if (!autoplay) {
      player.pause();
      return;
    }
    player.play();
    // Phones pause all videos when the app goes to the background, and don't resume them.
    return onForeground(() => {
      if (!hasEnded.current) player.play();
    });
  }, [player, autoplay]);

  useEventListener(player, 'playToEnd', () => {
    hasEnded.current = !loop;
    onEnd?.();
  });
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'readyToPlay') onReady?.();
    if (status === 'error') onError?.(new Error(error?.message ?? 'The video can’t be played'));
  });

  return (
    <NativeVideoView
      player={player}
      style={style}
      contentFit={fit}
      nativeControls={false}
      playsInline
      allowsPictureInPicture={false}
      allowsVideoFrameAnalysis={false}
      // Android's default view doesn't support opacity, rounded corners or animations.
      surfaceType="textureView"
    />
  );
}
