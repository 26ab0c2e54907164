/*
 * Passes its props on to `VideoView`, but allows autoplay only if the caller does and the screen
 * is shown.
 */
import type { ComponentProps } from 'react';
import { useIsShown } from '@/navigation/navigator';
import { VideoView } from '@/platform/VideoView';

/** Pauses while another screen covers the card. */
export function CardVideo({ autoplay = true, ...props }: ComponentProps<typeof VideoView>) {
  const isShown = useIsShown();
  return <VideoView {...props} autoplay={autoplay && isShown} />;
}
