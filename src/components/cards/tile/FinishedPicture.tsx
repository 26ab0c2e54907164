import { PlatformImage } from '@/components/ui/PlatformImage';

export interface FinishedPictureProps {
  address: string | undefined;
  width: number;
  height: number;
  /** Hides the picture before this one, which a list's view may still show. */
  isLoading: boolean;
  onLoad: () => void;
  onError: () => void;
}

/** The picture that fills a tile. */
export function FinishedPicture({ address, width, height, isLoading: _, ...events }: FinishedPictureProps) {
  return (
    <PlatformImage
      source={{ uri: address, priority: 'high' }}
      recyclingKey={address}
      contentFit="contain"
      style={{ width, height }}
      {...events}
    />
  );
}
