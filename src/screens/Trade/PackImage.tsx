/*
 * Draws a pack of a trade at a given width and labels the image with the pack's name once that is
 * known.
 */
import { View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { imageRole } from '@/components/cards/tile/imageRole';
import { CACHE_TIMES } from '@/data/cacheTimes';
import { usePackTemplate } from '@/data/queryHooks';
import type { TradePack } from '@/data/records';

/** Loads the pack's name, which the trade doesn't include. */
export function PackImage({ pack: { packTemplate }, width }: { pack: TradePack; width: number }) {
  // While there is no data, the template from the trade itself is drawn, so the image doesn't wait
  // for this query.
  const { data } = usePackTemplate(packTemplate.id, CACHE_TIMES.catalogue);
  return (
    <View {...imageRole(data?.name)}>
      <PackTemplateImage packTemplate={data ?? { ...packTemplate, name: '' }} width={width} thumbnail />
    </View>
  );
}
