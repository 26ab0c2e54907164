import type { ComponentProps } from 'react';
import { useIsShown } from '@/navigation/navigator';
import { VideoView } from '@/platform/VideoView';

/** A film on a card. It rests while another screen covers the card, which stays in the stack. */
export function Film({ autoplay = true, ...film }: ComponentProps<typeof VideoView>) {
  const isShown = useIsShown();
  return <VideoView {...film} autoplay={autoplay && isShown} />;
}
