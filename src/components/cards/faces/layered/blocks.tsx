import type { ReactNode } from 'react';
import type { PictureSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Film } from '../Film';
import { FittedText, textWidth } from '../FittedText';
import { SignatureBlock } from '../SignatureBlock';
import type { BlockStyle } from '../textStyles';
import type { FaceContent } from './content';

/** Draws one element of a face in its place. */
export type Block = (content: FaceContent, style: BlockStyle | undefined) => ReactNode;

/** A picture, fitted whole into its place. What the lists lack leaves the place clear. */
export const picture =
  (sourceOf: (content: FaceContent) => PictureSource | null): Block =>
  (content, style) => {
    const source = sourceOf(content);
    return source && <PlatformImage source={source} contentFit="contain" style={style} />;
  };

/** A film that plays for as long as the face is shown. */
export const film =
  (sourceOf: (content: FaceContent) => PictureSource | null, { muted }: { muted: boolean }): Block =>
  (content, style) => {
    const address = sourceOf(content)?.uri;
    return address && <Film source={address} muted={muted} loop fit="contain" style={style} />;
  };

export const words =
  (textOf: (content: FaceContent) => string): Block =>
  (content, style) => {
    const text = textOf(content);
    return text !== '' && style && <FittedText style={style}>{text}</FittedText>;
  };

/** What a name may take of a line that it shares with the mint, which is written at this size. */
export const roomBesideMint = ({ baseRatio, mint }: FaceContent, mintSize: number): number =>
  baseRatio / 4.8 - textWidth(mint, mintSize);

export const signature: Block = ({ card }, style) => (
  <SignatureBlock signatureImage={card.signatureImage} style={style} />
);

/** In percent of the card. */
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

export const WHOLE = box(0, 0, 100, 100);
