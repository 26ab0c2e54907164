import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { queryList } from '@/components/ui/queryList';
import { useCategoryId } from '@/core/store';
import { useUserRosters } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { isPlayable } from '../isPlayable';
import { RosterPicker } from '../RosterPicker';

export default function SelectEnemyRoster({
  componentId,
  enemyUser,
  onConfirm,
}: ShownScreenProps<'nuvra.screens.rosters.SelectEnemyRoster'>) {
  const rosters = useUserRosters({ categoryId: useCategoryId(), userId: enemyUser.id });
  const playable = rosters.data?.filter(isPlayable);
  const [selectedId, setSelectedId] = useState<number>();
  return (
    <RosterPicker
      {...queryList(rosters, playable)}
      selected={playable?.find(({ id }) => id === selectedId)}
      onPress={({ id }) => setSelectedId(id)}
      empty={<EmptyMessage message={t('label_noRosters', 'No rosters available.')} />}
      confirmation={{ label: 'SELECT ROSTER', translationKey: 'button_selectRoster' }}
      onConfirm={(enemyRoster) => onConfirm({ componentId, enemyRoster })}
    >
      <View style={styles.enemy}>
        <Avatar path={enemyUser.avatar} size={36} />
        <Text numberOfLines={1} style={styles.name}>
          {enemyUser.username}
        </Text>
      </View>
    </RosterPicker>
  );
}

const styles = StyleSheet.create({
  enemy: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingTop: space.m,
    paddingHorizontal: space.page,
  },
  name: { ...texts.heading, flex: 1 },
});
