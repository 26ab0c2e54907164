/*
 * Connects the sheet for a roster's name to the store. The slice supplies the loading count and
 * the error, and confirming dispatches updateRoster, which gets the means to close the dialog.
 */
import { useEffect } from 'react';
import { useIsMounted } from '@/components/ui/useIsMounted';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { RosterNameSheet } from '../RosterNameSheet';
import { updateRosterDialogSlice } from './slice';
import { updateRoster } from './updateRoster';

export default function UpdateRosterDialog({
  componentId,
  roster,
}: ShownScreenProps<'nuvra.screens.rosters.UpdateRosterDialog'>) {
  const dispatch = useAppDispatch();
  const { loading, error } = useAppSelector(({ screens }) => screens.rosters.UpdateRosterDialog);
  // This is a function, not a value, because the request may finish after the dialog has gone.
  const isOpen = useIsMounted();
  const close = () => dismissOverlay(componentId);

  // The slice outlives the dialog, so an error from an earlier opening would still show without
  // this.
  useEffect(() => {
    dispatch(updateRosterDialogSlice.clearError());
  }, [dispatch]);

  const rename = (name: string) => {
    // The previous attempt's error goes before the new one starts.
    dispatch(updateRosterDialogSlice.clearError());
    dispatch(updateRoster({ rosterId: roster.id, name, isOpen, onSuccess: close }));
  };

  return (
    <RosterNameSheet
      title="Rename Roster"
      titleTranslationKey="renameRoster"
      message="Please type a name for your roster"
      messageTranslationKey="label_pleaseNameRoster"
      initialName={roster.name}
      isSending={loading > 0}
      error={error}
      onConfirm={rename}
      onClose={close}
    />
  );
}
