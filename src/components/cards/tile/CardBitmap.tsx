import { StyleSheet } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { getCardImageUrls } from '../cardImages';
import type { PictureSize, ShownCard } from '../types';
import { FinishedPicture } from './FinishedPicture';
import { LoadingCover } from './LoadingCover';
import { NamedFace } from './NamedFace';
import { NeedPill } from './NeedPill';
import { usePictureState } from './usePictureState';

interface Props {
  card: ShownCard;
  width: number;
  height: number;
  imageSize: PictureSize;
  ghost: boolean;
}

/** A card of the newer seasons as the service has drawn it. */
export function CardBitmap({ card, width, height, imageSize, ghost }: Props) {
  const { bitmap } = getCardImageUrls(card, imageSize);
  const { isLoading, hasFailed, events } = usePictureState(bitmap);
  return (
    <>
      {isLoading && <LoadingCover width={width} height={height} />}
      {ghost && (
        <Animated.View style={[styles.mark, appearing]}>
          <NeedPill />
        </Animated.View>
      )}
      <Animated.View style={[appearing, ghost && styles.ghost]}>
        {hasFailed ? (
          <NamedFace card={card} width={width} height={height} />
        ) : (
          <FinishedPicture address={bitmap} width={width} height={height} isLoading={isLoading} {...events} />
        )}
      </Animated.View>
    </>
  );
}

const appearing = {
  animationName: css.keyframes({ from: { opacity: 0 } }),
  animationDuration: 500,
  animationDelay: 500,
  animationFillMode: 'backwards',
} as const;

const styles = StyleSheet.create({
  mark: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  ghost: { opacity: 0.3 },
});
