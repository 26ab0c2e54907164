import { useEventListener } from 'expo';
import { VideoView as NativeVideoView, useVideoPlayer, type VideoSource } from 'expo-video';
import { useEffect, useRef } from 'react';
import { Platform, type StyleProp, type ViewStyle } from 'react-native';
import { onForeground } from './foreground';

interface Props {
  /** An imported file or an address. */
  source: VideoSource;
  muted?: boolean;
  loop?: boolean;
  /** False holds the video; a change starts or pauses it. */
  autoplay?: boolean;
  /** `cover` fills the view, `contain` shows the whole picture. */
  fit?: 'cover' | 'contain' | 'fill';
  /** From 0 to 1. */
  volume?: number;
  /** The first picture can be shown. */
  onReady?: () => void;
  /** Played to its end; with `loop` after every round. */
  onEnd?: () => void;
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
}

const BROKEN = ['AbortError', 'NotSupportedError'];

if (Platform.OS === 'web') {
  // A video that is held or removed while it is about to begin, or can't be had, breaks a promise that nobody keeps.
  window.addEventListener('unhandledrejection', (event) => {
    const { reason } = event;
    if (reason instanceof DOMException && BROKEN.includes(reason.name)) event.preventDefault();
  });
}

/** A video without controls. */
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
    // A phone holds all videos when the app leaves the front, and doesn't let them go on by itself.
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
      // Android's default cuts a hole into the window, which knows no opacity, round corners or movement.
      surfaceType="textureView"
    />
  );
}
