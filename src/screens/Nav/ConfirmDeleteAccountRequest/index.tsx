import { useState } from 'react';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useTimeout } from '@/components/ui/useTimeout';
import { useAppDispatch } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { openSupport } from '@/routes/nav';
import { t } from '@/translations/t';

/** How long the user can still press CANCEL after CONFIRM, in milliseconds. */
const CANCEL_TIME = 800;

/** Sends users who want to delete their account to the support page: only the support team can do it. */
export default function ConfirmDeleteAccountRequest({
  componentId,
}: ShownScreenProps<'nuvra.screens.nav.ConfirmDeleteAccountRequest'>) {
  const dispatch = useAppDispatch();
  const [isConfirmed, setIsConfirmed] = useState(false);
  const close = () => dismissOverlay(componentId);

  const openSupportPage = () => {
    close();
    openSupport();
    dispatch(
      addNotification({
        title: 'Delete Account Request',
        subtitle: t('notification_askSupportToDelete', 'Contact support here to delete your account.'),
      }),
    );
  };
  useTimeout(isConfirmed, openSupportPage, CANCEL_TIME);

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
