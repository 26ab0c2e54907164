import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightSemiBold } from '@/theme/fonts';
import { space } from '@/theme/scale';

const costFace = { color: colors.white, fontFamily: 'Russo One' };

export const confirmUpgradeCardStyles = StyleSheet.create({
  content: {},
  message: { ...fontWeightSemiBold(), color: colors.inactive, textAlign: 'center' },
  cost: { flexDirection: 'row', justifyContent: 'center' },
  costContent: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    height: 32,
    paddingHorizontal: space.m,
    borderRadius: 16,
    backgroundColor: colors.darkermorePurple,
  },
  costLabel: { ...costFace, textTransform: 'uppercase' },
  icon: { width: 16, height: 16, marginRight: space.xs },
  costValue: costFace,
});
