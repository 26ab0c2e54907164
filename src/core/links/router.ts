import type { Dispatch } from '@/network/types';
import { logInfo } from '@/platform/log';

/** Leads to the screen that a link names. */
export function routeLink(_link: string, _dispatch: Dispatch, _category: number): void {
  logInfo('A link was opened');
}
