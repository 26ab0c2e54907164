import { withoutNulls } from '@/platform/withoutNulls';
import type { ApiEnvelope } from './types';

/** Fails when the answer isn't the service's own: a firewall or a hotel's network may speak JSON too. */
export async function readEnvelope<Data>(response: Response): Promise<ApiEnvelope<Data>> {
  const text = await response.text();
  const envelope = JSON.parse(text);
  if (typeof envelope?.success !== 'boolean') throw new Error("The answer is not the service's");
  return text.includes('null') ? withoutNulls(envelope) : envelope;
}
