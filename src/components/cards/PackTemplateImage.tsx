import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { PackTemplate } from '@/data/records';

interface Props {
  packTemplate?: PackTemplate | null;
  /** Without it the picture is as wide as its parent's height allows. */
  width?: number;
  /** Loads the small variant. */
  thumbnail?: boolean;
  /** Keeps clear of the parent's edges, in place of filling its height. */
  tradePack?: boolean;
}

/** A pack's picture. */
export function PackTemplateImage({ packTemplate, width, thumbnail = false, tradePack = false }: Props) {
  if (!packTemplate) return null;
  return (
    <PlatformImage
      source={imageSourceFromList(packTemplate.images, { name: 'image' }, thumbnail)}
      contentFit="contain"
      style={[
        { aspectRatio: 0.59 },
        tradePack ? { width: '90%', height: '90%' } : { height: '100%' },
        width !== undefined && { width },
      ]}
    />
  );
}
