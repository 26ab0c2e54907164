/*
 * Offers the three actions on another user's profile: propose a trade, send a challenge, and
 * follow or unfollow. The follow button takes its state from `followers`, which the parent
 * supplies, and its presses go through the store.
 */
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { UserWithFollowers } from '@/data/records';
import { sendPvpChallengeModal } from '@/routes/matches';
import { pushCreateTrade } from '@/routes/trade';
import { space } from '@/theme/scale';
import { useFontScale } from '@/theme/Text';
import { followUser, unfollowUser } from './slice';

interface Props extends UserWithFollowers {
  componentId: string;
  /** Whether `followers` is being refetched. */
  isRefreshing: boolean;
}

export function ActionBar({ componentId, user, followers, isRefreshing }: Props) {
  const dispatch = useAppDispatch();
  // `loading` is a number, so anything above 0 counts as busy. The button also stays busy while
  // `followers` is refetched; otherwise it would show the old state between the end of the request
  // and the arrival of the new data.
  const isSending = useAppSelector(({ screens }) => screens.profile.UserProfile.loading > 0);
  // Decides the look, the label and the action together. A press doesn't flip it: the button
  // changes when `followers` does.
  const isFollowed = Boolean(followers.followingUserId);
  // At a font scale of 1, the buttons ask for 3 * 86 = 258 points plus two gaps; at 1.5, for 3 *
  // 129 = 387 plus the gaps. The constant is declared further down, which works because it is read
  // during rendering, after the module has loaded.
  const button = [styles.button, { flexBasis: MIN_BUTTON_WIDTH * useFontScale() }];
  return (
    <View style={styles.row}>
      <PillButton
        look="primary"
        label="TRADE"
        translationKey="button_sendTrade"
        onPress={() => pushCreateTrade(componentId, { otherUser: user, rootComponentId: componentId })}
        style={button}
        textStyle={styles.label}
      />
      <PillButton
        look="primary"
        label="CHALLENGE"
        translationKey="button_pvpChallenge"
        onPress={() => sendPvpChallengeModal(user)}
        style={button}
        textStyle={styles.label}
      />
      <PillButton
        look={isFollowed ? 'outline' : 'primary'}
        label={isFollowed ? 'FOLLOWING' : 'FOLLOW'}
        translationKey={isFollowed ? 'button_following' : 'button_follow'}
        loading={isSending || isRefreshing}
        onPress={() => dispatch(isFollowed ? unfollowUser(user.id) : followUser(user.id))}
        style={button}
        textStyle={styles.label}
      />
    </View>
  );
}

/**
 * In points, at the default font size. Grows with the font size: if the three buttons no longer fit side by side, they
 * wrap.
 */
const MIN_BUTTON_WIDTH = 86;

/**
 * `flexGrow` shares out the space left in a row, so the buttons fill it whether or not they wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, paddingHorizontal: space.page },
  button: { flexGrow: 1, paddingHorizontal: space.xs },
  // Small enough for all three labels on the smallest phones.
  label: { fontSize: 11 },
});
