import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RosterRow } from '@/components/rosters/RosterRow';
import { Avatar } from '@/components/shell/Avatar';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { PagedList } from '@/components/ui/PagedList';
import { PillButton } from '@/components/ui/PillButton';
import { queryList } from '@/components/ui/queryList';
import { useCategoryId } from '@/core/store';
import { useUserRosters } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { Salary } from '../Salary';

/** Against which of somebody's rosters one plays. */
export default function SelectEnemyRoster({
  componentId,
  enemyUser,
  onConfirm,
}: ShownScreenProps<'nuvra.screens.rosters.SelectEnemyRoster'>) {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const rosters = useUserRosters({ categoryId: useCategoryId(), userId: enemyUser.id });
  const playable = rosters.data?.filter(
    ({ cards, salaryOverLimit }) => cards.length === 5 && !salaryOverLimit,
  );
  const [selectedId, setSelectedId] = useState<number>();
  const selected = playable?.find(({ id }) => id === selectedId);

  return (
    <Animated.View style={[styles.page, growIn(250, 250)]}>
      <View style={styles.enemy}>
        <Avatar path={enemyUser.avatar} size={36} />
        <Text numberOfLines={1} style={styles.name}>
          {enemyUser.username}
        </Text>
      </View>
      <PagedList
        {...queryList(rosters, playable)}
        keyOf={({ id }) => id}
        extraData={selectedId}
        renderItem={({ item }) => (
          <RosterRow
            roster={item}
            containerWidth={width - 2 * space.m}
            active={item.id === selectedId}
            onPress={() => setSelectedId(item.id)}
            footer={<Salary roster={item} />}
          />
        )}
        ItemSeparatorComponent={Gap}
        empty={<EmptyMessage message={t('label_noRosters', 'No rosters available.')} />}
        contentContainerStyle={styles.list}
      />
      <PillButton
        size="large"
        look="success"
        label="SELECT ROSTER"
        translationKey="button_selectRoster"
        disabled={!selected}
        onPress={() => selected && onConfirm({ componentId, enemyRoster: selected })}
        style={[styles.button, { marginBottom: space.m + bottom }]}
      />
    </Animated.View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  enemy: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingTop: space.m,
    paddingHorizontal: space.page,
  },
  name: { ...texts.heading, flex: 1 },
  list: { padding: space.m },
  gap: { height: space.m },
  button: { marginTop: space.m, marginHorizontal: space.page },
});
