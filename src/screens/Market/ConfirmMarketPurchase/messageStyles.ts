import { StyleSheet } from 'react-native';
import { fontWeightSemiBold } from '@/theme/fonts';
import { texts } from '@/theme/scale';

/** Text styles for the purchase sheet. */
export const messageStyles = StyleSheet.create({
  message: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  heading: { ...texts.section, textAlign: 'center' },
});
