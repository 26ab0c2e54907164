import { withoutNulls } from '@/platform/withoutNulls';
import type { ApiEnvelope } from './types';

/** Fails when the answer is no JSON record. */
export async function readEnvelope<Data>(response: Response): Promise<ApiEnvelope<Data>> {
  const text = await response.text();
  const envelope = JSON.parse(text);
  if (typeof envelope !== 'object' || envelope === null || Array.isArray(envelope)) {
    throw new Error('The answer is no record');
  }
  return text.includes('null') ? withoutNulls(envelope) : envelope;
}
