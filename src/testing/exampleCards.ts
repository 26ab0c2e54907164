import { printsOf } from '@service/world/catalogue/prints';
import { isOldSeason } from '@/components/cards/seasons';
import type { Card, CardTemplate, CardType } from '@/data/records';

const { cardTemplates } = printsOf({ seed: 'cards' });

type Parts = Partial<CardTemplate>;

/** A template of a face design, as the service sends it: of an old season, or of the newest. */
export function aTemplate(cardType: CardType, variation: string, parts: Parts = {}): CardTemplate {
  const found = cardTemplates.find(
    (one) =>
      one.cardType === cardType &&
      (variation === 'newest'
        ? one.treatment.season === '2022'
        : one.treatment.variation === variation && isOldSeason(one.properties.season)),
  );
  // A design that the catalogue lacks is any card of its type in another treatment.
  if (!found) {
    const other = aTemplate(cardType, cardType === 'streamer' ? 'streamer_full' : 'standard');
    return { ...other, ...parts, treatment: { ...other.treatment, variation } };
  }
  return { ...found, ...parts };
}

/** A card of a template: A12. */
export const aCard = (cardTemplate: CardTemplate, parts: Partial<Card> = {}): Partial<Card> => ({
  uuid: 'u1',
  mintBatch: 'A',
  mintNumber: 12,
  cardTemplate,
  ...parts,
});

interface DrawnNode {
  props: Record<string, unknown>;
  children: (DrawnNode | string)[] | null;
}

/** The addresses of all pictures that a rendered tree shows, without their host. */
export function imagesIn(tree: unknown): string[] {
  const found: string[] = [];
  const visit = (node: unknown) => {
    if (Array.isArray(node)) node.forEach(visit);
    if (typeof node !== 'object' || node === null || !('props' in node)) return;
    const { props, children } = node as DrawnNode;
    for (const source of [props.source].flat()) {
      const uri = typeof source === 'object' && source !== null && 'uri' in source ? source.uri : undefined;
      if (typeof uri === 'string') found.push(uri.replace(/^https?:\/\/[^/]+(\/cdn)?/, ''));
    }
    children?.forEach(visit);
  };
  visit(tree);
  return found;
}
