import rankIcon from '@assets/images/icons/rank_icon.png';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const RankPill = ({ children, style }: Props) => (
  <View style={[styles.pill, style]}>
    <PlatformImage source={rankIcon} contentFit="contain" style={styles.icon} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    borderWidth: 1,
    borderColor: colors.darkGreen,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen05,
  },
  icon: { width: 16, height: 16, tintColor: colors.darkGreen },
});
