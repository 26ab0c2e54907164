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
import { useWorkOnCards } from '../useWorkOnCards';

/** A card with its template, at first as the lists know it. */
export function useCardInHand(cardId: number) {
  const card = useCard(cardId);
  const costs = useCardUpgradeLevelCosts(cardId);
  const [known] = useState(() => knownCard(cardId));
  const record = card.data ?? known;
  const templateId = record?.cardTemplate?.id ?? Number(record?.cardTemplateId);
  const templates = useCardTemplates(templateId ? [templateId] : []);
  const cardTemplate = templates.data?.[0] ?? record?.cardTemplate ?? known?.cardTemplate;

  const reload = () => {
    void card.refetch();
    void costs.refetch();
    if (templates.error) void templates.refetch();
  };
  const isGone = useIsGone(cardId, templateId);
  useWorkOnCards(card.data && !isGone ? [card.data] : [], reload);

  return {
    card: record && cardTemplate ? { ...record, cardTemplate } : undefined,
    /** The card itself has come, and with it all that is known of it. */
    isWhole: Boolean(card.data && cardTemplate) && !templates.isLoading,
    /** It was redeemed, sold or traded. */
    isGone,
    hasFailed: Boolean(card.error || templates.error),
    isLoading: card.isLoading || templates.isLoading,
    costs: costs.data,
    reload,
  };
}

/** Whether the card has left the user. */
function useIsGone(cardId: number, templateId: number): boolean {
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const [isGone, setIsGone] = useState(false);
  if (useHasCard(cardId, userId, templateId) === false && !isGone) setIsGone(true);

  useEffect(() => {
    // What has led here still shows it.
    if (isGone) userItemsChanged();
  }, [isGone]);
  return isGone;
}
