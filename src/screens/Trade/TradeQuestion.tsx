/*
 * Shows a question in a bottom sheet with one confirming button, and dismisses its own overlay
 * whichever way the user answers.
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
  /** The button that confirms it. */
  button: Pick<SheetAction, 'label' | 'translationKey'>;
  /**
   * Runs only when the user confirms. The sheet closes right after the call, without waiting for
   * any work it starts.
   */
  onConfirm: () => void;
}

/** Asks before an open trade ends. */
export function TradeQuestion({ componentId, button, onConfirm, ...texts }: Props) {
  const close = () => dismissOverlay(componentId);
  const confirm = () => {
    onConfirm();
    close();
  };
  return (
    <BottomActionSheet
      {...texts}
      actions={[{ ...button, primary: true, handlePress: confirm }]}
      onCancel={close}
    />
  );
}
