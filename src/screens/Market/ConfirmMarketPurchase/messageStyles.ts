import { StyleSheet } from 'react-native';
import { fontWeightSemiBold } from '@/theme/fonts';
import { texts } from '@/theme/scale';

export const messageStyles = StyleSheet.create({
  message: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  heading: { ...texts.section, textAlign: 'center' },
});
