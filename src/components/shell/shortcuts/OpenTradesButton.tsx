/*
 * Shows the number of open trades and leads to them, either by switching to the trades tab or in a
 * modal.
 */
import tradesIcon from '@assets/images/icons/exchange_icon_blank.png';
import { switchTab } from '@/core/links/switchTab';
import { useCategoryId } from '@/core/store';
import { useOpenTradesTotal } from '@/data/queryHooks';
import { openTradeModal } from '@/routes/trade';
import { t } from '@/translations/t';
import { FloatingButton } from './FloatingButton';

export function OpenTradesButton() {
  const category = useCategoryId();
  // Until the total has loaded, it counts as 0, which keeps the button hidden.
  const { data: count = 0 } = useOpenTradesTotal();
  // Not every category has a trades tab. Without one, the trades open in a modal.
  const open = () => {
    // The call itself switches the tab, and its result tells whether that worked.
    if (!switchTab('trades', category)) openTradeModal();
  };
  return (
    <FloatingButton
      label={t('screenTitle_trades', 'Trades')}
      count={count}
      icon={tradesIcon}
      badgeIcon="arrow"
      onPress={open}
      delay={1900}
    />
  );
}
