import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import { FaceCover } from '../tile/FaceCover';
import type { ShownCard } from '../types';
import { LayeredCardFace } from './LayeredCardFace';
import { layersOf } from './layered/content';
import { RenderedCardFace } from './RenderedCardFace';

interface Props {
  card: ShownCard;
  width: number;
  height: number;
  /** Not owned. */
  ghost?: boolean;
}

/** An older card shown large. */
export function LargeCardFace(face: Props) {
  const { relic, cardTemplate } = face.card;
  // A relic is put together in lists too: its layers are there.
  const isRelic = relic || cardTemplate?.cardType === 'relic';
  return isRelic ? <LayeredCardFace {...face} fullView /> : <CoveredFace {...face} />;
}

/** Phones draw a picture that they have a moment after they are asked to. */
const DRAWING = 300;

/** Stays the picture that lists show until the layers have come, and without its ground altogether. */
function CoveredFace({ card, width, height, ghost }: Props) {
  const areLayersThere = useLayers(card);
  return (
    <>
      {areLayersThere && <LayeredCardFace card={card} width={width} ghost={ghost} />}
      <FaceCover isLoading={!areLayersThere} stay={DRAWING} width={width} height={height}>
        <RenderedCardFace card={card} width={width} size="large" isFaint={ghost} />
      </FaceCover>
    </>
  );
}

/** Whether all of these pictures have come, once each has come or failed: asked for together, one could fail all. */
const fetchEach = async (addresses: string[]): Promise<boolean> =>
  (await Promise.all(addresses.map((address) => Image.prefetch(address).catch(() => false)))).every(Boolean);

/** Whether the card can be put together. A ground that is missing is asked for again when the service is back. */
function useLayers(card: ShownCard): boolean {
  const [end, setEnd] = useState<'there' | 'missing'>();
  useEffect(() => {
    if (end) return;
    const { grounds, others } = layersOf(card);
    Promise.all([fetchEach(grounds), fetchEach(others)]).then(([hasGround]) =>
      setEnd(hasGround ? 'there' : 'missing'),
    );
  }, [end]);
  useRetryOnRecovery(end === 'missing', () => setEnd(undefined));
  return end === 'there';
}
