import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { saveLoginJWT } from '@/core/session/operations';
import { setUserFunds } from '@/core/session/slice';
import { queryClient } from '@/data/queryClient';
import { secondsToUtcDate } from '@/platform/dates';
import { sections } from '@/screens/sections';
import { startService } from './startService';

/** A fresh service and a fresh store in which the demonstration user is signed in and knows the balances. */
export async function startSignedIn(...options: Parameters<typeof startService>) {
  queryClient.clear();
  const connection = startService(...options);
  const store = buildScreenRegistry(sections);
  const answer = await connection.signIn();
  store.dispatch(saveLoginJWT({ ...answer, tokenExpires: secondsToUtcDate(answer.expires) ?? '' }));
  store.dispatch(setUserFunds({ ...connection.world.funds.of(answer.user.id) }));
  return { connection, store, user: answer.user };
}
