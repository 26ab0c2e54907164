import { useEffect, useEffectEvent, useState } from 'react';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { openSupport } from '@/routes/nav';
import { t } from '@/translations/t';

/** Long enough to think again: until then CANCEL stops it. */
const PAUSE = 800;

/** Leads whoever wants to delete the account to the support, which alone can do it. */
export default function ConfirmDeleteAccountRequest({
  componentId,
}: ShownScreenProps<'nuvra.screens.nav.ConfirmDeleteAccountRequest'>) {
  const dispatch = useAppDispatch();
  const [isConfirmed, setIsConfirmed] = useState(false);
  const close = () => dismissOverlay(componentId);

  const leadOn = useEffectEvent(() => {
    close();
    openSupport();
    dispatch(
      addNotification({
        title: 'Delete Account Request',
        subtitle: t('notification_askSupportToDelete', 'Please ask our support here to delete your account.'),
      }),
    );
  });
  useEffect(() => {
    if (!isConfirmed) return;
    const timer = setTimeout(() => leadOn(), PAUSE);
    return () => clearTimeout(timer);
  }, [isConfirmed]);

  return (
    <BottomActionSheet
      title="Delete Account?"
      message="You are requesting to delete your account. Please confirm to continue."
      messageTranslationKey="label_ConfirmDeleteAccountRequest"
      actions={[
        { label: 'CONFIRM', primary: true, loading: isConfirmed, handlePress: () => setIsConfirmed(true) },
      ]}
      onCancel={close}
    />
  );
}
