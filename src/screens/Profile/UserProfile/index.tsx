import closeIcon from '@assets/images/icons/close_icon.png';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton } from '@/components/ui/BackButton';
import { fadeIn, growIn } from '@/components/ui/entrances';
import { ItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { Loader } from '@/components/ui/Loader';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector, useCategoryId } from '@/core/store';
import {
  useMarketUserListings,
  useRefusal,
  useShowcase,
  useUser,
  useUserLeaderboard,
} from '@/data/queryHooks';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { t } from '@/translations/t';
import { ActionBar } from './ActionBar';
import { BadgesBlock, useProfileBadges } from './BadgesBlock';
import { LeaderboardsBlock } from './LeaderboardsBlock';
import { FIRST_TYPE, MarketListingsBlock } from './MarketListingsBlock';
import { ProfileHeader } from './ProfileHeader';
import { ShowcaseBlock } from './ShowcaseBlock';

/**
 * Whether the first request for this part of the profile has ended. From then on, the part itself shows errors and
 * further attempts.
 */
const isSettled = ({ data, isFetched }: { data: unknown; isFetched: boolean }) =>
  data !== undefined || isFetched;

export default function UserProfile({
  componentId,
  userId,
}: ShownScreenProps<'nuvra.profile.screens.UserProfile'>) {
  const { top, bottom } = useSafeAreaInsets();
  const isOwn = useAppSelector(({ auth }) => auth.user?.id === userId);
  const { data, error, isLoading, isFetching, refetch } = useUser(userId, useCategoryId());
  const refusal = useRefusal(error);
  // Wait for the badges and the showcase, then show all blocks together: a late one would push the others down.
  const badges = useProfileBadges(userId);
  const showcase = useShowcase(userId);
  const isComplete = [badges, showcase].every(isSettled);
  // Prefetch the data of the blocks further down while the first ones load.
  const categoryId = useCategoryId();
  useUserLeaderboard(categoryId, userId);
  useMarketUserListings({ userId, categoryId, type: FIRST_TYPE });

  return (
    <View style={styles.screen}>
      <LoadedContent data={data} error={error} refusal={refusal} isLoading={isLoading} onRetry={refetch}>
        {({ user, followers }) => (
          <Animated.View style={[styles.screen, growIn(250)]}>
            <ScrollView
              bounces={false}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={[styles.content, { paddingBottom: space.xl + bottom }]}
            >
              <ProfileHeader user={user} />
              {!isOwn && (
                <ItemErrorBoundary>
                  <ActionBar
                    componentId={componentId}
                    user={user}
                    followers={followers}
                    isRefreshing={isFetching}
                  />
                </ItemErrorBoundary>
              )}
              {isComplete ? (
                <Animated.View style={[styles.blocks, fadeIn(250)]}>
                  <ItemErrorBoundary>
                    <BadgesBlock componentId={componentId} user={user} query={badges} />
                  </ItemErrorBoundary>
                  <ItemErrorBoundary>
                    <ShowcaseBlock componentId={componentId} query={showcase} />
                  </ItemErrorBoundary>
                  <ItemErrorBoundary>
                    <LeaderboardsBlock userId={userId} />
                  </ItemErrorBoundary>
                  <ItemErrorBoundary>
                    <MarketListingsBlock componentId={componentId} user={user} />
                  </ItemErrorBoundary>
                </Animated.View>
              ) : (
                <Loader />
              )}
            </ScrollView>
          </Animated.View>
        )}
      </LoadedContent>
      <BackButton
        accessibilityLabel={t('label_close', 'Close')}
        hitSlop={space.s}
        onPress={() => void dismissModal(componentId)}
        style={[styles.close, { top: top + space.s }]}
      >
        <PlatformImage source={closeIcon} contentFit="contain" style={styles.closeIcon} />
      </BackButton>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, gap: space.xl - space.s },
  blocks: { gap: space.xl - space.s },
  close: {
    position: 'absolute',
    right: space.l,
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    // The border separates the button from panels of almost the same color.
    borderColor: colors.transwhite10,
    borderRadius: corner.round,
    backgroundColor: colors.darkPurple,
  },
  closeIcon: { width: 18, height: 18, tintColor: colors.inactive },
});
