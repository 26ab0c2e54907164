import { StyleSheet } from 'react-native';
import { fontWeightSemiBold } from '@/theme/fonts';
import { texts } from '@/theme/scale';

/** The texts of the sheet. */
export const words = StyleSheet.create({
  message: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  heading: { ...texts.section, textAlign: 'center' },
});
