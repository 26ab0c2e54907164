/*
 * Turns a user id and a template id into one request to the service, tracked by a screen slice
 * that counts running requests in its loading state. The response itself is not stored here:
 * success just yields a no-op action with a descriptive text.
 */
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, noopAction, type ScreenSlice } from '@/core/slices/helpers';
import type { AppAction } from '@/network/types';

export interface ViewCollectionState extends ScreenSlice {
  validationMessage?: string;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/ViewCollection': ViewCollectionState;
  }
}

/** Only for `getOwnedItems`. The screen itself uses queries. */
export const viewCollectionSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/viewCollection',
  initialState: initialState as ViewCollectionState,
  errorField: 'validationMessage',
  reducers: {},
});

interface OwnedItems {
  userId: number;
  cardTemplateId?: number;
  stickerTemplateId?: number;
}

/** Requests a user's copies of a template. Currently not used: to refetch them, screens call `userItemsChanged`. */
export function getOwnedItems({ userId, cardTemplateId, stickerTemplateId }: OwnedItems): AppAction {
  const recount = (path: string, subject: string) =>
    viewCollectionSlice.request({
      url: `collections/users/${userId}/${path}`,
      onSuccess: () => noopAction(`Owned ${subject}`),
    });
  // A card id wins if both are given, so a call with 1001 and 5001 requests card template 1001
  // alone. An id of 0 counts as absent.
  if (cardTemplateId) {
    return recount(`card-templates/${cardTemplateId}/cards`, `Cards Updated for template #${cardTemplateId}`);
  }
  if (stickerTemplateId) {
    return recount(
      `sticker-templates/${stickerTemplateId}/stickers`,
      `Stickers Updated for template #${stickerTemplateId}`,
    );
  }
  // Without an id there is still an action to dispatch, but no request.
  return noopAction('Owned Items not updated, missing ID');
}
