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

/** Counts the requests below. The screen itself reads from the cache. */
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

/** Has the service count anew what a user owns of a template. Its answer is kept nowhere. */
export function getOwnedItems({ userId, cardTemplateId, stickerTemplateId }: OwnedItems): AppAction {
  const ask = (path: string, subject: string) =>
    viewCollectionSlice.request({
      url: `collections/users/${userId}/${path}`,
      onSuccess: () => noopAction(`Owned ${subject}`),
    });
  if (cardTemplateId) {
    return ask(`card-templates/${cardTemplateId}/cards`, `Cards Updated for template #${cardTemplateId}`);
  }
  if (stickerTemplateId) {
    return ask(
      `sticker-templates/${stickerTemplateId}/stickers`,
      `Stickers Updated for template #${stickerTemplateId}`,
    );
  }
  return noopAction('Owned Items not updated, missing ID');
}
