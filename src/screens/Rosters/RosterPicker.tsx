import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RosterRow } from '@/components/rosters/RosterRow';
import { growIn } from '@/components/ui/entrances';
import { type ListSource, PagedList } from '@/components/ui/PagedList';
import { PillButton } from '@/components/ui/PillButton';
import type { UltimateTeamRoster } from '@/data/records';
import { space } from '@/theme/scale';
import { Salary } from './Salary';

interface Props extends ListSource<UltimateTeamRoster> {
  selected: UltimateTeamRoster | undefined;
  onPress: (roster: UltimateTeamRoster) => void;
  rowPropsOf?: (roster: UltimateTeamRoster) => Partial<ComponentProps<typeof RosterRow>>;
  /** Shown above the list, and scrolls with it. */
  header?: ReactElement;
  empty: ReactElement;
  confirmation: Pick<ComponentProps<typeof PillButton>, 'label' | 'translationKey'>;
  onConfirm: (selected: UltimateTeamRoster) => void;
  /** Shown above the list, and doesn't scroll. */
  children?: ReactNode;
}

export function RosterPicker({
  selected,
  onPress,
  rowPropsOf,
  header,
  empty,
  confirmation,
  onConfirm,
  children,
  ...rosters
}: Props) {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return (
    <Animated.View style={[styles.page, growIn(250, 250)]}>
      {children}
      <PagedList
        {...rosters}
        keyOf={({ id }) => id}
        extraData={selected?.id}
        ListHeaderComponent={header}
        renderItem={({ item }) => (
          <RosterRow
            roster={item}
            containerWidth={width - 2 * space.m}
            active={item.id === selected?.id}
            onPress={() => onPress(item)}
            footer={<Salary roster={item} dash="-" />}
            {...rowPropsOf?.(item)}
          />
        )}
        ItemSeparatorComponent={Gap}
        empty={empty}
        contentContainerStyle={styles.list}
      />
      <PillButton
        size="large"
        look="success"
        {...confirmation}
        disabled={!selected}
        onPress={() => selected && onConfirm(selected)}
        style={[styles.button, { marginBottom: space.m + bottom }]}
      />
    </Animated.View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: space.m, paddingHorizontal: space.m, paddingBottom: space.m },
  gap: { height: space.m },
  button: { marginTop: space.m, marginHorizontal: space.page },
});
