/*
 * Draws a small arrow in the inactive color. The caller's style comes last, so it can override the
 * size of 12 and the tint.
 */
import icon from '@assets/images/icons/chevron-right.png';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { PlatformImage } from './PlatformImage';

export const Chevron = ({ style }: { style?: StyleProp<ImageStyle> }) => (
  <PlatformImage source={icon} contentFit="contain" style={[styles.icon, style]} />
);

const styles = StyleSheet.create({
  icon: { width: 12, height: 12, tintColor: colors.inactive },
});
