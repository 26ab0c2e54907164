/*
 * Tells the user that autofill found too few duplicates, and offers to close the message or go to
 * the market.
 */
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { MAIN_TABS } from '@/core/roots/tabs';
import { dismissAllModals, dismissOverlay, selectTab } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { HOME_ROOT } from '@/routes/home';
import { openMarket } from '@/routes/market';

export default function IncompleteReqsModal({
  componentId,
}: ShownScreenProps<'nuvra.screens.crafting.IncompleteReqsModal'>) {
  const close = () => dismissOverlay(componentId);
  // Clears the way before navigating: the sheet is closed, then the modals, and the home tab is
  // selected before the market is opened on that tab's root. The dismissal of the modals is
  // started but not awaited.
  const goToMarket = () => {
    close();
    void dismissAllModals();
    selectTab(MAIN_TABS, 'HomeTab');
    openMarket(HOME_ROOT);
  };
  return (
    <BottomActionSheet
      title="Autofill Failed"
      titleTranslationKey="label_autofillFailed"
      message="You do not have enough duplicates to autofill the requirements for this recipe."
      messageTranslationKey="label_notEnoughToAutofill"
      actions={[
        { label: 'CLOSE', handlePress: close },
        {
          label: 'GO TO MARKET',
          translationKey: 'button_goToMarket',
          primary: true,
          handlePress: goToMarket,
        },
      ]}
      onBack={close}
    />
  );
}
