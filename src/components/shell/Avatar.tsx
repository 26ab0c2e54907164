import userIcon from '@assets/images/icons/user.png';
import { StyleSheet, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

interface Props {
  /** On the picture host. */
  path: string | undefined;
  size: number;
}

/** What the service says of users without a picture of their own. */
const NO_PICTURE = '/assets/images/default.png';

/** A user's round picture; a figure stands in for it while there is none. */
export function Avatar({ path, size }: Props) {
  const hasPicture = Boolean(path) && path !== NO_PICTURE;
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <PlatformImage
        source={userIcon}
        contentFit="contain"
        style={{ width: size * 0.5, height: size * 0.5, tintColor: colors.inactive }}
      />
      {hasPicture && <PlatformImage source={imageSource(path)} contentFit="cover" style={styles.picture} />}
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
  picture: { position: 'absolute', inset: 0 },
});
