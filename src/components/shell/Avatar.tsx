/*
 * Shows a user's image in a round disc. A user icon is drawn first and the image covers it, so the
 * icon is what remains for users without an image.
 */
import userIcon from '@assets/images/icons/user.png';
import { StyleSheet, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

interface Props {
  /** Path of the image on the CDN. */
  path: string | undefined;
  /**
   * Width and height of the disc. The icon gets half of it: a size of 44 gives an icon of 22.
   */
  size: number;
}

/** The path that the service may send for users without an image of their own. */
const DEFAULT_IMAGE = '/assets/images/default.png';

export function Avatar({ path, size }: Props) {
  // A missing path, an empty one and the service's default image all count as no image.
  const hasImage = Boolean(path) && path !== DEFAULT_IMAGE;
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <PlatformImage
        source={userIcon}
        contentFit="contain"
        style={{ width: size * 0.5, height: size * 0.5, tintColor: colors.inactive }}
      />
      {hasImage && <PlatformImage source={imageSource(path)} contentFit="cover" style={styles.image} />}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.lightPurple,
  },
  image: { position: 'absolute', inset: 0 },
});
