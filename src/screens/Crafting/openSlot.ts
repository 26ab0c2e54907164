import { dataOf } from '@/core/slices/ask';
import type { Order } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
import { addNotification } from '@/core/toasts/slice';
import type { CraftingSlot, PackContents } from '@/data/records';
import { isOnTop, onceOverlaysClose } from '@/navigation/navigator';
import type { Thunk } from '@/network/types';
import { viewCraftedItems } from '@/routes/packs';
import { t } from '@/translations/t';
import { addOpened, craftingHomeSlice, setRevealed } from './Home/slice';
import { craftKeyOf, readSlots } from './readSlots';
import { track } from './track';

interface Opening extends Pick<Order<never>, 'failedTitle' | 'onFailed'> {
  slot: CraftingSlot;
  /** In crafting coins. */
  price: number;
  /** For the analytics. */
  purchase: { amount: number; source: string };
  /** Closes the question, and tells whether it was still open: then the prize is shown. */
  close: () => boolean;
  /** The component id of a screen. While that is on top, the prize is shown even if the question was closed. */
  awaitedAt?: string;
}

/** Opens a craft for its price, and shows what comes out. */
export const openSlot =
  ({ slot, price, purchase, close, awaitedAt = '', ...failure }: Opening): Thunk =>
  (dispatch) => {
    const url = `crafting/slots/${slot.id}`;
    const key = craftKeyOf(slot);
    dispatch(setRevealed());
    // Whatever comes of it: this one must not be taken for the plan's next craft, which may be given meanwhile.
    dispatch(addOpened(slot));
    dispatch(
      sendOrder<PackContents | 'unseen'>({
        ...failure,
        slice: craftingHomeSlice,
        name: `opening of craft ${key}`,
        payment: { costType: 'craftingcoins', price },
        request: {
          method: 'POST',
          url: `${url}/open-instant`,
          body: JSON.stringify({ craftingcoins: price }),
        },
        // Another phone of the user's may have been faster.
        looksWhenRefused: true,
        findOut: async (ask, _, isRefused) => {
          const slots = dataOf(await readSlots(ask));
          if (!slots?.some((one) => craftKeyOf(one) === key)) return slots && 'unseen';
          // On a phone whose clock is slow it still costs something when its time has passed.
          return (
            isRefused && (dataOf(await ask<PackContents>({ method: 'POST', url: `${url}/open` })) ?? false)
          );
        },
        onDone: (contents) => (then) => {
          const isAwaited = close() || isOnTop(awaitedAt);
          if (contents !== 'unseen') {
            then(track('crafting_collected'));
            then(track('transaction_craftInstantPurchase', purchase));
          }
          if (contents === 'unseen' || !isAwaited) {
            then(openedToast());
            return;
          }
          onceOverlaysClose(() => {
            // A quest's reward may have covered it, and a link led elsewhere meanwhile.
            if (awaitedAt && !isOnTop(awaitedAt)) {
              then(openedToast());
              return;
            }
            then(setRevealed(contents));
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
