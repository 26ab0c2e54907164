import { RefreshControl, type RefreshControlProps } from 'react-native';
import { colors } from '@/theme/colors';

/** For the `refreshControl` property of a list or scroll view. */
export function PullToRefresh(props: RefreshControlProps) {
  return <RefreshControl {...props} tintColor={colors.inactive} colors={[colors.inactive]} />;
}
