import { View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { imageRole } from '@/components/cards/tile/imageRole';
import { CACHE_TIMES } from '@/data/cacheTimes';
import { usePackTemplate } from '@/data/queryHooks';
import type { TradePack } from '@/data/records';

/** A pack of a trade, which doesn't tell its name: that stands there if the picture can't be had. */
export function PackImage({ pack: { packTemplate }, width }: { pack: TradePack; width: number }) {
  const { data } = usePackTemplate(packTemplate.id, CACHE_TIMES.catalogue);
  return (
    <View {...imageRole(data?.name)}>
      <PackTemplateImage packTemplate={data ?? { ...packTemplate, name: '' }} width={width} thumbnail />
    </View>
  );
}
