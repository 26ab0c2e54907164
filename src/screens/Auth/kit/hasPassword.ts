import type { Ask } from '@/core/slices/ask';
import { platformName } from '@/platform/device';

/** Whether an account has this password by now. Signs nobody in: nothing of the answer is kept. */
export async function hasPassword(ask: Ask, email: string, password: string): Promise<boolean> {
  const body = JSON.stringify({ email, password, device: platformName });
  const reply = await ask({ method: 'POST', url: 'auth/login', body });
  // Only the right password gets as far as the second factor.
  return 'refusal' in reply ? reply.errorCode === '2fa_invalid' : 'data' in reply;
}
