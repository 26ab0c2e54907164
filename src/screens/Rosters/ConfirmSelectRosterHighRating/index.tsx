/*
 * Warns the user that the roster is rated much higher than the opponent's, and lets them go on or
 * cancel. Cancelling just closes the overlay, while confirming also calls `onConfirm` from the
 * props.
 */
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';

export default function ConfirmSelectRosterHighRating({
  componentId,
  onConfirm,
}: ShownScreenProps<'nuvra.screens.rosters.ConfirmSelectRosterHighRating'>) {
  const close = () => dismissOverlay(componentId);
  const confirm = () => {
    // The overlay is told to close before `onConfirm` runs, so anything that the callback opens
    // comes after the dismissal.
    close();
    onConfirm();
  };
  return (
    <BottomActionSheet
      title="That’s a great roster, however..."
      message="Your roster rating is much higher than that of your opponent, as a result your victory will not be weighed as heavily. This will result in not earning as many or any leaderboard points should you choose to proceed."
      messageTranslationKey="rosters_rosterRatingIsHigherThanOpppnent"
      actions={[{ label: 'CONFIRM', translationKey: 'confirm', primary: true, handlePress: confirm }]}
      onCancel={close}
    />
  );
}
