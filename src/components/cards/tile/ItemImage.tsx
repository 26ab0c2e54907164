import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { RemoteImageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';

interface Props {
  source: RemoteImageSource | null;
  /** Shown in a frame if the image is missing or can't be loaded. */
  name: string;
  style?: StyleProp<ViewStyle>;
}

/** The image of a sticker or pack. */
export function ItemImage({ source, name, style }: Props) {
  const [failedUrl, setFailedUrl] = useState<string>();
  const url = source?.uri;
  const hasImage = url !== undefined && url !== failedUrl;
  return (
    <View style={style}>
      {url !== undefined && (
        <PlatformImage
          source={source}
          contentFit="contain"
          style={styles.image}
          onLoad={() => setFailedUrl(undefined)}
          onError={() => setFailedUrl(url)}
        />
      )}
      {!hasImage && (
        <View style={styles.frame}>
          <Text style={styles.name} numberOfLines={3} adjustsFontSizeToFit>
            {name}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  image: { width: '100%', height: '100%' },
  frame: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: '8%',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.inactive,
    backgroundColor: colors.darkerPurple,
  },
  name: { ...fontWeightBold(), fontSize: 11, lineHeight: 14, color: colors.white, textAlign: 'center' },
});
