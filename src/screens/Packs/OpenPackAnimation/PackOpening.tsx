import { useEffect, useState } from 'react';
import { imageSource, imageUrlFromList } from '@/components/ui/images';
import { Loader } from '@/components/ui/Loader';
import { useCardTemplates } from '@/data/queryHooks';
import type { PackContents } from '@/data/records';
import { dismissModal, useBack } from '@/navigation/navigator';
import { type OpenablePack, viewPackContent } from '@/routes/packs';
import { cardTemplateIdsOf, itemsOf } from '../items';
import { pictureOf, preload, useIsLoaded } from '../preload';
import { tierLook } from '../tierLook';
import { useHandOver } from '../useHandOver';
import { OpeningFailed } from './OpeningFailed';
import { OpeningVideo } from './OpeningVideo';
import { OpenPackFallbackAnimation } from './OpenPackFallbackAnimation';
import { useOpening } from './useOpening';

interface Props {
  componentId: string;
  pack: OpenablePack;
}

const NOTHING: PackContents = { cards: [], stickers: [] };

/** Opens a pack, plays its opening and hands its contents to the reveal. */
export function PackOpening({ componentId, pack }: Props) {
  const { packTemplate } = pack;
  const { contents, failure, open } = useOpening(pack);
  const video = packTemplate.videos?.find(({ name }) => name === 'openAnimationApp');
  // The built-in animation cracks the pack's own picture, so that has to be there.
  const packPicture = imageUrlFromList(packTemplate.images, { name: 'image' }) ?? undefined;
  const isReady = useIsLoaded(video ? undefined : packPicture);
  const { isHere, isCovered, handOver } = useHandOver();

  // While the opening plays, all that the reveal needs is fetched: the film itself comes first.
  const [hasBegun, setHasBegun] = useState(!video);
  const { cards } = contents ?? NOTHING;
  const { data: templates } = useCardTemplates(cardTemplateIdsOf(cards));
  useEffect(() => {
    if (!hasBegun) return;
    for (const item of itemsOf(contents ?? NOTHING)) {
      const picture = pictureOf(item, templates);
      if (picture) preload(picture).catch(() => undefined);
    }
  }, [hasBegun, contents, templates]);

  const close = () => void dismissModal(componentId);
  useBack(() => {
    if (failure) close();
    return true;
  });

  if (failure) return <OpeningFailed failure={failure} onRetry={open} onClose={close} />;
  if (!contents || !isReady) return <Loader />;
  if (isCovered) return null;

  const reveal = () => handOver(() => viewPackContent({ componentId, contents, packTemplate }));
  if (video) {
    return (
      <OpeningVideo
        source={imageSource(video.url)}
        isPlaying={isHere}
        onReady={() => setHasBegun(true)}
        onEnd={reveal}
      />
    );
  }
  const best = (templates ?? []).map(tierLook).reduce((one, other) => (other.rank > one.rank ? other : one), {
    ...tierLook(),
  });
  return <OpenPackFallbackAnimation packTemplate={packTemplate} color={best.color} onEnd={reveal} />;
}
