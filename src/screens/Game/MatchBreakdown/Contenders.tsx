import { StyleSheet, View } from 'react-native';
import { SideAvatar } from '@/components/match/SideAvatar';
import type { GameSide } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';

interface Props {
  user1: GameSide;
  user2: GameSide;
}

export function Contenders({ user1, user2 }: Props) {
  return (
    <View style={styles.row}>
      <SideAvatar side={user1} />
      <Text numberOfLines={1} style={styles.name}>
        {user1.username}
      </Text>
      <PrintedText style={styles.versus}>VS</PrintedText>
      <Text numberOfLines={1} style={[styles.name, styles.right]}>
        {user2.username || 'Nuvra'}
      </Text>
      <SideAvatar side={user2} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { ...texts.name, flex: 1 },
  right: { textAlign: 'right' },
  versus: {
    ...texts.figure,
    width: 36,
    height: 36,
    lineHeight: 36,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: colors.lightPurple,
    textAlign: 'center',
  },
});
