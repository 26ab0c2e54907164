import tradesIcon from '@assets/images/icons/exchange_icon_blank.png';
import { switchTab } from '@/core/links/switchTab';
import { useCategoryId } from '@/core/store';
import { useOpenTradesTotal } from '@/data/queryHooks';
import { t } from '@/translations/t';
import { FloatingButton } from './FloatingButton';

export function OpenTradesButton() {
  const category = useCategoryId();
  const { data: count = 0 } = useOpenTradesTotal();
  return (
    <FloatingButton
      label={t('screenTitle_trades', 'Trades')}
      count={count}
      icon={tradesIcon}
      sign="arrow"
      onPress={() => switchTab('trades', category)}
      delay={1900}
    />
  );
}
