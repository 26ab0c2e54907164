import { withoutNulls } from '@/platform/withoutNulls';
import { IntermediaryResponse } from './ApiError';
import type { ApiEnvelope } from './types';

/**
 * Reads the service's response. Rejects with `IntermediaryResponse` if it comes from something else, such as a hotel's
 * network, and with the connection's error if a successful response breaks off.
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
