import type { CardTemplate } from '@/data/records';

/** A row of the list; the first of a tier bears its name. */
interface TemplateLine {
  tier?: string;
  templates: CardTemplate[];
}

const A_LINE = 4;

const orderOf = (tier: string) => tier.toLowerCase().replace('common', '0').replace('tier ', '');

/** The templates in rows of four, tier by tier, the common ones first. */
export function linesOf(templates: readonly CardTemplate[]): TemplateLine[] {
  const tiers = [...new Set(templates.map(({ treatment }) => treatment.tier))];
  tiers.sort((one, other) => (orderOf(one) < orderOf(other) ? -1 : 1));
  return tiers.flatMap((tier) => {
    const own = templates.filter(({ treatment }) => treatment.tier === tier);
    return Array.from({ length: Math.ceil(own.length / A_LINE) }, (_, line) => ({
      tier: line === 0 ? tier : undefined,
      templates: own.slice(line * A_LINE, (line + 1) * A_LINE),
    }));
  });
}
