import { saveLoginJWT } from '@/core/session/operations';
import { setUserFunds } from '@/core/session/slice';
import { secondsToUtcDate } from '@/platform/dates';
import { startSignedOut } from './startSignedOut';

/** A fresh service and a fresh store in which the demonstration user is signed in and knows the balances. */
export async function startSignedIn(...options: Parameters<typeof startSignedOut>) {
  const { connection, store, toasts } = await startSignedOut(...options);
  const answer = await connection.signIn();
  store.dispatch(saveLoginJWT({ ...answer, tokenExpires: secondsToUtcDate(answer.expires) ?? '' }));
  store.dispatch(setUserFunds({ ...connection.world.funds.of(answer.user.id) }));
  return { connection, store, toasts, user: answer.user, jwt: answer.jwt };
}
