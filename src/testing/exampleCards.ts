import { sharedCatalogueOf } from '@service/world/catalogue/sharedCatalogue';
import { isOldSeason } from '@/components/cards/seasons';
import type { Card, CardTemplate, CardType } from '@/data/records';

const { cardTemplates } = sharedCatalogueOf({ seed: 'cards' });

type Parts = Partial<CardTemplate>;

/** `variation`: 'newest', or the name of an older card design, such as 'full_minimal'. */
export function aTemplate(cardType: CardType, variation: string, parts: Parts = {}): CardTemplate {
  const found = cardTemplates.find(
    (one) =>
      one.cardType === cardType &&
      (variation === 'newest'
        ? one.treatment.season === '2022'
        : one.treatment.variation === variation && isOldSeason(one.properties.season)),
  );
  if (!found) {
    const other = aTemplate(cardType, cardType === 'streamer' ? 'streamer_full' : 'standard');
    return { ...other, ...parts, treatment: { ...other.treatment, variation } };
  }
  return { ...found, ...parts };
}

export const aCard = (cardTemplate: CardTemplate, parts: Partial<Card> = {}): Partial<Card> => ({
  uuid: 'u1',
  mintBatch: 'A',
  mintNumber: 12,
  cardTemplate,
  ...parts,
});

interface RenderedNode {
  props: Record<string, unknown>;
  children: (RenderedNode | string)[] | null;
}

export function imagesIn(tree: unknown): string[] {
  const found: string[] = [];
  const visit = (node: unknown) => {
    if (Array.isArray(node)) node.forEach(visit);
    if (typeof node !== 'object' || node === null || !('props' in node)) return;
    const { props, children } = node as RenderedNode;
    for (const source of [props.source].flat()) {
      const uri = typeof source === 'object' && source !== null && 'uri' in source ? source.uri : undefined;
      if (typeof uri === 'string') found.push(uri.replace(/^https?:\/\/[^/]+(\/cdn)?/, ''));
    }
    children?.forEach(visit);
  };
  visit(tree);
  return found;
}
