/*
 * Shows the incoming and outgoing trades as two tabs, and opens the outgoing one first only if
 * `direction` is 'out'.
 */
import { TabbedView } from '@/components/ui/TabbedView';
import type { TradeDirection } from '@/routes/trade';
import { t } from '@/translations/t';
import { TradeList } from './TradeList';

/**
 * Defined outside `TradeTabs`, so that the tabs keep the same components when it renders again.
 */
const Incoming = () => <TradeList direction="in" />;
const Outgoing = () => <TradeList direction="out" />;

export const TradeTabs = ({ direction }: { direction?: TradeDirection }) => (
  <TabbedView
    initialTab={direction === 'out' ? 1 : 0}
    tabs={[
      { key: 'incoming-trades', title: t('tabTitle_incoming', 'INCOMING'), tab: Incoming },
      { key: 'outgoing-trades', title: t('tabTitle_outgoing', 'OUTGOING'), tab: Outgoing },
    ]}
  />
);
