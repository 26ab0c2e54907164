import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';

export default function ConfirmInsufficientDupes({
  componentId,
  onConfirm,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmInsufficientDupes'>) {
  const close = () => dismissOverlay(componentId);
  const proceed = () => {
    close();
    onConfirm();
  };
  return (
    <BottomActionSheet
      title="Insufficient Duplicates"
      titleTranslationKey="label_insufficientDuplicates"
      message="You have enough materials for this craft but they include single cards and best mints. Proceed with caution or buy some dupes off the market."
      messageTranslationKey="label_craftTakesSingles"
      actions={[{ label: 'CONTINUE', primary: true, handlePress: proceed }]}
      onCancel={close}
    />
  );
}
