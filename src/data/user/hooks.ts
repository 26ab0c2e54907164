import { recordServerChange } from '@/network/serverChanges';
import { CACHE_TIMES } from '../cacheTimes';
import { queryClient } from '../queryClient';
import type { OwnUser } from '../records';
import { useMutationWithJWT, useRequestWithJWT } from '../requests';
import { fetchUserFunds, fetchUserInfo, patchUserInfo } from './fetchers';

export const userFundsKey = () => ['userFunds'];

export const useUserFunds = () => useRequestWithJWT(userFundsKey(), fetchUserFunds);

export const userInfoKey = () => ['userInfo'];

/** The signed-in user's own record. */
export const useUserInfo = () => useRequestWithJWT(userInfoKey(), fetchUserInfo, CACHE_TIMES.catalogue);

/** Changes the own record; `useUserInfo` then gives the changed one at once. */
export const useUserInfoMutation = () =>
  useMutationWithJWT(
    async (jwt, change: Partial<OwnUser>) => {
      const user = await patchUserInfo(jwt, change);
      recordServerChange();
      // What is being read may not know of it yet.
      await queryClient.cancelQueries({ queryKey: userInfoKey() });
      queryClient.setQueryData([...userInfoKey(), jwt], user);
      return user;
    },
    {
      // One after the other, so that the last wish counts.
      scope: { id: 'userInfo' },
      // Perhaps only the answer was lost.
      onError: () => queryClient.invalidateQueries({ queryKey: userInfoKey() }),
    },
  );
