import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { VerifiedBadge } from '@/components/ui/VerifiedBadge';
import type { User } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { Avatar } from './Avatar';

/** What a list shows of a user. */
export type ListedUser = Pick<User, 'id' | 'username' | 'avatar'> & Partial<Pick<User, 'group'>>;

interface Props {
  user: ListedUser;
  onPress: (user: ListedUser) => void;
}

/** A third of a row. */
export function UserTile({ user, onPress }: Props) {
  return (
    <View style={styles.place}>
      <DebouncedButton accessibilityLabel={user.username} onPress={() => onPress(user)} style={styles.tile}>
        <Avatar path={user.avatar} size={44} />
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={styles.name}>
            {user.username}{' '}
          </Text>
          <VerifiedBadge user={user} />
        </View>
      </DebouncedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: '33.333%', paddingRight: 8 },
  tile: {
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: colors.midPurple,
  },
  nameLine: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', marginTop: 8 },
  name: { ...fontNumberBold(), flexShrink: 1, fontSize: 10, color: colors.white },
});
