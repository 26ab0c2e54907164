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

/** Phones draw a picture that they have a moment after they are asked to. */
const DRAWING = 300;

/** An older card shown large: as lists show it until all of its layers are there. */
export function LargeCardFace({ card, width, height, ghost }: Props) {
  const areLayersThere = useFetched(layersOf(card));
  const layers = <LayeredCardFace card={card} width={width} ghost={ghost} fullView />;
  // In a list it is put together in the same way.
  if (card.relic || card.cardTemplate?.cardType === 'relic') return layers;
  return (
    <>
      {areLayersThere && layers}
      <FaceCover isLoading={!areLayersThere} stay={DRAWING} width={width} height={height}>
        <RenderedCardFace card={card} width={width} size="large" isFaint={ghost} />
      </FaceCover>
    </>
  );
}

/** Whether all of these pictures are on the phone. Where one failed they are asked for again when the service is back. */
function useFetched(addresses: string[]): boolean {
  const [end, setEnd] = useState<'there' | 'missing'>();
  useEffect(() => {
    if (!end) void Image.prefetch(addresses).then((areThere) => setEnd(areThere ? 'there' : 'missing'));
  }, [end]);
  useServiceReturn(end === 'missing', () => setEnd(undefined));
  return end === 'there';
}
