import packIcon from '@assets/images/icons/pack_icon.png';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useCategoryId } from '@/core/store';
import { useFirstOwnedPacks, useGroupedOwnedPacks } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { pushOpenPack } from '@/routes/packs';
import { space } from '@/theme/scale';
import { OwnedPackRow } from './OwnedPackRow';

export default function OwnedPacks({ componentId }: ShownScreenProps<'nuvra.packs.screens.OwnedPacks'>) {
  const categoryId = useCategoryId();
  const groups = useGroupedOwnedPacks(categoryId);
  const first = useFirstOwnedPacks(categoryId);

  return (
    <Animated.View style={[styles.page, growIn(250, 250)]}>
      <PagedList
        {...queryList(groups, groups.data ?? first)}
        hasMore={groups.isLoading}
        keyOf={({ key }) => key}
        renderItem={({ item }) => (
          <OwnedPackRow
            group={item}
            isComplete={groups.data !== undefined}
            onPress={() => pushOpenPack(componentId, item.packs)}
          />
        )}
        empty={
          <EmptyMessage
            icon={packIcon}
            translate
            message="You don't have any packs yet"
            messageTranslationKey="youHaveNoPacks"
          />
        }
        contentContainerStyle={styles.list}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: space.m },
});
