import { t } from '@/translations/t';

/** What screen readers say for the little picture of a coin. Money has none. */
export function coinName(costType: string | null | undefined): string | undefined {
  if (costType === 'deruduvi') return t('label_nuvcoins', 'Nuvcoins');
  if (costType === 'silvercoins') return t('label_silverCoins', 'Silver coins');
  if (costType === 'craftingcoins') return t('label_craftingCoins', 'Crafting coins');
}
