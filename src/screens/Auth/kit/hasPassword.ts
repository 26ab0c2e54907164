import type { Ask } from '@/core/slices/ask';
import { platformName } from '@/platform/device';

/**
 * Checks whether this is the account's current password. Sends a login request, but drops the session in its response,
 * so no one is signed in.
 */
export async function hasPassword(ask: Ask, email: string, password: string): Promise<boolean> {
  const body = JSON.stringify({ email, password, device: platformName });
  const reply = await ask({ method: 'POST', url: 'auth/login', body });
  // The service only asks for the second factor if the password is right, so `2fa_invalid` means yes.
  return 'refusal' in reply ? reply.errorCode === '2fa_invalid' : 'data' in reply;
}
