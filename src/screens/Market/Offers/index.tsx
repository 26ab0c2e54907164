import { TabbedView } from '@/components/ui/TabbedView';
import { t } from '@/translations/t';
import Incoming from '../Incoming';
import Outgoing from '../Outgoing';

/** Other prices that buyers have proposed: for the user's own listings, and by the user. */
export default function Offers() {
  return (
    <TabbedView
      tabs={[
        { key: 'incoming', title: t('tabTitle_incoming', 'INCOMING'), tab: Incoming },
        { key: 'outgoing', title: t('tabTitle_outgoing', 'OUTGOING'), tab: Outgoing },
      ]}
    />
  );
}
