import { useState } from 'react';
import { getCardImageUrls } from '../cardImages';
import { templateImageUrl } from '../faces/rendered/families';
import { isOldSeason } from '../seasons';
import type { ImageSize, ShownCard } from '../types';
import { CardImage } from './CardImage';
import { DelayedSpinner } from './DelayedSpinner';
import { imagePosition } from './TileFrame';
import { hasBeenShown } from './useImageState';

const SIZES: ImageSize[] = ['large', 'medium', 'small'];

function imageUrls(card: ShownCard, size: ImageSize): (string | undefined)[] {
  const { cardTemplate } = card;
  if (isOldSeason(cardTemplate?.properties?.season)) {
    return [cardTemplate && templateImageUrl(cardTemplate, size)];
  }
  return [getCardImageUrls(card, size).bitmap, getCardImageUrls({ cardTemplate }, size).bitmap];
}

/** Returns the URL of the card's largest image that has been shown before, and is therefore probably cached. */
const largestShown = (card: ShownCard): string | undefined =>
  SIZES.flatMap((size) => imageUrls(card, size)).find(hasBeenShown);

interface Props {
  card: ShownCard;
  width: number;
  height: number;
}

const noop = () => {};

/** Narrower tiles have no spinner: several side by side would be distracting. */
const MIN_SPINNER_WIDTH = 150;

export function PlaceholderImage({ card, width, height }: Props) {
  const [url] = useState(() => largestShown(card));
  if (!url) return width > MIN_SPINNER_WIDTH && <DelayedSpinner />;
  return (
    <CardImage
      url={url}
      width={width}
      height={height}
      style={imagePosition(width)}
      onLoad={noop}
      onError={noop}
    />
  );
}
