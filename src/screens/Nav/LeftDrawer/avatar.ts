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

async function upload(user: Pick<OwnUser, 'id'>, picture: PickedImage): Promise<boolean> {
  // Renewed if it is due: no middleware looks after this request.
  const jwt = await queryClient.fetchQuery(jwtQuery);
  const form = new FormData();
  addImage(form, 'avatar', picture, `${user.id}${extensionOf(picture.fileName)}`);
  const response = await transport.fetch(`${API_UPLOAD_URL}user/avatar`, {
    method: 'POST',
    // The transport names the form's type, because only it knows the form's boundary.
    headers: { Accept: 'application/json', ...(jwt ? { 'X-User-JWT': jwt } : {}) },
    body: form,
  });
  const envelope: Partial<ApiEnvelope> | undefined = await response.json().catch(() => undefined);
  return response.ok && envelope?.success !== false;
}

/** Sends a new avatar and tells how it went. */
export const updateUserAvatar =
  (user: Pick<OwnUser, 'id' | 'avatar'>, picture: PickedImage): Thunk =>
  async (dispatch, getState) => {
    const { endedSessions } = getState().auth;
    dispatch(setUploading(true));
    const isTaken = await upload(user, picture).catch(async (error) => {
      logError('The avatar was not sent', error);
      // Perhaps only the answer was lost.
      const ask = askThrough({ request: apiRequest }, dispatch);
      const present = dataOf(await ask<OwnUser>({ url: 'user/info' }));
      return present !== undefined && present.avatar !== user.avatar;
    });
    // Whoever is signed in by now has sent none.
    if (getState().auth.endedSessions !== endedSessions) return;
    if (isTaken) {
      dispatch(refreshUser());
      // The user's picture stands in many answers: own record, profiles, leaderboards, trades.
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
