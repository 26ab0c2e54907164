/*
 * Brings event names and data into the form sent to analytics: 'Set Season' becomes 'Set_Season'.
 */
import { analytics } from '@/platform/analytics';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function parametersOf(data: unknown): Record<string, unknown> | undefined {
  if (isRecord(data)) return Object.keys(data).length > 0 ? data : undefined;
  // Arrays and class instances are wrapped too, as is null, whose `typeof` is 'object'.
  return ['number', 'string', 'object'].includes(typeof data) ? { eventData: data } : undefined;
}

export function sendEvent(name: string, data?: unknown): void {
  analytics.send(name.replaceAll(' ', '_'), parametersOf(data));
}
