import { StyleSheet, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { PackTemplate } from '@/data/records';

interface Props {
  packTemplate?: PackTemplate | null;
  thumbnail?: boolean;
}

export function PackStoreImage({ packTemplate, thumbnail = false }: Props) {
  if (!packTemplate) return null;
  const { images } = packTemplate;
  const source =
    imageSourceFromList(images, { name: 'pack-store' }, thumbnail) ??
    imageSourceFromList(images, { name: 'image' }, thumbnail);
  return (
    <View style={styles.box}>
      <PlatformImage
        source={source}
        // The store's list may have loaded this image already.
        placeholder={thumbnail ? undefined : imageSourceFromList(images, { name: 'image' }, true)}
        contentFit="contain"
        placeholderContentFit="contain"
        style={styles.image}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', aspectRatio: 0.59 },
  image: { width: '100%', height: '100%' },
});
