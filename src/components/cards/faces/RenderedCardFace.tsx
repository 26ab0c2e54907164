import type { PictureSize, ShownCard } from '../types';
import { RelicFace } from './RelicFace';
import { RENDERED_FAMILIES } from './rendered/families';
import { RenderedFace } from './rendered/RenderedFace';

interface Props {
  card: ShownCard;
  width?: number;
  /** The largest picture to load. */
  size?: PictureSize;
  ghost?: boolean;
  /** Drawn faintly, as part of a tile that says itself that the card is missing. */
  isFaint?: boolean;
  /** Relics show their film; wide ones always do. */
  fullView?: boolean;
}

/** The face of a card of the older seasons as a tile. */
export function RenderedCardFace({ card, width, fullView, ...rest }: Props) {
  const template = card.cardTemplate;
  if (!template) return null;
  if (card.relic || template.cardType === 'relic') {
    return <RelicFace card={card} width={width} ghost={rest.ghost || rest.isFaint} fullView={fullView} />;
  }
  const family = RENDERED_FAMILIES[template.cardType];
  if (!family || !width || family.needs.some((part) => !template[part])) return null;
  const design = family.designs[template.treatment.variation] ?? family.standard;
  return (
    <RenderedFace card={card} template={template} family={family} design={design} width={width} {...rest} />
  );
}
