import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import type { Order } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import { dataOf } from '@/core/slices/ask';
import { addNotification } from '@/core/toasts/slice';
import type { CraftingSlot, PackContents } from '@/data/records';
import { isOnTop, onceOverlaysClose } from '@/navigation/navigator';
import type { Thunk } from '@/network/types';
import { viewCraftedItems } from '@/routes/packs';
import { t } from '@/translations/t';
import { addOpened, craftingHomeSlice, setRevealed } from './Home/slice';
import { craftKeyOf, loadSlots } from './loadSlots';
import { track } from './track';

interface Opening extends Pick<Order<never>, 'failedTitle' | 'onFailed'> {
  slot: CraftingSlot;
  /** In crafting coins; 0 for a craft that is ready. */
  price: number;
  /** For analytics. */
  purchase?: { amount: number; source: string };
  /** Closes the dialog, and returns whether it was still open. */
  close: () => boolean;
  /** Component id of a screen. While it is on top, the prize is shown even if the dialog has been closed. */
  waitingScreenId?: string;
}

export const openSlot =
  ({ slot, price, purchase, close, waitingScreenId = '', ...failure }: Opening): Thunk =>
  (dispatch) => {
    const url = `crafting/slots/${slot.id}`;
    const key = craftKeyOf(slot);
    dispatch(setRevealed());
    // Add the craft to `opened` before sending the request. Otherwise, `craft` could mistake it for one that has just
    // been started.
    dispatch(addOpened(slot));
    dispatch(
      sendOrder<PackContents | 'unseen'>({
        ...failure,
        slice: craftingHomeSlice,
        kind: 'open craft',
        name: `opening of craft ${key}`,
        payment: { costType: 'craftingcoins', price },
        request: {
          method: 'POST',
          // Use this for ready crafts too. Unlike `open`, it tolerates a phone whose clock is a few seconds fast.
          url: `${url}/open-instant`,
          body: JSON.stringify({ craftingcoins: price }),
        },
        // A refusal may mean that the user has already opened the craft on another phone.
        reconcilesWhenRefused: true,
        reconcile: async (ask, _, isRefused) => {
          const slots = dataOf(await loadSlots(ask));
          if (!slots) return UNKNOWN;
          if (!slots.some((one) => craftKeyOf(one) === key)) return done('unseen');
          if (!isRefused) return NOT_DONE;
          // If the phone's clock is slow, the craft may already be ready. Then try to open it for free.
          const contents = dataOf(await ask<PackContents>({ method: 'POST', url: `${url}/open` }));
          return contents ? done(contents) : NOT_DONE;
        },
        onDone: (contents) => (dispatch) => {
          const isUserWaiting = close() || isOnTop(waitingScreenId);
          if (contents !== 'unseen') {
            dispatch(track('crafting_collected'));
            if (purchase) dispatch(track('transaction_craftInstantPurchase', purchase));
          }
          if (contents === 'unseen' || !isUserWaiting) {
            dispatch(openedToast());
            return;
          }
          onceOverlaysClose(() => {
            // While this was waiting for overlays to close, a link may have opened another screen.
            if (waitingScreenId && !isOnTop(waitingScreenId)) {
              dispatch(openedToast());
              return;
            }
            dispatch(setRevealed(contents));
            viewCraftedItems(slot);
          });
        },
      }),
    );
  };

const openedToast = () =>
  addNotification({
    title: t('notification_craftOpened', 'Your craft has been opened'),
    subtitle: t('notification_prizeInLibrary', 'The prize is in your library.'),
  });
