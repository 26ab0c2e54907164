import { StyleSheet } from 'react-native';
import type { ShownCard } from '../types';
import { FinishedPicture } from './FinishedPicture';
import { LateSpinner } from './LateSpinner';
import { NamedFace } from './NamedFace';
import { OVER_FRAME, WaitingFrame } from './TileFrame';
import { usePictureState } from './usePictureState';

interface Props {
  card: ShownCard;
  /** Of the finished picture. */
  address: string | undefined;
  width: number;
  height: number;
  ghost?: boolean;
  /** For a card on its own. A list would have too many of them. */
  hasSpinner?: boolean;
}

/** A card of the newer seasons as the service has drawn it. */
export function CardBitmap({ card, address, width, height, ghost, hasSpinner }: Props) {
  const { hasFailed, ...events } = usePictureState(address);
  const style = ghost && styles.ghost;
  return hasFailed ? (
    <NamedFace card={card} width={width} height={height} style={style} />
  ) : (
    <WaitingFrame template={card.cardTemplate} width={width} height={height} style={style}>
      {hasSpinner && <LateSpinner />}
      <FinishedPicture address={address} width={width} height={height} style={OVER_FRAME} {...events} />
    </WaitingFrame>
  );
}

const styles = StyleSheet.create({ ghost: { opacity: 0.3 } });
