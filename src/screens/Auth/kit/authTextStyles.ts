/*
 * Centred title and note text styles, to be spread into a component's own styles.
 */
import { fontNumberBold } from '@/theme/fonts';
import { texts } from '@/theme/scale';

export const authTextStyles = {
  title: { ...texts.heading, ...fontNumberBold(), textAlign: 'center' },
  note: { ...texts.note, lineHeight: 16.8, textAlign: 'center' },
} as const;
