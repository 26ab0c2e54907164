/*
 * Shows a footer with a "DONE" button that calls `backToTrade`.
 */
import { Footer } from '@/components/ui/Footer';
import { PillButton } from '@/components/ui/PillButton';
import type { BackToTrade } from '@/routes/trade';

export const DoneButton = ({ backToTrade }: { backToTrade: BackToTrade }) => (
  <Footer>
    <PillButton
      look="primary"
      size="footer"
      label="DONE"
      translationKey="button_done"
      onPress={backToTrade}
    />
  </Footer>
);
