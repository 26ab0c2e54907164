import { withoutNulls } from '@/platform/withoutNulls';
import { IntermediaryResponse } from './ApiError';
import type { ApiEnvelope } from './types';

/**
 * Fails with `IntermediaryResponse` when the answer isn't the service's own: a firewall or a hotel's network may speak JSON
 * too. One that breaks off is a lost connection like any other, unless a gateway had given up.
 */
export async function readEnvelope<Data>(response: Response): Promise<ApiEnvelope<Data>> {
  const foreign = (error: unknown) => new IntermediaryResponse(response.status, error);
  const text = await response.text().catch((error) => {
    throw response.ok ? error : foreign(error);
  });
  try {
    const envelope = JSON.parse(text);
    if (typeof envelope?.success !== 'boolean') throw new Error("The answer is not the service's");
    return text.includes('null') ? withoutNulls(envelope) : envelope;
  } catch (error) {
    throw foreign(error);
  }
}
