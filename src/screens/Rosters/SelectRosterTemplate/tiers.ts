import type { CardTemplate } from '@/data/records';

/** `tier` is the heading above the row, which only the first row of each tier has. */
interface TemplateRow {
  tier?: string;
  templates: CardTemplate[];
}

const TEMPLATES_PER_ROW = 4;

const orderOf = (tier: string) => tier.toLowerCase().replace('common', '0').replace('tier ', '');

/** Common templates come first. */
export function groupByTier(templates: readonly CardTemplate[]): TemplateRow[] {
  const tiers = [...new Set(templates.map(({ treatment }) => treatment.tier))];
  tiers.sort((one, other) => (orderOf(one) < orderOf(other) ? -1 : 1));
  return tiers.flatMap((tier) => {
    const own = templates.filter(({ treatment }) => treatment.tier === tier);
    return Array.from({ length: Math.ceil(own.length / TEMPLATES_PER_ROW) }, (_, row) => ({
      tier: row === 0 ? tier : undefined,
      templates: own.slice(row * TEMPLATES_PER_ROW, (row + 1) * TEMPLATES_PER_ROW),
    }));
  });
}
