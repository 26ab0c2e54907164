/*
 * Provides the building blocks from which card designs are put together. A factory such as
 * `imageBlock` takes a function that picks a value from the content and returns a block, which is
 * called later with a card's content and a style. A block whose value is missing renders nothing,
 * so designs don't have to check for images, videos or texts.
 */
import type { ReactNode } from 'react';
import type { RemoteImageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { CardVideo } from '../CardVideo';
import { FittedText, textWidth } from '../FittedText';
import { SignatureBlock } from '../SignatureBlock';
import type { BlockStyle } from '../textStyles';
import type { FaceContent } from './content';

/** Renders one element of a card's face, such as the portrait or the mint number. */
export type Block = (content: FaceContent, style: BlockStyle | undefined) => ReactNode;

/**
 * A missing style doesn't stop the image, unlike in `textBlock`.
 */
export const imageBlock =
  (sourceOf: (content: FaceContent) => RemoteImageSource | null): Block =>
  (content, style) => {
    const source = sourceOf(content);
    return source && <PlatformImage source={source} contentFit="contain" style={style} />;
  };

export const videoBlock =
  (sourceOf: (content: FaceContent) => RemoteImageSource | null, { muted }: { muted: boolean }): Block =>
  (content, style) => {
    // Videos are found with the same kind of lookup as images, but only the `uri` is passed on.
    const url = sourceOf(content)?.uri;
    return url && <CardVideo source={url} muted={muted} loop fit="contain" style={style} />;
  };

export const textBlock =
  (textOf: (content: FaceContent) => string): Block =>
  (content, style) => {
    const text = textOf(content);
    // Without a style, the text is left out.
    return text !== '' && style && <FittedText style={style}>{text}</FittedText>;
  };

/** `mintSize` is the font size of the mint number. */
export const widthBesideMint = ({ baseRatio, mint }: FaceContent, mintSize: number): number =>
  baseRatio / 4.8 - textWidth(mint, mintSize);

/**
 * Passes the signature image on unchecked, so `SignatureBlock` has to deal with a card that has
 * none.
 */
export const signature: Block = ({ card }, style) => (
  <SignatureBlock signatureImage={card.signatureImage} style={style} />
);

/** Position and size are in percent of the card. */
export const box = (
  left: number,
  top: number,
  width: number,
  height: number,
  more: BlockStyle = {},
): BlockStyle => ({
  position: 'absolute',
  left: `${left}%`,
  top: `${top}%`,
  width: `${width}%`,
  height: `${height}%`,
  ...more,
});

/**
 * Shared by many designs. To add a `zIndex`, spread it into a new object, since changing it would
 * affect all of them.
 */
export const WHOLE_CARD = box(0, 0, 100, 100);
