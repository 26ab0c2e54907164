import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ShownCard } from '../types';
import { CardFallback } from './CardFallback';
import { CardImage } from './CardImage';
import { PlaceholderImage } from './PlaceholderImage';
import { imagePosition, WaitingFrame } from './TileFrame';
import { useImageState } from './useImageState';

interface Props {
  card: ShownCard;
  url: string | undefined;
  width: number;
  height: number;
  isDimmed?: boolean;
  /** Shows a `PlaceholderImage` until the rendered image covers it. Too slow for long lists. */
  hasPlaceholder?: boolean;
  /** Shown on top of the image once it has loaded. */
  children?: ReactElement[];
}

export function CardBitmap({ card, url, width, height, isDimmed, hasPlaceholder, children = [] }: Props) {
  const { hasLoaded, hasFailed, ...events } = useImageState(url, children.length > 0);
  const style = isDimmed && styles.dimmed;
  const position = imagePosition(width);
  return hasFailed ? (
    <CardFallback card={card} width={width} height={height} style={style} />
  ) : (
    <WaitingFrame template={card.cardTemplate} width={width} height={height} style={style}>
      {hasPlaceholder && <PlaceholderImage key={url} card={card} width={width} height={height} />}
      <CardImage url={url} width={width} height={height} style={position} {...events} />
      {hasLoaded && children.length > 0 && <View style={[position, { width, height }]}>{children}</View>}
    </WaitingFrame>
  );
}

const styles = StyleSheet.create({ dimmed: { opacity: 0.3 } });
