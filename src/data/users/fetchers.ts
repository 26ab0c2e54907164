import { fetchData } from '../fetchData';
import type { User } from '../records';
import { recordsOf } from '../recordsOf';

export const fetchUsernameUser = async (jwt: string, username: string) =>
  recordsOf(await fetchData<User[]>(jwt, 'users/search', { query: { username } }));
