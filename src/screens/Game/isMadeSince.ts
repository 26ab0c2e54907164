import { MINUTE } from '@/platform/time';

/** Whether the service has made something after this moment by the phone's clock, which may be a little ahead. */
export const isMadeSince = (moment: number, { created }: { created: string }): boolean =>
  Date.parse(created) > moment - MINUTE;
