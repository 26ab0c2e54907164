import { Image, type ImageProps, type ImageSource } from 'expo-image';
import { useState } from 'react';
import { type ColorValue, type ImageStyle, Platform, type StyleProp, StyleSheet } from 'react-native';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';

type Priority = 'low' | 'normal' | 'high';

interface Props extends Omit<ImageProps, 'source' | 'style' | 'tintColor'> {
  /** `priority`: which picture to load first when many are asked for at once. */
  source?: (ImageSource & { priority?: Priority }) | number | null;
  style?: StyleProp<ImageStyle>;
  /** Colours every drawn point; may stand in the style too. */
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

/** Of what only decorates. Without any name a browser would read out the file's. */
const NO_NAME = Platform.OS === 'web' ? '' : undefined;

/** The picture whose small variant this is. */
const wholePicture = (address: string) => address.replace(/_thumb(\.\w+)$/, '$1');

/**
 * Every picture of the app, bundled or from the network, which it keeps for the next time. Where the small variant is
 * missing, the whole picture takes its place. One that failed is asked for again when the service is back.
 */
export function PlatformImage({
  source,
  style,
  tintColor,
  accessibilityLabel = NO_NAME,
  onError,
  ...rest
}: Props) {
  const { tintColor: styleTint, ...flatStyle } = StyleSheet.flatten(style) ?? {};
  const tint = tintColor ?? styleTint;
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const [missing, setMissing] = useState<string>();
  const address = typeof source === 'object' ? source?.uri : undefined;
  const isMissing = address !== undefined && address === missing;
  // A browser draws a frame around a source without an address.
  const shown = typeof source === 'object' && source && 'uri' in source && !address ? null : source;
  useRetryOnRecovery(hasFailed, () => {
    setHasFailed(false);
    setMissing(undefined);
    setAttempt((count) => count + 1);
  });
  return (
    <Image
      key={attempt}
      priority={typeof source === 'object' ? source?.priority : undefined}
      // A mouse would pull the picture itself along, out of cards and carousels that want to follow it.
      draggable={false}
      {...rest}
      accessibilityLabel={accessibilityLabel}
      onError={(event) => {
        if (address && !isMissing && wholePicture(address) !== address) {
          setMissing(address);
          return;
        }
        setHasFailed(true);
        onError?.(event);
      }}
      source={isMissing ? { uri: wholePicture(address) } : shown}
      style={flatStyle}
      tintColor={typeof tint === 'string' ? tint : undefined}
    />
  );
}
