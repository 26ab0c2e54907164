/*
 * Centred text styles for the tutorial. `as const` keeps values such as 'center' as literals,
 * which React Native's style types require.
 */
import { colors } from '@/theme/colors';
import { texts } from '@/theme/scale';

export const tutorialTextStyles = {
  title: { ...texts.display, textAlign: 'center' },
  gameTitle: { ...texts.display, textAlign: 'center', textTransform: 'uppercase' },
  subtitle: { ...texts.heading, textAlign: 'center', textTransform: 'uppercase' },
  text: { color: colors.light, fontSize: 16, lineHeight: 23, textAlign: 'center' },
} as const;
