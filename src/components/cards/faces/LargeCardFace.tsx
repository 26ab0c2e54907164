import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { useServiceReturn } from '@/network/useServiceReturn';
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

/** Stays the picture that lists show until all layers have come. */
function CoveredFace({ card, width, height, ghost }: Props) {
  const areLayersThere = useFetched(layersOf(card));
  return (
    <>
      {areLayersThere && <LayeredCardFace card={card} width={width} ghost={ghost} />}
      <FaceCover isLoading={!areLayersThere} stay={DRAWING} width={width} height={height}>
        <RenderedCardFace card={card} width={width} size="large" isFaint={ghost} />
      </FaceCover>
    </>
  );
}

/** Whether all of these pictures are on the phone. After a failure they are asked for again when the service is back. */
function useFetched(addresses: string[]): boolean {
  const [end, setEnd] = useState<'there' | 'missing'>();
  useEffect(() => {
    if (end) return;
    const settle = (areThere: boolean) => setEnd(areThere ? 'there' : 'missing');
    Image.prefetch(addresses).then(settle, () => settle(false));
  }, [end]);
  useServiceReturn(end === 'missing', () => setEnd(undefined));
  return end === 'there';
}
