import { TabbedView } from '@/components/ui/TabbedView';
import { t } from '@/translations/t';
import Incoming from '../Incoming';
import Outgoing from '../Outgoing';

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
