import { imageSourceFromList } from '@/components/ui/images';
import type { PackTemplate } from '@/data/records';
import { ItemImage } from './tile/ItemImage';

interface Props {
  packTemplate?: Pick<PackTemplate, 'name' | 'images'> | null;
  /** By default, determined by the parent's size. */
  width?: number;
  thumbnail?: boolean;
  /** Leaves a margin instead of filling the parent's height. */
  tradePack?: boolean;
}

/** Width of a pack's image, divided by its height. */
export const PACK_RATIO = 0.59;

export function PackTemplateImage({ packTemplate, width, thumbnail = false, tradePack = false }: Props) {
  if (!packTemplate) return null;
  return (
    <ItemImage
      source={imageSourceFromList(packTemplate.images, { name: 'image' }, thumbnail)}
      name={packTemplate.name}
      style={[
        { aspectRatio: PACK_RATIO },
        tradePack ? { width: '90%', height: '90%' } : { height: '100%' },
        width !== undefined && { width },
      ]}
    />
  );
}
