/*
 * Colors the refresh indicator alike on iOS (`tintColor`) and Android (`colors`), overriding the
 * caller's colors.
 */
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { colors } from '@/theme/colors';

export function PullToRefresh(props: RefreshControlProps) {
  return <RefreshControl {...props} tintColor={colors.inactive} colors={[colors.inactive]} />;
}
