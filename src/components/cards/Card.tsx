import type { ColorValue } from 'react-native';
import { useCardTemplates } from '@/data/queryHooks';
import { logInfo } from '@/platform/log';
import { CardTemplateRenderer } from './CardTemplateRenderer';
import { cardHeight } from './seasons';
import { CardBadges } from './tile/CardBadges';
import { CardClipToggle } from './tile/CardClipToggle';
import { CountPill } from './tile/CountPill';
import { LabelPill } from './tile/LabelPill';
import type { PictureSize, ShownCard } from './types';

export interface CardProps {
  /** An owned card; or a record with only `cardTemplate`, or only `cardTemplateId`, which is then loaded. */
  card?: ShownCard;
  width?: number;
  /** By default the shape of the card's season. */
  height?: number;
  imageSize?: PictureSize;
  /** True for a tile in a list; false for the card shown large on its own. */
  thumbnail?: boolean;
  /** Not owned. */
  ghost?: boolean;
  /** Copies; shown from two on. */
  count?: number;
  /** Values of `BADGE_ICONS`. */
  badges?: readonly number[];
  /** Shown as it is, such as "NEED". */
  label?: string;
  labelColor?: ColorValue;
}

/** Draws any card. */
export default function Card(props: CardProps) {
  const { card } = props;
  return card?.cardTemplateId && !card.cardTemplate ? (
    <LoadedCard {...props} card={card} cardTemplateId={card.cardTemplateId} />
  ) : (
    <Tile {...props} />
  );
}

function LoadedCard({ cardTemplateId, ...props }: CardProps & { cardTemplateId: number }) {
  const { data, isLoading } = useCardTemplates([Number(cardTemplateId)]);
  return isLoading ? null : <Tile {...props} card={{ ...props.card, cardTemplate: data?.[0] }} />;
}

function Tile({
  card,
  width = 300,
  height: givenHeight,
  imageSize,
  thumbnail = true,
  ghost = false,
  count = 1,
  badges,
  label,
  labelColor,
}: CardProps) {
  if (!card?.cardTemplate) {
    logInfo('NO CARD');
    return null;
  }
  const height = givenHeight ?? cardHeight(card.cardTemplate, width);
  const place = { card, thumbnail, width, height };
  return (
    <CardClipToggle {...place}>
      <CardTemplateRenderer {...place} ghost={ghost} imageSize={imageSize}>
        <LabelPill label={label} labelColor={labelColor} width={width} />
        <CardBadges badges={badges} />
        <CountPill count={count} width={width} />
      </CardTemplateRenderer>
    </CardClipToggle>
  );
}
