import { noAnswerText } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { askThrough } from '@/core/slices/ask';
import { userItemsChanged } from '@/data/queryHooks';
import { recordsOf } from '@/data/recordsOf';
import type { Thunk } from '@/network/types';
import type { ItemType } from '@/routes/collection';
import { t } from '@/translations/t';
import { viewCardSlice } from '../ViewCard/slice';

interface Toggle {
  type: ItemType;
  /** Of the card or sticker. */
  id: number;
  direction: 'in' | 'out';
  /** After an answer of either kind, or none. */
  onEnd: () => void;
}

/** Puts an item before all others of the user's showcase, or takes it out. Needs the showcase as it is now. */
export const toggleShowcase =
  ({ type, id, direction, onEnd }: Toggle): Thunk =>
  async (dispatch, getState) => {
    const { showcase } = getState().screens.collection.ConfirmShowcaseList;
    if (!showcase) return;
    // A shelf may come as a list or by its places, and an empty one not at all.
    const shown = Object.values((type === 'card' ? showcase.cards : showcase.stickers) ?? []);
    const others = recordsOf(shown).flatMap((item) => (item.id === id ? [] : item.id));
    const ids = direction === 'in' ? [id, ...others] : others;

    // Whoever waits for changes to a card waits for this one too.
    const reply = await askThrough(
      viewCardSlice,
      dispatch,
    )({
      method: 'PATCH',
      url: 'showcase/update2',
      // The list that comes empty stays as it is.
      body: JSON.stringify({
        cardIds: type === 'card' ? ids : [],
        stickerIds: type === 'sticker' ? ids : [],
      }),
    });
    if ('data' in reply) {
      const notice =
        direction === 'in'
          ? {
              title: `Successfully added ${type}`,
              subtitle: t('notification_addedToShowcase', 'Item added to your showcase.'),
            }
          : {
              title: `Successfully removed ${type}`,
              subtitle: t('notification_removedFromShowcase', 'Item removed from your showcase.'),
            };
      dispatch(addNotification({ type: 'success', ...notice }));
    } else {
      const title = t('notification_showcaseFailed', 'Failed to update showcase');
      const subtitle = 'refusal' in reply ? reply.refusal : noAnswerText();
      dispatch(addNotification({ type: 'error', title, subtitle }));
    }
    onEnd();
    userItemsChanged();
  };
