import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import { FaceCover } from '../tile/FaceCover';
import type { ShownCard } from '../types';
import { LayeredCardFace } from './LayeredCardFace';
import { layerUrls } from './layered/content';
import { RenderedCardFace } from './RenderedCardFace';

interface Props {
  card: ShownCard;
  width: number;
  height: number;
  ghost?: boolean;
}

/** The face of an older card that is shown large. */
export function LargeCardFace(face: Props) {
  const { relic, cardTemplate } = face.card;
  // Relic cards, which show an in-game item, have no simpler image to show while they load.
  const isRelic = relic || cardTemplate?.cardType === 'relic';
  return isRelic ? <LayeredCardFace {...face} fullView /> : <CoveredFace {...face} />;
}

/** Milliseconds that phones may take to render images after these have been loaded. */
const RENDER_TIME = 300;

/** Until the card's layers can be shown, shows the image that the service has rendered. */
function CoveredFace({ card, width, height, ghost }: Props) {
  const areLayersLoaded = useLayersLoaded(card);
  return (
    <>
      {areLayersLoaded && <LayeredCardFace card={card} width={width} ghost={ghost} />}
      <FaceCover isLoading={!areLayersLoaded} delay={RENDER_TIME} width={width} height={height}>
        <RenderedCardFace card={card} width={width} size="large" isDimmed={ghost} />
      </FaceCover>
    </>
  );
}

/** Loads each image on its own: a single `prefetch` for all of them could end at the first failure. */
const prefetchAll = async (urls: string[]): Promise<boolean> =>
  (await Promise.all(urls.map((url) => Image.prefetch(url).catch(() => false)))).every(Boolean);

/** Whether the card's layers can be shown. If the background can't be loaded, tries again once the service recovers. */
function useLayersLoaded(card: ShownCard): boolean {
  const [result, setResult] = useState<'loaded' | 'failed'>();
  useEffect(() => {
    if (result) return;
    const { backgrounds, others } = layerUrls(card);
    Promise.all([prefetchAll(backgrounds), prefetchAll(others)]).then(([hasBackground]) =>
      setResult(hasBackground ? 'loaded' : 'failed'),
    );
  }, [result]);
  useRetryOnRecovery(result === 'failed', () => setResult(undefined));
  return result === 'loaded';
}
