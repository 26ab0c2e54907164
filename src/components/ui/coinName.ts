import { t } from '@/translations/t';

/** The name of a coin for screen readers, which can't see its icon. Undefined for dollars. */
export function coinName(costType: string | null | undefined): string | undefined {
  if (costType === 'deruduvi') return t('label_nuvcoins', 'Nuvcoins');
  if (costType === 'silvercoins') return t('label_silverCoins', 'Silver coins');
  if (costType === 'craftingcoins') return t('label_craftingCoins', 'Crafting coins');
}
