import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { sendOrder } from '@/core/orders/sendOrder';
import { type Ask, askThrough, dataOf } from '@/core/slices/ask';
import { earlierChangeText, noResponseText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import type { Showcase } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { Thunk } from '@/network/types';
import type { ItemType } from '@/routes/collection';
import { t } from '@/translations/t';
import { viewCardSlice } from '../ViewCard/slice';

type WholeShowcase = Pick<Showcase, 'cards' | 'stickers'>;

interface Toggle {
  type: ItemType;
  id: number;
  direction: 'in' | 'out';
  onDone: () => void;
}

type Change = Pick<Toggle, 'id' | 'direction'>;

export const toggleShowcase =
  ({ type, id, direction, onDone }: Toggle): Thunk =>
  async (dispatch, getState) => {
    const readShown = (ask: Ask) => ask<WholeShowcase>({ url: `showcase/${getState().auth.user?.id}/all` });
    // Cards and stickers may come as a list or as an object.
    const idsOf = ({ cards = [], stickers }: WholeShowcase) =>
      recordsOf(Object.values(type === 'card' ? cards : stickers)).map((item) => item.id);

    // Each change sends the showcase's whole list of cards or stickers, which may have changed on another phone: load
    // the latest first.
    const reply = await readShown(askThrough(viewCardSlice, dispatch));
    if (!('data' in reply)) {
      const subtitle = 'refusal' in reply ? reply.refusal : noResponseText();
      dispatch(addNotification({ type: 'error', title: failedTitle(), subtitle }));
      return;
    }
    const others = idsOf(reply.data).filter((one) => one !== id);
    const ids = direction === 'in' ? [id, ...others] : others;

    dispatch(
      sendOrder<undefined, Change>({
        // The confirmation dialog shows this slice's `loading`.
        slice: viewCardSlice,
        kind: 'change showcase',
        // Leave the item out of the name, so that only one change per list can be pending. Each change replaces the
        // whole list, so if it arrived late, it would undo the next one.
        name: `showcase: ${type}s`,
        snapshot: { id, direction },
        request: {
          method: 'PATCH',
          url: 'showcase/update2',
          // Leave the list of the other type empty: the service then doesn't change those items.
          body: JSON.stringify({
            cardIds: type === 'card' ? ids : [],
            stickerIds: type === 'sticker' ? ids : [],
          }),
        },
        reconcile: async (ask, sent) => {
          const showcase = dataOf(await readShown(ask));
          if (!showcase) return UNKNOWN;
          const isShown = idsOf(showcase).includes(sent.id);
          return isShown === (sent.direction === 'in') ? done() : NOT_DONE;
        },
        onDone: (_, sent) => (dispatch) => {
          const toast = NOTICES[sent.direction](type);
          const isThis = sent.id === id && sent.direction === direction;
          const subtitle = isThis ? toast.subtitle : earlierChangeText();
          dispatch(addNotification({ type: 'success', ...toast, subtitle }));
          if (isThis) onDone();
        },
        failedTitle: failedTitle(),
      }),
    );
  };

const NOTICES = {
  in: (type: ItemType) => ({
    title: `Successfully added ${type}`,
    subtitle: t('notification_addedToShowcase', 'Item added to your showcase.'),
  }),
  out: (type: ItemType) => ({
    title: `Successfully removed ${type}`,
    subtitle: t('notification_removedFromShowcase', 'Item removed from your showcase.'),
  }),
};

const failedTitle = () => t('notification_showcaseFailed', 'Failed to update showcase');
