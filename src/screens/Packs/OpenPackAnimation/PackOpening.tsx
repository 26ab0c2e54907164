import { useState } from 'react';
import { useIsSettled } from '@/components/reveal/imageQueue';
import { imageSource, imageUrlFromList } from '@/components/ui/images';
import { Loader } from '@/components/ui/Loader';
import { OpeningVideo } from '@/components/ui/OpeningVideo';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import { useTimeout } from '@/components/ui/useTimeout';
import { dismissModal, useBack } from '@/navigation/navigator';
import { type OpenablePack, viewPackContent } from '@/routes/packs';
import { DeckMaterials } from './DeckMaterials';
import { OpeningFailed } from './OpeningFailed';
import { OpenPackFallbackAnimation } from './OpenPackFallbackAnimation';
import { useOpening } from './useOpening';
import { useRevealMaterials } from './useRevealMaterials';

interface Props {
  componentId: string;
  pack: OpenablePack;
}

/** Opens a pack, plays its film, or else the built-in one, and hands its contents to the reveal. */
export function PackOpening({ componentId, pack }: Props) {
  const { packTemplate } = pack;
  const { contents, failure, open } = useOpening(pack);
  const { isHere, isCovered, proceed } = useProceedOnce();

  const [film, setFilm] = useState(packTemplate.videos?.find(({ name }) => name === 'openAnimationApp'));
  const [isFilmReady, setIsFilmReady] = useState(false);
  // The built-in film cracks the pack's own picture, and its light tells of the best card.
  const packPicture = (!film && imageUrlFromList(packTemplate.images, { name: 'image' })) || undefined;
  const hasPicture = useIsSettled(packPicture);
  const { areKnown, grounds, best } = useRevealMaterials({
    contents,
    firstPicture: packPicture,
    isWaiting: Boolean(film) && !isFilmReady,
  });
  const isComplete = hasPicture && areKnown;
  const [isTimeUp, setIsTimeUp] = useState(false);
  useTimeout(contents !== undefined && !isComplete, () => setIsTimeUp(true));

  const close = () => void dismissModal(componentId);
  useBack(() => {
    if (failure) close();
    return true;
  });

  if (failure) {
    return <OpeningFailed packTemplate={packTemplate} failure={failure} onRetry={open} onClose={close} />;
  }
  if (isCovered) return null;
  const reveal = () => {
    if (contents) proceed(() => viewPackContent({ componentId, contents, packTemplate }));
  };
  return (
    <>
      <DeckMaterials grounds={grounds} />
      {film ? (
        <OpeningVideo
          source={imageSource(film.url)}
          isHeld={!contents}
          isPlaying={isHere}
          onReady={() => setIsFilmReady(true)}
          onEnd={reveal}
          onError={() => setFilm(undefined)}
        />
      ) : contents && (isComplete || isTimeUp) ? (
        <OpenPackFallbackAnimation packTemplate={packTemplate} color={best.color} onEnd={reveal} />
      ) : (
        <Loader />
      )}
    </>
  );
}
