/*
 * Lays a card's signature over its face without catching the touches meant for what is below.
 */
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';

interface Props {
  signatureImage?: string;
  /** By default, the image covers the whole card: it is transparent around the signature. */
  style?: StyleProp<ImageStyle>;
}

export function SignatureBlock({ signatureImage, style = styles.signature }: Props) {
  // An empty string counts as no signature, too.
  if (!signatureImage) return null;
  return (
    <PlatformImage
      source={imageSource(signatureImage)}
      contentFit="contain"
      style={style}
      pointerEvents="none"
    />
  );
}

/**
 * The high `zIndex` keeps the signature above siblings with lower values.
 */
const styles = StyleSheet.create({
  signature: { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%', zIndex: 10 },
});
