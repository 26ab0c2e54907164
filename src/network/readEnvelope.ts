import { withoutNulls } from '@/platform/withoutNulls';
import { IntermediaryResponse } from './ApiError';
import type { ApiEnvelope } from './types';

/**
 * Reads the service's response. Rejects with `IntermediaryResponse` if it comes from something else: a firewall or a
 * hotel's network may send JSON too. If a successful response breaks off, the connection was lost, so this rejects with
 * the connection's error.
 */
export async function readEnvelope<Data>(response: Response): Promise<ApiEnvelope<Data>> {
  const notFromService = (error: unknown) => new IntermediaryResponse(response.status, error);
  const text = await response.text().catch((error) => {
    throw response.ok ? error : notFromService(error);
  });
  try {
    const envelope = JSON.parse(text);
    if (typeof envelope?.success !== 'boolean') throw new Error('The response has no `success`');
    return text.includes('null') ? withoutNulls(envelope) : envelope;
  } catch (error) {
    throw notFromService(error);
  }
}
