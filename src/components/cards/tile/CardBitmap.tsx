import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ShownCard } from '../types';
import { FinishedImage } from './FinishedImage';
import { KnownPicture } from './KnownPicture';
import { NamedFace } from './NamedFace';
import { overFrame, WaitingFrame } from './TileFrame';
import { useImageState } from './useImageState';

interface Props {
  card: ShownCard;
  /** Of the finished picture. */
  address: string | undefined;
  width: number;
  height: number;
  isFaint?: boolean;
  /** Until the picture has come, one that is known takes its place. For few cards: a long list has no time for that. */
  hasStandIn?: boolean;
  /** Written on the picture, once that is there. */
  children?: ReactElement[];
}

/** A card's finished picture; until it has come, a thin frame, and the card's name if it can't be had. */
export function CardBitmap({ card, address, width, height, isFaint, hasStandIn, children = [] }: Props) {
  const { isThere, hasFailed, ...events } = useImageState(address, children.length > 0);
  const style = isFaint && styles.faint;
  const place = overFrame(width);
  return hasFailed ? (
    <NamedFace card={card} width={width} height={height} style={style} />
  ) : (
    <WaitingFrame template={card.cardTemplate} width={width} height={height} style={style}>
      {hasStandIn && <KnownPicture key={address} card={card} width={width} height={height} />}
      <FinishedImage address={address} width={width} height={height} style={place} {...events} />
      {isThere && children.length > 0 && <View style={[place, { width, height }]}>{children}</View>}
    </WaitingFrame>
  );
}

const styles = StyleSheet.create({ faint: { opacity: 0.3 } });
