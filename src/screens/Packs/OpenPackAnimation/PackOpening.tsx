/*
 * Sends the open request on mount and, while it runs, shows the pack's video or a loader. If there
 * is no video or it fails, the built-in animation follows once the contents are known and its
 * materials have settled or time is up. The end of either leads to the reveal. A failure replaces
 * all of this with the failure page, whose retry calls the same `open` again.
 */
import { useState } from 'react';
import { useIsSettled } from '@/components/reveal/imageQueue';
import { imageSource, imageUrlFromList } from '@/components/ui/images';
import { Loader } from '@/components/ui/Loader';
import { OpeningVideo } from '@/components/ui/OpeningVideo';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import { useTimeout } from '@/components/ui/useTimeout';
import { dismissModal, useBack } from '@/navigation/navigator';
import { type OpenablePack, viewPackContent } from '@/routes/packs';
import { OpeningFailed } from './OpeningFailed';
import { OpenPackFallbackAnimation } from './OpenPackFallbackAnimation';
import { RevealPreloader } from './RevealPreloader';
import { useOpening } from './useOpening';
import { usePreloadedReveal } from './usePreloadedReveal';

interface Props {
  componentId: string;
  pack: OpenablePack;
}

/** Opens a pack, plays its video or the built-in animation, and then reveals the contents. */
export function PackOpening({ componentId, pack }: Props) {
  const { packTemplate } = pack;
  const { contents, failure, open } = useOpening(pack);
  const { isHere, isCovered, proceed } = useProceedOnce();

  // Kept in state so that a playback error can clear it. That switches to the built-in animation,
  // brings in the pack's image and ends the wait for the video before preloading.
  const [video, setVideo] = useState(packTemplate.videos?.find(({ name }) => name === 'openAnimationApp'));
  const [isVideoReady, setIsVideoReady] = useState(false);
  // A video doesn't need the pack's image.
  const packImage = (!video && imageUrlFromList(packTemplate.images, { name: 'image' })) || undefined;
  const hasPackImage = useIsSettled(packImage);
  const { areTemplatesSettled, backgrounds, best } = usePreloadedReveal({
    contents,
    firstImage: packImage,
    isWaiting: Boolean(video) && !isVideoReady,
  });
  // With no card templates to load, `areTemplatesSettled` is true at once, even before the
  // contents arrive. The conditions below therefore test `contents` separately.
  const isComplete = hasPackImage && areTemplatesSettled;
  const [isTimeUp, setIsTimeUp] = useState(false);
  // The wait counts from the arrival of the contents, so a slow open request doesn't use it up.
  useTimeout(contents !== undefined && !isComplete, () => setIsTimeUp(true));

  const close = () => void dismissModal(componentId);
  useBack(() => {
    // Returning true marks the press as handled, so back does nothing until the opening has
    // failed.
    if (failure) close();
    return true;
  });

  if (failure) {
    return <OpeningFailed packTemplate={packTemplate} failure={failure} onRetry={open} onClose={close} />;
  }
  if (isCovered) return null;
  const reveal = () => {
    // Does nothing until the contents are there. `proceed` keeps a double tap from opening two
    // reveals.
    if (contents) proceed(() => viewPackContent({ componentId, contents, packTemplate }));
  };
  return (
    <>
      <RevealPreloader backgrounds={backgrounds} />
      {video ? (
        <OpeningVideo
          source={imageSource(video.url)}
          isHeld={!contents}
          isPlaying={isHere}
          onReady={() => setIsVideoReady(true)}
          onEnd={reveal}
          onError={() => setVideo(undefined)}
        />
      ) : contents && (isComplete || isTimeUp) ? (
        <OpenPackFallbackAnimation packTemplate={packTemplate} color={best.color} onEnd={reveal} />
      ) : (
        <Loader />
      )}
    </>
  );
}
