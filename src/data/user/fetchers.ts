/*
 * None of these paths names a user, so the token alone decides whose funds and record are read or
 * changed.
 */
import { fetchData } from '../fetchData';
import type { Funds, OwnUser } from '../records';

export const fetchUserFunds = (jwt: string) => fetchData<Funds>(jwt, 'user/funds');

export const fetchUserInfo = (jwt: string) => fetchData<OwnUser>(jwt, 'user/info');

export const patchUserInfo = (jwt: string | null | undefined, change: Partial<OwnUser>) =>
  fetchData<OwnUser>(jwt, 'user/info', { method: 'PATCH', body: change });
