import { Image, type ImageProps, type ImageSource } from 'expo-image';
import { useState } from 'react';
import { type ColorValue, type ImageStyle, Platform, type StyleProp, StyleSheet } from 'react-native';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';

type Priority = 'low' | 'normal' | 'high';

interface Props extends Omit<ImageProps, 'source' | 'style' | 'tintColor'> {
  source?: (ImageSource & { priority?: Priority }) | number | null;
  style?: StyleProp<ImageStyle>;
  /** Replaces the color of everything that isn't transparent. Can also be part of `style`. */
  tintColor?: ColorValue;
}

export const resizeMode = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'stretch',
  center: 'center',
} as const;

export const priority = { low: 'low', normal: 'normal', high: 'high' } as const satisfies Record<
  string,
  Priority
>;

/**
 * Label of images that are only decoration. Without one, screen readers in browsers would read out the file name.
 */
const NO_LABEL = Platform.OS === 'web' ? '' : undefined;

const fullSizeUrl = (url: string) => url.replace(/_thumb(\.\w+)$/, '$1');

/**
 * An image, bundled or from the network. Use this for all images on screens:
 * - Downloaded images are cached.
 * - If a thumbnail is missing, the full-size image is shown instead.
 * - If an image can't be loaded, it is requested again once the service has recovered.
 */
export function PlatformImage({
  source,
  style,
  tintColor,
  accessibilityLabel = NO_LABEL,
  onError,
  ...rest
}: Props) {
  const { tintColor: styleTint, ...flatStyle } = StyleSheet.flatten(style) ?? {};
  const tint = tintColor ?? styleTint;
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const [missingUrl, setMissingUrl] = useState<string>();
  const url = typeof source === 'object' ? source?.uri : undefined;
  const isMissing = url !== undefined && url === missingUrl;
  // Browsers show a frame for an image without a URL.
  const shown = typeof source === 'object' && source && 'uri' in source && !url ? null : source;
  useRetryOnRecovery(hasFailed, () => {
    setHasFailed(false);
    setMissingUrl(undefined);
    setAttempt((count) => count + 1);
  });
  return (
    <Image
      key={attempt}
      priority={typeof source === 'object' ? source?.priority : undefined}
      // Otherwise, dragging a card or carousel with the mouse would drag the image out of it.
      draggable={false}
      {...rest}
      accessibilityLabel={accessibilityLabel}
      onError={(event) => {
        if (url && !isMissing && fullSizeUrl(url) !== url) {
          setMissingUrl(url);
          return;
        }
        setHasFailed(true);
        onError?.(event);
      }}
      source={isMissing ? { uri: fullSizeUrl(url) } : shown}
      style={flatStyle}
      tintColor={typeof tint === 'string' ? tint : undefined}
    />
  );
}
