import { imageSourceFromList } from '@/components/ui/images';
import type { PackTemplate } from '@/data/records';
import { NamedPicture } from './tile/NamedPicture';

interface Props {
  packTemplate?: Pick<PackTemplate, 'name' | 'images'> | null;
  /** Without it the picture is as wide as its parent's height allows. */
  width?: number;
  /** Loads the small variant. */
  thumbnail?: boolean;
  /** Keeps clear of the parent's edges, in place of filling its height. */
  tradePack?: boolean;
}

/** Width to height. */
export const PACK_RATIO = 0.59;

/** A pack's picture; its name where the picture can't be had. */
export function PackTemplateImage({ packTemplate, width, thumbnail = false, tradePack = false }: Props) {
  if (!packTemplate) return null;
  return (
    <NamedPicture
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
