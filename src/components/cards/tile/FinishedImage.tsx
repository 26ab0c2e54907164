import { Image } from 'expo-image';
import { Platform } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';

/** Bytes of unpacked pictures to keep. Android sets its own limit, iOS none before its memory is full. */
const MEMORY = 100_000_000;
if (Platform.OS === 'ios') Image.configureCache({ maxMemoryCost: MEMORY });

export interface FinishedImageProps {
  address: string | undefined;
  width: number;
  height: number;
  style?: { position: 'absolute'; left: number; top: number };
  onLoad: () => void;
  onError: () => void;
}

/** The picture that fills a tile. Until it has come, what lies under it is seen. */
export function FinishedImage({ address, width, height, style, ...events }: FinishedImageProps) {
  return (
    <PlatformImage
      source={{ uri: address, priority: 'high' }}
      recyclingKey={address}
      // From the disk alone a list that is scrolled back would show empty tiles for a moment.
      cachePolicy="memory-disk"
      contentFit="contain"
      style={[{ width, height }, style]}
      {...events}
    />
  );
}
