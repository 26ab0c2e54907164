/*
 * Lets the user build a trade offer and send it. The picked items are in the `CreateTrade` slice,
 * and this screen reads them, checks them on "SEND OFFER" and passes them to `sendTrade`. Both
 * sides get the same `setImpact` from `useDelta`, whose `delta` is shown in the bar below the
 * table. The slice is shared by all `CreateTrade` screens, so the effects below set the other user
 * when a screen is shown and empty the slice when it goes away.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PillButton } from '@/components/ui/PillButton';
import { useIsMounted } from '@/components/ui/useIsMounted';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { TradeEntity } from '@/data/records';
import {
  dismissAllModals,
  dismissModal,
  pop,
  popToRoot,
  prepareScreens,
  useIsShown,
} from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { showAlert } from '@/platform/alert';
import { openOutgoingTrades } from '@/routes/trade';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { DeltaBar } from '../score/DeltaBar';
import { useDelta } from '../score/useDelta';
import { PartnerRow } from '../table/PartnerRow';
import { TradeTable } from '../table/TradeTable';
import { useSend } from '../useSend';
import { BuilderSide } from './BuilderSide';
import { sendTrade } from './sendTrade';
import { reset, setOtherUserId } from './slice';

export default function CreateTrade({
  componentId,
  otherUser,
  push: isPushed = false,
  rootComponentId,
}: ShownScreenProps<'nuvra.trade.screens.CreateTrade'>) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  // Without a signed-in user this is 0, so the code below can count on a number.
  const userId = useAppSelector(({ auth }) => auth.user?.id) ?? 0;
  // `loading` is kept apart from the items because it serves only the send button. It is above 0
  // while an offer is being sent.
  const { loading, ...items } = useAppSelector(({ screens }) => screens.trade.CreateTrade);
  const { cardsIn, cardsOut } = items;
  // Only cards count towards the delta. Stickers and packs are left out.
  const { delta, setImpact } = useDelta([...cardsIn, ...cardsOut]);
  const { isSending, send } = useSend('CreateTrade');
  const isOpen = useIsMounted();
  const isShown = useIsShown();

  // Empties the offer on unmount, however the screen was closed. `reset` keeps `loading`, so an
  // offer that is still on its way continues to block another one, and keeps the other user.
  useEffect(() => {
    prepareScreens(['nuvra.collection.screens.SelectCollection']);
    return () => void dispatch(reset());
  }, [dispatch]);

  // Save the other user again when the screen returns to the top: a second `CreateTrade` above it may have replaced
  // them.
  useEffect(() => {
    if (isShown) dispatch(setOtherUserId(otherUser.id));
  }, [dispatch, isShown, otherUser.id]);

  // Doesn't reset the slice itself, because unmounting does. Unlike a successful offer, which
  // closes only this modal, canceling closes all of them.
  const cancel = () => {
    if (isPushed) pop(componentId);
    else void dismissAllModals();
  };

  // Collects the items at the moment of the press, checks that both sides give something, and
  // starts sending.
  const offer = () => {
    // Turns the ids of one type into entities. For 'card' and [3, 5] it gives card 3 and card 5.
    // The type is needed because a card and a sticker may have the same id.
    const entitiesOf = (type: TradeEntity['type'], ids: readonly number[]) => ids.map((id) => ({ type, id }));
    const entities = [
      ...entitiesOf('card', [...cardsIn, ...cardsOut]),
      ...entitiesOf('sticker', [...items.stickersIn, ...items.stickersOut]),
      ...entitiesOf('pack', [...items.packsIn, ...items.packsOut]),
    ];
    // `given` repeats the outgoing part of `entities`. It isn't in the body of the request:
    // `sendTrade` uses it to recognize this offer among existing trades, where it matters who
    // gives what.
    const given = [
      ...entitiesOf('card', cardsOut),
      ...entitiesOf('sticker', items.stickersOut),
      ...entitiesOf('pack', items.packsOut),
    ];
    // `entities` includes `given`, so equal lengths mean that nothing comes in. With 2 items out
    // and none in, both lengths are 2 and the alert appears; with 2 out and 1 in they are 2 and 3,
    // and the offer is sent. An item of any type counts, and an empty offer stops at the first
    // check.
    if (given.length === 0 || given.length === entities.length) {
      showAlert({
        title: t('label_unevenTrade', 'Uneven Trade'),
        message: t('label:unevenTrade', 'You need at least one card on each side of the trade.'),
        buttons: [{ text: t('button_ok', 'OK') }],
      });
      return;
    }
    const handleSuccess = () => {
      // If the user has left this screen, don't close the next one, and keep the items that were picked there.
      if (!isOpen()) return;
      dispatch(reset());
      // `rootComponentId` takes precedence over `isPushed`: if it is set, the whole stack goes
      // back to its root instead of one screen.
      if (rootComponentId) popToRoot(componentId);
      else if (isPushed) pop(componentId);
      else void dismissModal(componentId);
    };
    // An earlier offer went through instead of this one. Opens the list of sent trades above this screen, so that the
    // user can come back and send this offer too.
    const handleEarlier = () => isOpen() && openOutgoingTrades();
    send(sendTrade({ userId, user2Id: otherUser.id, entities, given, handleSuccess, handleEarlier }));
  };

  return (
    <View style={styles.page}>
      <PartnerRow
        partner={otherUser}
        title={t('label_youAreOfferingTradeTo', 'You are offering a trade to')}
      />
      <View pointerEvents={isSending ? 'none' : 'auto'} style={[styles.table, isSending && styles.sending]}>
        <TradeTable>
          <BuilderSide
            {...{ componentId, setImpact }}
            direction="in"
            ownerUserId={otherUser.id}
            otherUserId={userId}
          />
          <BuilderSide
            {...{ componentId, setImpact }}
            direction="out"
            ownerUserId={userId}
            otherUserId={otherUser.id}
          />
        </TradeTable>
      </View>
      <DeltaBar title="Complete Trade Delta" delta={delta} username={otherUser.username} />
      <View style={[styles.buttons, { paddingBottom: space.m + bottom }]}>
        <PillButton
          // An offer can't be canceled while it is being sent.
          label={isSending ? 'CLOSE' : 'Cancel'}
          translationKey={isSending ? 'button_close' : 'button_cancel'}
          onPress={cancel}
          style={styles.cancel}
          textStyle={styles.capitals}
        />
        <PillButton
          look="primary"
          label="SEND OFFER"
          translationKey="button_sendOffer"
          loading={loading > 0}
          onPress={offer}
          style={styles.send}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  table: { flex: 1 },
  sending: { opacity: 0.4 },
  buttons: { flexDirection: 'row', gap: space.m, paddingTop: space.m, paddingHorizontal: space.page },
  // Little padding, so that the German "ABBRECHEN" fits on the smallest phones, even with a large font size.
  cancel: { flex: 1, paddingHorizontal: space.xs },
  capitals: { textTransform: 'uppercase' },
  send: { flex: 1.3, paddingHorizontal: space.s },
});
