import { type Ask, isInconclusive, type Reply } from '@/core/slices/ask';

/**
 * Changes the account's password. Tries the `oldPasswords` in this order; '' stands for none. Pass several only if a
 * response was lost: the service may lock the account after too many wrong ones.
 */
export async function changePasswordFrom(
  oldPasswords: string[],
  newPassword: string,
  ask: Ask,
): Promise<Reply<unknown>> {
  const [oldPassword, ...others] = oldPasswords;
  const body = JSON.stringify({ oldPassword: oldPassword || undefined, newPassword });
  const reply = await ask({ method: 'PATCH', url: 'user/password', body });
  const left = others.filter((other) => other !== oldPassword);
  if ('data' in reply || isInconclusive(reply) || left.length === 0) return reply;
  return changePasswordFrom(left, newPassword, ask);
}
