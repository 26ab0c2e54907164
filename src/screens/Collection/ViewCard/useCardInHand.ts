import { useEffect, useRef, useState } from 'react';
import {
  knownCard,
  useCard,
  useCardTemplates,
  useCardUpgradeLevelCosts,
  userItemsChanged,
} from '@/data/queryHooks';
import type { Card } from '@/data/records';
import { SECOND } from '@/platform/time';

/** The service is at work on a card: it tells when it has finished, but that may be missed. */
const isInWork = ({ status, ethStatus }: Partial<Card> = {}): boolean =>
  ethStatus === 'creating' ||
  ['leveling', 'ult_team_lvl', 'eth_locking', 'eth_unlocking', 'redeeming'].includes(status ?? '');

const ASK_AGAIN = 10 * SECOND;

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

  const isWorkedOn = isInWork(card.data);
  useEffect(() => {
    if (!isWorkedOn) return;
    const repeated = setInterval(reload, ASK_AGAIN);
    return () => clearInterval(repeated);
  }, [isWorkedOn]);

  const wasWorkedOn = useRef(false);
  useEffect(() => {
    // The lists show the card too.
    if (wasWorkedOn.current && !isWorkedOn) userItemsChanged();
    wasWorkedOn.current = isWorkedOn;
  }, [isWorkedOn]);

  return {
    card: record && cardTemplate ? { ...record, cardTemplate } : undefined,
    /** The card itself has come, and with it all that is known of it. */
    isWhole: Boolean(card.data && cardTemplate) && !templates.isLoading,
    hasFailed: Boolean(card.error || templates.error),
    isLoading: card.isLoading || templates.isLoading,
    costs: costs.data,
    reload,
  };
}
