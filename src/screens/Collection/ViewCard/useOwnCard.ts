import { useEffect, useState } from 'react';
import { useAppSelector } from '@/core/store';
import {
  knownCard,
  useCard,
  useCardTemplates,
  useCardUpgradeLevelCosts,
  useHasCard,
  userItemsChanged,
} from '@/data/queryHooks';
import { useRefetchWhileProcessing } from '../useRefetchWhileProcessing';

/** Until the card has loaded, returns what is known of it from cached lists. */
export function useOwnCard(cardId: number) {
  const card = useCard(cardId);
  const costs = useCardUpgradeLevelCosts(cardId);
  const [cached] = useState(() => knownCard(cardId));
  const record = card.data ?? cached;
  const templateId = record?.cardTemplate?.id ?? Number(record?.cardTemplateId);
  const templates = useCardTemplates(templateId ? [templateId] : []);
  const cardTemplate = templates.data?.[0] ?? record?.cardTemplate ?? cached?.cardTemplate;

  const reload = () => {
    void card.refetch();
    void costs.refetch();
    if (templates.error) void templates.refetch();
  };
  const isGone = useIsGone(cardId, templateId);
  useRefetchWhileProcessing(card.data && !isGone ? [card.data] : [], reload);

  return {
    card: record && cardTemplate ? { ...record, cardTemplate } : undefined,
    isComplete: Boolean(card.data && cardTemplate) && !templates.isLoading,
    isGone,
    hasFailed: Boolean(card.error || templates.error),
    isLoading: card.isLoading || templates.isLoading,
    costs: costs.data,
    reload,
  };
}

function useIsGone(cardId: number, templateId: number): boolean {
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const [isGone, setIsGone] = useState(false);
  if (useHasCard(cardId, userId, templateId) === false && !isGone) setIsGone(true);

  useEffect(() => {
    // The screen below may still show the card, so refetch the user's items.
    if (isGone) userItemsChanged();
  }, [isGone]);
  return isGone;
}
