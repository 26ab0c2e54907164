import { type Ask, type Reply, saysNothing } from '@/core/slices/ask';

/**
 * Changes the account's password from whichever of these it is, the likeliest first; empty for none. More than one only
 * since an answer was lost: the service counts wrong ones, and may lock the account.
 */
export async function changePasswordFrom(
  [oldPassword, ...others]: string[],
  newPassword: string,
  ask: Ask,
): Promise<Reply<unknown>> {
  const body = JSON.stringify({ oldPassword: oldPassword || undefined, newPassword });
  const reply = await ask({ method: 'PATCH', url: 'user/password', body });
  const left = others.filter((other) => other !== oldPassword);
  if ('data' in reply || saysNothing(reply) || left.length === 0) return reply;
  return changePasswordFrom(left, newPassword, ask);
}
