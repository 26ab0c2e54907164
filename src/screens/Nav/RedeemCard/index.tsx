/*
 * Takes the user from a QR code to its card. useRedemption works out the outcome, which decides
 * the title, the backdrop and the buttons. The card and its template's uuid come from the Redux
 * store and the template from a query, and the picture is loaded before the card is shown. If
 * reactivateScanner is given, there is a scanner to pop back to; otherwise the whole modal is
 * dismissed. Until there is an outcome, a loader is shown.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePrefetchedImage } from '@/components/reveal/imageQueue';
import { imageOf } from '@/components/reveal/itemReveals';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { Loader } from '@/components/ui/Loader';
import { PillButton } from '@/components/ui/PillButton';
import { useAppSelector } from '@/core/store';
import { useCardTemplatesForUuid } from '@/data/queryHooks';
import { dismissModal, mergeOptions, pop, useBack } from '@/navigation/navigator';
import { closeButton } from '@/navigation/open';
import type { ShownScreenProps } from '@/navigation/types';
import { showScanQR } from '@/routes/nav';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { Celebration } from './Celebration';
import { DigitalTwin } from './DigitalTwin';
import { Ownership } from './Ownership';
import { TransferRequest } from './TransferRequest';
import { type Outcome, useRedemption } from './useRedemption';

/**
 * The texts are looked up on each call, not once when the module loads. Both outcomes that concern
 * another user's card share a title.
 */
const titleOf = (outcome: Outcome): string =>
  ({
    claimed: t('screenTitle_redemptionSuccess', 'Redemption Success'),
    preview: t('screenTitle_previewRedemptionSuccess', 'Preview Redemption Success'),
    owned: t('screenTitle_alreadyOwned', 'Already Owned'),
    transfer: t('screenTitle_cardTransferRequest', 'Card Transfer Request'),
    outrun: t('screenTitle_cardTransferRequest', 'Card Transfer Request'),
  })[outcome];

export default function RedeemCard({
  componentId,
  code = '',
  isPreview = false,
  reactivateScanner,
}: ShownScreenProps<'nuvra.nav.screens.RedeemCard'>) {
  const { bottom } = useSafeAreaInsets();
  const { card, cardTemplateUuid } = useAppSelector(({ screens }) => screens.nav.RedeemCard);
  const { data: template, ...query } = useCardTemplatesForUuid(cardTemplateUuid);
  // Which picture is needed depends on both records, so none is passed until both are there.
  const isImageReady = usePrefetchedImage(card && template ? imageOf(card, template) : undefined);

  const leave = () => void dismissModal(componentId);
  // Pops first, so that the scanner is on top again when it is reactivated.
  const backToScanner = () => {
    pop(componentId);
    reactivateScanner?.();
  };
  // A failure returns to the scanner if there is one, so the user can try another code. A sent
  // transfer request closes the modal in either case.
  const { outcome, requestTransfer } = useRedemption({
    code,
    isPreview,
    onFailure: reactivateScanner ? backToScanner : leave,
    onRequested: leave,
  });
  const scanAnother = () => {
    if (reactivateScanner) return backToScanner();
    // The screen was opened by a link, so there is no scanner to go back to.
    leave();
    showScanQR();
  };

  // Does the same as DONE: it leaves the modal, even if there is a scanner to pop back to.
  useBack(() => {
    leave();
    return true;
  });
  useEffect(() => {
    // This is also true while the outcome is undefined, so the user can close the screen during
    // loading.
    const hasButton = outcome !== 'claimed' && outcome !== 'preview';
    const topBar = {
      visible: true,
      drawBehind: false,
      backButton: false,
      title: outcome && titleOf(outcome),
      rightButtons: hasButton ? [closeButton('closeRedeem')] : [],
    };
    mergeOptions(componentId, { topBar });
  }, [componentId, outcome]);

  // The Redux store may still hold the card of an earlier code.
  if (!outcome || !card) return <Loader />;
  // The celebration is left out for these two, since the user hasn't received the card.
  const isOthers = outcome === 'transfer' || outcome === 'outrun';
  const shown = isImageReady ? template : undefined;
  // The user didn't get this card, so DigitalTwin must not show its points as gained.
  const twin = outcome === 'outrun' ? { ...card, isNewCardTemplate: false } : card;
  return (
    <View style={[styles.screen, { paddingBottom: space.l + bottom }]}>
      {shown && !isOthers && <Celebration card={card} template={shown} />}
      <View style={styles.content}>
        <LoadedContent
          data={shown}
          error={query.error}
          isLoading={query.isLoading || !isImageReady}
          onRetry={query.refetch}
        >
          {(known) => (
            <DigitalTwin card={twin} template={known}>
              <Ownership card={card} wasOwnedBefore={outcome === 'owned'} />
            </DigitalTwin>
          )}
        </LoadedContent>
      </View>
      {outcome === 'outrun' && (
        <TranslatedText translationKey="label_ownerWasFaster" multiline style={styles.hint}>
          Someone beat you to this card, so we’ve asked them to transfer it.
        </TranslatedText>
      )}
      {outcome === 'transfer' ? (
        <TransferRequest onPress={requestTransfer} />
      ) : (
        <View style={styles.buttons}>
          <PillButton
            look="success"
            label="SCAN ANOTHER"
            translationKey="button_scanAnother"
            onPress={scanAnother}
            style={styles.scan}
          />
          <PillButton
            look="primary"
            label="DONE"
            translationKey="button_done"
            onPress={leave}
            style={styles.done}
          />
        </View>
      )}
    </View>
  );
}

/**
 * overflow cuts off the particles that Celebration draws below the bottom edge. The buttons share
 * their row 2 to 1, so 300 points are split into 200 and 100.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  hint: { ...texts.body, alignSelf: 'center', width: '80%', marginVertical: space.l, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: space.m, marginHorizontal: space.page },
  scan: { flex: 2 },
  done: { flex: 1 },
});
