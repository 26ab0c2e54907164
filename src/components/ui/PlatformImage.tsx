import { Image, type ImageProps, type ImageSource } from 'expo-image';
import { type ColorValue, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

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

/** Every picture of the app, bundled or from the network, which it keeps for the next time. */
export function PlatformImage({ source, style, tintColor, ...rest }: Props) {
  const { tintColor: styleTint, ...flatStyle } = StyleSheet.flatten(style) ?? {};
  const tint = tintColor ?? styleTint;
  return (
    <Image
      priority={typeof source === 'object' ? source?.priority : undefined}
      // A mouse would pull the picture itself along, out of cards and carousels that want to follow it.
      draggable={false}
      {...rest}
      source={source}
      style={flatStyle}
      tintColor={typeof tint === 'string' ? tint : undefined}
    />
  );
}
