/*
 * Opens the alerts from the top bar, with a dot while there are unseen ones.
 */
import alertsIcon from '@assets/images/icons/bell_icon.png';
import { useAppSelector } from '@/core/store';
import { showAlerts } from '@/routes/nav';
import { t } from '@/translations/t';
import { BarButton } from './BarButton';

export function AlertButton() {
  // Selects a boolean, so a change from 2 to 3 unseen alerts doesn't render the button again.
  const hasUnseen = useAppSelector(({ screens }) => screens.nav.AlertsDrawer.unseen > 0);
  const label = t('screenTitle_alerts', 'Alerts');
  return <BarButton label={label} icon={alertsIcon} onPress={showAlerts} hasDot={hasUnseen} />;
}
