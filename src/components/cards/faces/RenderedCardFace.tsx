import type { PictureSize, ShownCard } from '../types';
import type { Marks } from './FaceMarks';
import { RelicFace } from './RelicFace';
import { RENDERED_FAMILIES } from './rendered/families';
import { RenderedFace } from './rendered/RenderedFace';

export interface RenderedCardFaceProps extends Marks {
  card: ShownCard;
  width?: number;
  size?: PictureSize;
  ghost?: boolean;
  /** Drawn faintly, as part of a tile that says itself that the card is missing. */
  isFaint?: boolean;
  /** Relics show their film. */
  fullView?: boolean;
}

/** The face of a card of the older seasons as a tile. */
export function RenderedCardFace({ card, width, fullView, ...rest }: RenderedCardFaceProps) {
  const template = card.cardTemplate;
  if (!template) return null;
  if (card.relic || template.cardType === 'relic') {
    return (
      <RelicFace card={card} width={width} ghost={rest.ghost} isFaint={rest.isFaint} fullView={fullView} />
    );
  }
  const family = RENDERED_FAMILIES[template.cardType];
  if (!family || !width || family.needs.some((part) => !template[part])) return null;
  const design = family.designs[template.treatment.variation] ?? family.standard;
  return (
    <RenderedFace card={card} template={template} family={family} design={design} width={width} {...rest} />
  );
}
