import LottieView, { type AnimationObject } from 'lottie-react-native';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VectorAnimationProps {
  /** An imported Lottie file. */
  source: AnimationObject;
  loop?: boolean;
  autoplay?: boolean;
  /** 2 plays the animation twice as fast. */
  speed?: number;
  fit?: 'cover' | 'contain';
  style?: StyleProp<ViewStyle>;
}

export function VectorAnimation({
  source,
  loop = false,
  autoplay = true,
  speed = 1,
  fit = 'contain',
  style,
}: VectorAnimationProps) {
  return (
    <LottieView
      source={source}
      loop={loop}
      autoPlay={autoplay}
      speed={speed}
      resizeMode={fit}
      style={style}
    />
  );
}
