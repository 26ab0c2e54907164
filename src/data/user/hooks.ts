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

export const useUserInfoMutation = () =>
  useMutationWithJWT(
    async (jwt, change: Partial<OwnUser>) => {
      const user = await patchUserInfo(jwt, change);
      recordServerChange();
      // A running request may return the record from before the change.
      await queryClient.cancelQueries({ queryKey: userInfoKey() });
      queryClient.setQueriesData({ queryKey: userInfoKey() }, user);
      return user;
    },
    {
      // Send changes one after the other, so that the last one wins.
      scope: { id: 'userInfo' },
      // The change may have been saved, and only the response was lost.
      onError: () => queryClient.invalidateQueries({ queryKey: userInfoKey() }),
    },
  );
