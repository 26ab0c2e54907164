import { useCardTemplates } from '@/data/queryHooks';
import type { CardTemplate, GameBreakdown } from '@/data/records';

export function useMatchTemplates({ user1, user2 }: GameBreakdown): CardTemplate[] | undefined {
  const cards = [...user1.roster.cards, ...user2.roster.cards];
  return useCardTemplates(cards.map(({ card }) => card.cardTemplateId)).data;
}
