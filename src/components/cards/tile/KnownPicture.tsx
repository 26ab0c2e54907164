import { useState } from 'react';
import { getCardImageUrls } from '../cardImages';
import { sharedImage } from '../faces/rendered/families';
import { isOldSeason } from '../seasons';
import type { ImageSize, ShownCard } from '../types';
import { FinishedImage } from './FinishedImage';
import { LateSpinner } from './LateSpinner';
import { overFrame } from './TileFrame';
import { hasBeenSeen } from './useImageState';

const SIZES: ImageSize[] = ['large', 'medium', 'small'];

function picturesOf(card: ShownCard, size: ImageSize): (string | undefined)[] {
  const { cardTemplate } = card;
  if (isOldSeason(cardTemplate?.properties?.season)) {
    return [cardTemplate && sharedImage(cardTemplate, size)];
  }
  return [getCardImageUrls(card, size).bitmap, getCardImageUrls({ cardTemplate }, size).bitmap];
}

/** The largest picture of the card, or else of its kind, that has been on the screen. */
const largestSeen = (card: ShownCard): string | undefined =>
  SIZES.flatMap((size) => picturesOf(card, size)).find(hasBeenSeen);

interface Props {
  card: ShownCard;
  width: number;
  height: number;
}

const nothing = () => {};

/** Narrower tiles are several at once, and a spinner in each would be unrest. */
const ROOM_FOR_SPINNER = 150;

/** Lies under a picture that is on its way: the one that a tile of the card has just shown, or a spinner. */
export function KnownPicture({ card, width, height }: Props) {
  const [address] = useState(() => largestSeen(card));
  if (!address) return width > ROOM_FOR_SPINNER && <LateSpinner />;
  return (
    <FinishedImage
      address={address}
      width={width}
      height={height}
      style={overFrame(width)}
      onLoad={nothing}
      onError={nothing}
    />
  );
}
