import { useEffect, useRef } from 'react';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { viewOpenAnotherPack } from '@/routes/packs';
import { buyPack } from './buyPack';

/** Asks before packs are bought. */
export default function ConfirmBuyPack({
  componentId,
  packTemplate,
  amount,
  rootComponentId,
  openAfterBuying,
}: ShownScreenProps<'nuvra.packs.screens.ConfirmBuyPack'>) {
  const dispatch = useAppDispatch();
  const { loading, success, boughtPackId } = useAppSelector(({ screens }) => screens.packs.ConfirmBuyPack);
  // An earlier purchase's success may still stand in the store.
  const hasOrdered = useRef(false);
  const close = () => dismissOverlay(componentId);

  useEffect(() => {
    if (!success || !hasOrdered.current) return;
    dismissOverlay(componentId);
    if (openAfterBuying && boughtPackId && rootComponentId) {
      viewOpenAnotherPack(rootComponentId, { id: boughtPackId, packTemplate });
    }
  }, [success, boughtPackId, openAfterBuying, rootComponentId, packTemplate, componentId]);

  const confirm = () => {
    hasOrdered.current = true;
    dispatch(buyPack({ packTemplate, amount }));
    if (!openAfterBuying) close();
  };

  return (
    <BottomActionSheet
      title="Confirm Purchase"
      titleTranslationKey="label_confirmPurchase"
      message={
        openAfterBuying
          ? 'Are you sure you want to purchase and open this pack?'
          : 'Are you sure you want to purchase this pack?'
      }
      messageTranslationKey={
        openAfterBuying ? 'label_areYouSurePurchaseOpenPack' : 'label_areYouSurePurchasePack'
      }
      actions={[
        { label: 'CANCEL', handlePress: close },
        { label: 'CONFIRM', primary: true, loading: loading > 0, handlePress: confirm },
      ]}
      onBack={close}
    />
  );
}
