import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { toggleSelectItem } from '../CraftPlanStart/slice';

export default function ConfirmSelectReq({
  componentId,
  message,
  ...choice
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmSelectReq'>) {
  const dispatch = useAppDispatch();
  const close = () => dismissOverlay(componentId);
  const select = () => {
    dispatch(toggleSelectItem(choice));
    close();
  };
  return (
    <BottomActionSheet
      title="Confirm Select Item"
      titleTranslationKey="label_confirmSelectItem"
      message={`${message} ${t('label_sureToCraftWithIt', 'Are you sure you want to use it for crafting?')}`}
      actions={[{ label: 'CONTINUE', primary: true, handlePress: select }]}
      onCancel={close}
    />
  );
}
