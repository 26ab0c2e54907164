import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightSemiBold } from '@/theme/fonts';
import { texts } from '@/theme/scale';

/** The texts of the sheet. */
export const words = StyleSheet.create({
  message: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  refusal: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center', color: colors.gold },
  heading: { ...texts.section, textAlign: 'center' },
});
