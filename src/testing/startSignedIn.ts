import { saveLoginJWT } from '@/core/session/operations';
import { setUserFunds } from '@/core/session/slice';
import { secondsToUtcDate } from '@/platform/dates';
import { startSignedOut } from './startSignedOut';

export async function startSignedIn(...options: Parameters<typeof startSignedOut>) {
  const { connection, store, toasts } = await startSignedOut(...options);
  const session = await connection.signIn();
  store.dispatch(saveLoginJWT({ ...session, tokenExpires: secondsToUtcDate(session.expires) ?? '' }));
  store.dispatch(setUserFunds({ ...connection.world.funds.of(session.user.id) }));
  return { connection, store, toasts, user: session.user, jwt: session.jwt };
}
