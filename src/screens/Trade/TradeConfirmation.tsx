/*
 * Asks for confirmation in a bottom sheet that is shown as an overlay, and closes that overlay
 * after either answer.
 */
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import type { SheetAction } from '@/components/ui/SheetButton';
import { dismissOverlay } from '@/navigation/navigator';

interface Props {
  componentId: string;
  title: string;
  titleTranslationKey: string;
  message: string;
  messageTranslationKey: string;
  confirmButton: Pick<SheetAction, 'label' | 'translationKey'>;
  /**
   * Called only on confirming; cancelling just closes the sheet. Its result isn't awaited.
   */
  onConfirm: () => void;
}

export function TradeConfirmation({ componentId, confirmButton, onConfirm, ...texts }: Props) {
  const close = () => dismissOverlay(componentId);
  const confirm = () => {
    // Runs before the overlay is dismissed, so if it throws, the sheet stays open.
    onConfirm();
    close();
  };
  return (
    <BottomActionSheet
      {...texts}
      actions={[{ ...confirmButton, primary: true, handlePress: confirm }]}
      onCancel={close}
    />
  );
}
