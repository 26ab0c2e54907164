import tradesIcon from '@assets/images/icons/exchange_icon_blank.png';
import { switchTab } from '@/core/links/switchTab';
import { useCategoryId } from '@/core/store';
import { useOpenTradesTotal } from '@/data/queryHooks';
import { openTradeModal } from '@/routes/trade';
import { t } from '@/translations/t';
import { FloatingButton } from './FloatingButton';

export function OpenTradesButton() {
  const category = useCategoryId();
  const { data: count = 0 } = useOpenTradesTotal();
  // Not every category has the tab, but trades are of all categories.
  const open = () => {
    if (!switchTab('trades', category)) openTradeModal();
  };
  return (
    <FloatingButton
      label={t('screenTitle_trades', 'Trades')}
      count={count}
      icon={tradesIcon}
      sign="arrow"
      onPress={open}
      delay={1900}
    />
  );
}
