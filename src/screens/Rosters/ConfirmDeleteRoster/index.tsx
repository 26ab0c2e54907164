/*
 * Asks the user to confirm a deletion, then dispatches `deleteRoster` for the roster in the props.
 * The press itself doesn't close the overlay: `close` is handed over as `onEnd`, so the sheet
 * stays until the deletion has succeeded or failed. Cancelling closes it directly.
 */
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { deleteRoster } from './deleteRoster';

export default function ConfirmDeleteRoster({
  componentId,
  roster,
}: ShownScreenProps<'nuvra.screens.rosters.ConfirmDeleteRoster'>) {
  const dispatch = useAppDispatch();
  // `loading` is a number, and any value above 0 marks the sheet as sending.
  const isSending = useAppSelector(({ screens }) => screens.rosters.ConfirmDeleteRoster.loading > 0);
  const close = () => dismissOverlay(componentId);
  return (
    <BottomActionSheet
      title="Delete Roster"
      titleTranslationKey="label_deleteRoster"
      message="Are you sure you want to delete this roster?"
      messageTranslationKey="label_confirmDeleteRoster"
      actions={[
        {
          label: 'DELETE',
          primary: true,
          loading: isSending,
          handlePress: () => dispatch(deleteRoster({ rosterId: roster.id, onEnd: close })),
        },
      ]}
      onCancel={close}
      isSending={isSending}
    />
  );
}
