/*
 * Shows one user as a tile with avatar, name and badge, which is a button as a whole. It takes up
 * a third of its parent's width, so a row holds three. The press handler gets the whole user back,
 * so a list can share one handler among its tiles.
 */
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { Panel } from '@/components/ui/Panel';
import { VerifiedBadge } from '@/components/ui/VerifiedBadge';
import type { User } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { Avatar } from './Avatar';

/**
 * The fields a tile needs. `group` may be missing, so that users from sources without it can be
 * listed too.
 */
export type ListedUser = Pick<User, 'id' | 'username' | 'avatar'> & Partial<Pick<User, 'group'>>;

interface Props {
  user: ListedUser;
  onPress: (user: ListedUser) => void;
}

export function UserTile({ user, onPress }: Props) {
  return (
    <View style={styles.column}>
      <DebouncedButton accessibilityLabel={user.username} onPress={() => onPress(user)}>
        <Panel style={styles.tile}>
          <Avatar path={user.avatar} size={44} />
          <View style={styles.nameLine}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.name}>
              {user.username}{' '}
            </Text>
            <VerifiedBadge user={user} />
          </View>
        </Panel>
      </DebouncedButton>
    </View>
  );
}

/**
 * The name may shrink, so that a long one leaves room for the badge. Its font size of 10 is the
 * largest, as the text is scaled down to fit one line.
 */
const styles = StyleSheet.create({
  column: { width: '33.333%', paddingRight: space.s },
  tile: { alignItems: 'center', paddingVertical: space.m, paddingHorizontal: space.xs },
  nameLine: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', marginTop: space.s },
  name: {
    ...fontNumberBold(),
    flexShrink: 1,
    fontSize: 10,
    lineHeight: 18,
    color: colors.white,
    textAlign: 'center',
  },
});
