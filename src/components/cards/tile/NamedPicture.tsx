import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { PictureSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';

interface Props {
  source: PictureSource | null;
  /** Stands in a frame where the picture can't be had. */
  name: string;
  style?: StyleProp<ViewStyle>;
}

/** A sticker's or a pack's picture. */
export function NamedPicture({ source, name, style }: Props) {
  const [failed, setFailed] = useState<string>();
  const address = source?.uri;
  const hasPicture = address !== undefined && address !== failed;
  return (
    <View style={style}>
      {address !== undefined && (
        <PlatformImage
          source={source}
          contentFit="contain"
          style={styles.picture}
          onLoad={() => setFailed(undefined)}
          onError={() => setFailed(address)}
        />
      )}
      {!hasPicture && (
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
  picture: { width: '100%', height: '100%' },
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
