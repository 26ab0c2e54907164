import { Image } from 'expo-image';
import { Platform } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';

/** Size limit of the cache for decoded images, in bytes. Android has a limit by default; iOS would fill its memory. */
const MAX_CACHE_SIZE = 100_000_000;
if (Platform.OS === 'ios') Image.configureCache({ maxMemoryCost: MAX_CACHE_SIZE });

export interface CardImageProps {
  url: string | undefined;
  width: number;
  height: number;
  style?: { position: 'absolute'; left: number; top: number };
  onLoad: () => void;
  onError: () => void;
}

export function CardImage({ url, width, height, style, ...events }: CardImageProps) {
  return (
    <PlatformImage
      source={{ uri: url, priority: 'high' }}
      recyclingKey={url}
      // With only the disk cache, tiles would be empty for a moment when the user scrolls back.
      cachePolicy="memory-disk"
      contentFit="contain"
      style={[{ width, height }, style]}
      {...events}
    />
  );
}
