import { fontNumberBold } from '@/theme/fonts';
import { texts } from '@/theme/scale';

/** What the steps around an account add to the app's text styles. */
export const authTexts = {
  /** What a step is about. */
  title: { ...texts.heading, ...fontNumberBold(), textAlign: 'center' },
  /** Explains a step or a field. */
  note: { ...texts.note, lineHeight: 16.8, textAlign: 'center' },
} as const;
