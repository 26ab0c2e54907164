import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { openRosterEditor } from '@/routes/rosters';
import { RosterNameSheet } from '../RosterNameSheet';
import { createRoster } from './createRoster';

export default function ConfirmCreateRoster({
  componentId,
  rootComponentId,
}: ShownScreenProps<'nuvra.screens.rosters.ConfirmCreateRoster'>) {
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const isSending = useAppSelector(({ screens }) => screens.rosters.ConfirmCreateRoster.loading > 0);
  const close = () => dismissOverlay(componentId);

  const create = (name: string) =>
    dispatch(
      createRoster({
        name,
        categoryId,
        close,
        onSuccess: (roster) => openRosterEditor(rootComponentId, roster),
      }),
    );

  return (
    <RosterNameSheet
      title="Create New Roster"
      titleTranslationKey="label_createNewRoster"
      message="Please type a name for your roster"
      // Not a typo: the translations have this key.
      messageTranslationKey="label_label_pleaseNameRoster"
      isSending={isSending}
      onConfirm={create}
      onClose={close}
    />
  );
}
