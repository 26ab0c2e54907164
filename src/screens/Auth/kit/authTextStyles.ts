import { fontNumberBold } from '@/theme/fonts';
import { texts } from '@/theme/scale';

/** Text styles for signing in and signing up, in addition to the app's. */
export const authTextStyles = {
  title: { ...texts.heading, ...fontNumberBold(), textAlign: 'center' },
  note: { ...texts.note, lineHeight: 16.8, textAlign: 'center' },
} as const;
