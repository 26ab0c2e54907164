import { RefreshControl, type RefreshControlProps } from 'react-native';
import { colors } from '@/theme/colors';

/** Pull to refresh in the app's colors. Pass it as the `refreshControl` of a list or scroll view. */
export function PullToRefresh(props: RefreshControlProps) {
  return <RefreshControl {...props} tintColor={colors.inactive} colors={[colors.inactive]} />;
}
