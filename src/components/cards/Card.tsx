import { useCardTemplates } from '@/data/queryHooks';
import type { CardTemplate } from '@/data/records';
import { logInfo } from '@/platform/log';
import { CardTemplateRenderer } from './CardTemplateRenderer';
import { countText } from './faces/texts';
import { cardName, said } from './itemName';
import { cardHeight, isOldSeason } from './seasons';
import { CardClipToggle } from './tile/CardClipToggle';
import { LateSpinner } from './tile/LateSpinner';
import { PressableFace } from './tile/PressableFace';
import { WaitingFrame } from './tile/TileFrame';
import { type Marks, TileMarks } from './tile/TileMarks';
import { useOnceScrollSettles } from './tile/useOnceScrollSettles';
import type { ImageSize, ShownCard } from './types';

export interface CardProps extends Marks {
  /** An owned card; or a record with only `cardTemplate`, or only `cardTemplateId`, which is then loaded. */
  card?: ShownCard;
  width?: number;
  /** By default the shape of the card's season. */
  height?: number;
  /** `large` for one of few cards. Whatever it says, a tile loads the picture that is sharp at its width. */
  imageSize?: ImageSize;
  /** True for a tile in a list; false for the card shown large on its own. */
  thumbnail?: boolean;
  /** Not owned. */
  ghost?: boolean;
  /** Makes the tile a button, which screen readers call by the card's name. */
  onPress?: () => void;
  /** Chosen among others. */
  isSelected?: boolean;
}

/** Draws any card. */
export default function Card({ card, ...tile }: CardProps) {
  if (card?.cardTemplate) return <Tile {...tile} card={card} template={card.cardTemplate} />;
  if (card?.cardTemplateId) return <LoadedCard {...tile} card={card} id={Number(card.cardTemplateId)} />;
  logInfo('NO CARD');
  return null;
}

/** Keeps its place until the template is there, so that a list doesn't jump. */
function LoadedCard({ id, card, ...tile }: CardProps & { id: number }) {
  const { data: [template] = [], isLoading } = useCardTemplates([id]);
  if (template) return <Tile {...tile} card={{ ...card, cardTemplate: template }} template={template} />;
  const { width = WIDTH, height = cardHeight(undefined, width) } = tile;
  return (
    <WaitingFrame width={width} height={height}>
      {isLoading && <LateSpinner />}
    </WaitingFrame>
  );
}

const WIDTH = 300;

function Tile({
  card,
  template,
  width = WIDTH,
  height = cardHeight(template, width),
  imageSize,
  thumbnail = true,
  ghost = false,
  label,
  onPress,
  isSelected,
  ...marks
}: CardProps & { card: ShownCard; template: CardTemplate }) {
  const isDrawn = useOnceScrollSettles(template);
  if (!isDrawn && thumbnail) return <WaitingFrame template={template} width={width} height={height} />;
  const place = { card, thumbnail, width, height };
  // Older cards that are missing have a sign of their own.
  const missing = ghost && !isOldSeason(template.properties?.season) ? 'NEED' : undefined;
  const name = said(
    cardName({ ...card, cardTemplate: template }),
    label || (ghost ? 'NEED' : undefined),
    countText(marks.count),
  );
  const face = (
    <CardTemplateRenderer {...place} ghost={ghost} imageSize={imageSize} name={onPress ? undefined : name}>
      <TileMarks {...marks} label={label || missing} width={width} />
    </CardTemplateRenderer>
  );
  // A list has hundreds of tiles: none gets more around it than it needs.
  if (thumbnail && !onPress && !isSelected) return face;
  return (
    <PressableFace label={onPress && name} onPress={onPress} isSelected={isSelected}>
      <CardClipToggle {...place}>{face}</CardClipToggle>
    </PressableFace>
  );
}
