import { type Ask, askThrough, dataOf } from '@/core/slices/ask';
import { sendOrder } from '@/core/slices/sendOrder';
import { noResponseText, notRepeatedText } from '@/core/toasts/noConnection';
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
  /** Of the card or sticker. */
  id: number;
  direction: 'in' | 'out';
  onDone: () => void;
}

type Change = Pick<Toggle, 'id' | 'direction'>;

/** Puts an item before all others of the user's showcase, or takes it out. */
export const toggleShowcase =
  ({ type, id, direction, onDone }: Toggle): Thunk =>
  async (dispatch, getState) => {
    const readShown = (ask: Ask) => ask<WholeShowcase>({ url: `showcase/${getState().auth.user?.id}/all` });
    // A shelf may come as a list or by its places, and an empty one not at all.
    const idsOf = ({ cards = [], stickers }: WholeShowcase) =>
      recordsOf(Object.values(type === 'card' ? cards : stickers)).map((item) => item.id);

    // A change sends all of it. Another phone may have changed it since it was last read.
    const reply = await readShown(askThrough(viewCardSlice, dispatch));
    if (!('data' in reply)) {
      const subtitle = 'refusal' in reply ? reply.refusal : noResponseText();
      dispatch(addNotification({ type: 'error', title: failedTitle(), subtitle }));
      return;
    }
    const others = idsOf(reply.data).filter((one) => one !== id);
    const ids = direction === 'in' ? [id, ...others] : others;

    dispatch(
      sendOrder<unknown, Change>({
        // Whoever waits for changes to a card waits for this one too.
        slice: viewCardSlice,
        // Whichever item: one that is still on its way would undo the next change, as it sends all of them.
        name: `showcase: ${type}s`,
        note: { id, direction },
        request: {
          method: 'PATCH',
          url: 'showcase/update2',
          // The list that comes empty stays as it is.
          body: JSON.stringify({
            cardIds: type === 'card' ? ids : [],
            stickerIds: type === 'sticker' ? ids : [],
          }),
        },
        findOut: async (ask, sent) => {
          const showcase = dataOf(await readShown(ask));
          return showcase && idsOf(showcase).includes(sent.id) === (sent.direction === 'in');
        },
        onDone: (_, sent) => (then) => {
          const toast = NOTICES[sent.direction](type);
          const isThis = sent.id === id && sent.direction === direction;
          const subtitle = isThis ? toast.subtitle : notRepeatedText();
          then(addNotification({ type: 'success', ...toast, subtitle }));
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
