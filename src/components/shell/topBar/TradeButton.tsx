import tradesIcon from '@assets/images/icons/exchange_icon_blank.png';
import { useOpenTradesTotal } from '@/data/queryHooks';
import { openTradeModal } from '@/routes/trade';
import { t } from '@/translations/t';
import { BarButton } from './BarButton';

export function TradeButton() {
  const { data: total = 0 } = useOpenTradesTotal();
  const label = t('screenTitle_trades', 'Trades');
  return <BarButton label={label} icon={tradesIcon} onPress={openTradeModal} hasDot={total > 0} />;
}
