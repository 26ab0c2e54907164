import { useCardTemplates } from '@/data/queryHooks';
import type { CardTemplate } from '@/data/records';
import { logInfo } from '@/platform/log';
import { CardTemplateRenderer } from './CardTemplateRenderer';
import { countText } from './faces/texts';
import { cardName, joinLabels } from './itemName';
import { cardHeight, isOldSeason } from './seasons';
import { CardClipToggle } from './tile/CardClipToggle';
import { DelayedSpinner } from './tile/DelayedSpinner';
import { PressableFace } from './tile/PressableFace';
import { WaitingFrame } from './tile/TileFrame';
import { type Marks, TileMarks } from './tile/TileMarks';
import { useOnceScrollSettles } from './tile/useOnceScrollSettles';
import type { ImageSize, ShownCard } from './types';

export interface CardProps extends Marks {
  /** A copy of a card, or a record with only `cardTemplate` or `cardTemplateId`. Loads a missing template. */
  card?: ShownCard;
  width?: number;
  /** By default, calculated from the width and the template. */
  height?: number;
  /** Use `large` only where few cards are shown: it can add placeholders, which are too slow for long lists. */
  imageSize?: ImageSize;
  /** Whether to show the card as in lists, instead of its large face. */
  thumbnail?: boolean;
  /** Whether the user doesn't own the card. */
  ghost?: boolean;
  onPress?: () => void;
  isSelected?: boolean;
}

export default function Card({ card, ...tile }: CardProps) {
  if (card?.cardTemplate) return <Tile {...tile} card={card} template={card.cardTemplate} />;
  if (card?.cardTemplateId)
    return <CardByTemplateId {...tile} card={card} id={Number(card.cardTemplateId)} />;
  logInfo('NO CARD');
  return null;
}

/** Until the template has loaded, a frame of about the same size keeps the list from jumping. */
function CardByTemplateId({ id, card, ...tile }: CardProps & { id: number }) {
  const { data: [template] = [], isLoading } = useCardTemplates([id]);
  if (template) return <Tile {...tile} card={{ ...card, cardTemplate: template }} template={template} />;
  const { width = DEFAULT_WIDTH, height = cardHeight(undefined, width) } = tile;
  return (
    <WaitingFrame width={width} height={height}>
      {isLoading && <DelayedSpinner />}
    </WaitingFrame>
  );
}

const DEFAULT_WIDTH = 300;

function Tile({
  card,
  template,
  width = DEFAULT_WIDTH,
  height = cardHeight(template, width),
  imageSize,
  thumbnail = true,
  ghost = false,
  label,
  onPress,
  isSelected,
  ...marks
}: CardProps & { card: ShownCard; template: CardTemplate }) {
  const isReady = useOnceScrollSettles(template);
  if (!isReady && thumbnail) return <WaitingFrame template={template} width={width} height={height} />;
  const faceProps = { card, thumbnail, width, height };
  // In lists, older cards have a `GhostMarker` instead of this label.
  const missingLabel = ghost && !isOldSeason(template.properties?.season) ? 'NEED' : undefined;
  const name = joinLabels(
    cardName({ ...card, cardTemplate: template }),
    label || (ghost ? 'NEED' : undefined),
    countText(marks.count),
  );
  const face = (
    <CardTemplateRenderer
      {...faceProps}
      ghost={ghost}
      imageSize={imageSize}
      name={onPress ? undefined : name}
    >
      <TileMarks {...marks} label={label || missingLabel} width={width} />
    </CardTemplateRenderer>
  );
  // Lists have hundreds of tiles, so don't wrap them without need.
  if (thumbnail && !onPress && !isSelected) return face;
  return (
    <PressableFace label={onPress && name} onPress={onPress} isSelected={isSelected}>
      <CardClipToggle {...faceProps}>{face}</CardClipToggle>
    </PressableFace>
  );
}
