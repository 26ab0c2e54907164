import { withoutNulls } from '@/platform/withoutNulls';
import type { ApiEnvelope } from './types';

/** Fails when the answer is no JSON record. */
export async function readEnvelope<Data>(response: Response): Promise<ApiEnvelope<Data>> {
  const envelope = JSON.parse(await response.text());
  if (typeof envelope !== 'object' || envelope === null) throw new Error('The answer is no record');
  return withoutNulls(envelope);
}
