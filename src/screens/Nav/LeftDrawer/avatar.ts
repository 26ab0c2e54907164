import { refreshUser } from '@/core/session/operations';
import { askThrough, dataOf } from '@/core/slices/ask';
import { addNotification } from '@/core/toasts/slice';
import { jwtQuery } from '@/data/jwt';
import { queryClient } from '@/data/queryClient';
import type { OwnUser } from '@/data/records';
import { apiRequest } from '@/network/apiRequest';
import type { ApiEnvelope, Thunk } from '@/network/types';
import { API_UPLOAD_URL } from '@/platform/config';
import { transport } from '@/platform/http';
import { addImage } from '@/platform/imagePicker';
import { logError } from '@/platform/log';
import type { PickedImage } from '@/platform/pickedImage';
import { t } from '@/translations/t';
import { setUploading } from './slice';

const extensionOf = (fileName = '') => /\.\w+$/.exec(fileName)?.[0] ?? '';

async function upload(user: Pick<OwnUser, 'id'>, image: PickedImage): Promise<boolean> {
  // Renews the token if it is old. For Redux requests, the middleware does that.
  const jwt = await queryClient.fetchQuery(jwtQuery);
  const form = new FormData();
  addImage(form, 'avatar', image, `${user.id}${extensionOf(image.fileName)}`);
  const response = await transport.fetch(`${API_UPLOAD_URL}user/avatar`, {
    method: 'POST',
    // Don't set the content type: `fetch` adds it, with the form's boundary.
    headers: { Accept: 'application/json', ...(jwt ? { 'X-User-JWT': jwt } : {}) },
    body: form,
  });
  const envelope: Partial<ApiEnvelope> | undefined = await response.json().catch(() => undefined);
  return response.ok && envelope?.success !== false;
}

export const updateUserAvatar =
  (user: Pick<OwnUser, 'id' | 'avatar'>, image: PickedImage): Thunk =>
  async (dispatch, getState) => {
    const { endedSessions } = getState().auth;
    dispatch(setUploading(true));
    const isSaved = await upload(user, image).catch(async (error) => {
      logError("Couldn't upload the avatar", error);
      // Even if the response was lost, the upload may have worked, so check whether the avatar has changed.
      const ask = askThrough({ request: apiRequest }, dispatch);
      const current = dataOf(await ask<OwnUser>({ url: 'user/info' }));
      return current !== undefined && current.avatar !== user.avatar;
    });
    // If the user has signed out during the upload, show nothing: another user may be signed in now.
    if (getState().auth.endedSessions !== endedSessions) return;
    if (isSaved) {
      dispatch(refreshUser());
      // Many queries contain the avatar, such as profiles, leaderboards and trades. Invalidate all but the token.
      void queryClient.invalidateQueries({
        predicate: ({ queryKey }) => queryKey[0] !== jwtQuery.queryKey[0],
      });
      dispatch(
        addNotification({
          type: 'success',
          title: t('notification_successfullyChangedAvatar', 'Successfully changed avatar.'),
          subtitle: t('notification_lookingGood', 'Looking good!'),
        }),
      );
    } else {
      dispatch(
        addNotification({
          type: 'error',
          title: t('notification_failedToUpdateAvatar', 'Failed to update avatar'),
          subtitle: 'An error occurred, please try again later or contact support.',
        }),
      );
    }
    dispatch(setUploading(false));
  };
